using static ZazovaZido.TutorialConstants;

namespace ZazovaZido;

/// <summary>Tells that the selected character can be unlocked or upgraded, and leads to where that is done.</summary>
public sealed class ArcadeCharacterReadyPopup : Component
{
    public required MenuNavigation MenuNavigation;
    public required Text Name, Body;
    public required ArcadeRosterCharacter Character;
    public required SceneObject ArcadePlayerUpgrade;

    /// <summary>While the tutorial hides it, the back key does nothing either.</summary>
    public required SceneObject CloseButton;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();

    public void OnOkPressed() => MenuNavigation.NavigateForward(ArcadePlayerUpgrade);

    protected override void WhenEnabled()
    {
        var character = Collection.GetCollectionPlayerFromID(Collection.SelectedPlayerID)!;
        Name.Value = Localisation.Format("ArcadeCharacterReady/CharacterReady", character.FirstName);
        Body.Value = Localisation.Format("ArcadeCharacterReady/CollectedEnough", character.FirstName);
        Character.SetProgress(character, updateCallout: false);
        Character.CharacterCard.Show(character);
        Character.CharacterCard.HideLevelStars();
        Character.CharacterCard.SetEnabled(true);

        var tutorial = BaseTutorial.AreOn ? Owner.Get<BaseTutorial>() : null;
        tutorial?.ReverseUIActions();
        if (tutorial is not null && RunUnlockStep(tutorial)) return;
        if (!Collection.SelectedToUpgrade)
        {
            Collection.SetUnlockedPlayerSeen(character.PlayerId);
            return;
        }
        Body.Value = Localisation.Format("ArcadeCharacterReady/CollectedEnoughUpgrade", character.FirstName);
        if (tutorial is not null) RunUpgradeStep(tutorial);
    }

    protected override void Step()
    {
        if (MenuNavigation.TakeBackKey(Owner) && CloseButton.ActiveSelf) MenuNavigation.PopupNavigateBack(closeAll: true);
    }

    /// <summary>Says whether the tutorial has taken the popup over.</summary>
    static bool RunUnlockStep(BaseTutorial step)
    {
        if (!Club.Tutorials.HasEventFired(kForceUpgrade)) BarTheWayOut(step);
        if (!step.ConditionsMet() || !kFrontEndTutorialActive) return false;
        step.RunAction();
        Club.NoteTutorialEvent(kCharacterUnlockedViewed);
        return true;
    }

    static void RunUpgradeStep(BaseTutorial step)
    {
        var events = Club.Tutorials;
        if (!events.HasEventFired(kForceUpgrade))
        {
            BarTheWayOut(step);
            events.AddEvent(kForceUpgrade);
            events.AddEvent(kCharacterUnlockedViewed2);
        }
        else if (kFrontEndTutorialActive && !events.HasEventFired(kCharacterUnlockedViewed2)) BarTheWayOut(step);
    }

    static void BarTheWayOut(BaseTutorial step) => step.ObjectsToHide.FirstOrDefault()?.SetActive(false);
}

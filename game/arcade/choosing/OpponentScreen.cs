using static ZazovaZido.TutorialConstants;

namespace ZazovaZido;

/// <summary>What the two screens on which an opponent is chosen share: the play button, and a newcomer's guidance.</summary>
public abstract class OpponentScreen : Component
{
    const float CostRefreshSeconds = 1;

    public required GameModeController GameModeController;
    public required MenuNavigation MenuNavigation;
    public required Button PlayButton;
    public required Text PlayGameText, OverallRatingText;
    public required OpponentColours RatingColours;

    BaseTutorial? _baseTutorial;

    protected static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    protected static GameMode Mode => Collection.ActiveGameMode!;
    protected static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();
    protected List<BaseTutorial> Tutorials => field ??= [.. Owner.Components.OfType<BaseTutorial>()];

    static int SquadRating => Collection.ActiveTeamData!.GetOverallTeamRating();

    public virtual void OnPlayPressed()
    {
        if (TutorialFollows(kOpponentSelect))
        {
            Club.NoteTutorialEvent(kOpponentSelectPlay);
            EndTutorial();
        }
        Mode.Save();
        GameModeController.OnPlayClicked(bossMatch: Mode.LastPlayedBoss is not null);
    }

    public void SetPlayGameText() => GameModeController.SetEnergyCostText(PlayGameText);

    public void RefreshTutorial()
    {
        EndTutorial();
        if (!kFrontEndTutorialActive) return;
        foreach (var step in Tutorials.Where(step => step.ConditionsMet()))
        {
            _baseTutorial = step;
            step.RunAction();
        }
    }

    public virtual void Localize() =>
        OverallRatingText.Value = Localisation.Format("ArcadeTeamSelect/Overall", SquadRating.GetLocalisedString());

    /// <summary>Fills the screen with the opponents of the active mode. <see cref="Localize"/> follows, for their texts.</summary>
    protected abstract void ShowOpponents();

    protected override void Created() => Listen(PlayButton.OnClick, OnPlayPressed);

    protected sealed override void WhenEnabled()
    {
        EndTutorial();
        ShowOpponents();
        Localize();
        Localisation.OnLanguageChanged.Add(this, Localize);
        SetPlayGameText();
        Repeat(SetPlayGameText, CostRefreshSeconds, CostRefreshSeconds).UntilHidden();
        RefreshTutorial();
    }

    protected override void WhenDisabled() => Localisation.OnLanguageChanged.Remove(this);

    protected Color ColourOf(GameMode.OpponentInfo opponent) => RatingColours.Of(opponent.Overall, SquadRating);

    protected void NoteChoiceForTutorial()
    {
        if (!TutorialFollows(kCharacterUnlockedViewed2)) return;
        Club.NoteTutorialEvent(kOpponentSelect);
        RefreshTutorial();
        Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_OpponentSelect);
    }

    bool TutorialFollows(string tutorialEvent) => _baseTutorial?.Follows(tutorialEvent) == true;

    void EndTutorial()
    {
        _baseTutorial?.ReverseUIActions();
        _baseTutorial = null;
    }
}

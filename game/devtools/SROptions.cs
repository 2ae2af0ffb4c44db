/*
 * Holds the debug panel's actions on the user's progress: objectives, the test store's purse, the
 * test login and the tutorials. Each looks up what it needs when pressed and does nothing if that
 * is missing. Those that change objectives or tutorials save afterwards, so their effect outlasts
 * the panel.
 */
using System.ComponentModel;
using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>What developers can do and switch in the debug panel. Nothing of it is saved.</summary>
public sealed partial class SROptions
{
    const string GameLogic = "Game Logic", InMatch = "Match", Penalties = "Match - Penalties",
        Abilities = "Match - Special Abilities", Quality = "Quality";

    public static SROptions Current => World.Shared<SROptions>();

    static Franchise? Club => FranchiseTeamManager.Instance?.GetFranchise();

    [Category(GameLogic)]
    public void ResetObjectives()
    {
        ObjectiveManager.Instance?.Clear();
        ObjectiveManager.Instance?.Save();
    }

    [Category(GameLogic)]
    public void FillTestStorePurse()
    {
        // Awards the whole maximum whatever the purse already holds, and leaves the multiplier
        // out.
        if (TestStoreQuestion.PlayMoney is { } money) money.AwardCurrency(money.RegenerationMaximum, applyMultiplier: false);
    }

    [Category(GameLogic)]
    public void ShowTestLogin()
    {
        if (MenuNavigation.Instance is not { } menus) return;
        // The login is searched for among inactive objects too, and before the panel is hidden, so
        // the panel stays open when there is nothing to show.
        if (menus.Owner.Below<CloudIdentityLoginTestLogin>(includeInactive: true) is not { } login) return;
        DebugPanel.Instance?.Hide();
        menus.PopupShow(login.Owner);
    }

    [Category(GameLogic)]
    public void ResetTutorialsExceptMatch()
    {
        if (Club is not { } club) return;
        // Clearing must come first, or it would also wipe the match event added next.
        club.Tutorials.EventLog.Clear();
        club.Tutorials.AddEvent(TutorialConstants.kMatchPlayed);
        club.Save();
    }

    [Category(GameLogic)]
    public void ResetSwapPlayersTutorial()
    {
        if (Club is not { } club) return;
        club.Tutorials.RemoveEvent(TutorialConstants.kSwapPlayers1);
        club.Tutorials.RemoveEvent(TutorialConstants.kSwapPlayers2);
        club.Tutorials.RemoveEvent(TutorialConstants.kSwappedPlayers);
        club.Tutorials.RemoveEvent(TutorialConstants.kPlayPressed);
        club.Save();
    }
}

using Blueline.Platform;

namespace Blueline.Tools;

/// <summary>A way from one screen to the next, on which a player may do anything at any moment.</summary>
/// <param name="Prepare">
/// Sets the profile up in the hub; every run begins with what it leaves. Without it the player is new, and has his lessons.
/// </param>
/// <param name="Reach">Leads from the hub to the first moment. Without it, that is the start of the game.</param>
/// <param name="Ends">The hubs in which its news comes up. From the last one the player goes on.</param>
sealed partial record Joint(string Name, Action? Prepare, Action<Until>? Reach, params string[] Ends)
{
    public static readonly Joint[] All =
    [
        .. Matches(won: true), .. Matches(won: false),
        Match("ladder, its last match", AskForLastOfLadder, LetHornSound, won: true, MenuNames.Hub),
        new("start with cards to pick", LeaveCards, Reach: null, MenuNames.Hub),
        new("start with a ceremony", LeaveCeremony, Reach: null, MenuNames.Hub),
        new("start after a season", EndSeason, Reach: null, MenuNames.Hub),
        new("hub to map", AwaitObjectives, _ => Crossing.Tap(Key.Enter), MenuNames.Hub),
        new("lessons", Prepare: null, Reach: null, MenuNames.Hub),
        new("pack", () => { }, OpenPack, MenuNames.FranchiseHub),
        new("upgrade", EarnUpgrade, Upgrade, MenuNames.Hub),
        new("season's rewards", EarnSeasonRewards, CollectSeasonRewards, MenuNames.Hub),
        new("end of the league's season", LeagueScripts.WinTheSeason, EndLeagueSeason, MenuNames.Hub, MenuNames.FranchiseHub),
    ];

    static HockeyPlayerData Hero => PlayerCollectionController.Instance!.GetGoalieLessPlayerCollection()[0];

    public static Joint Named(string name) => All.Single(joint => joint.Name == name);

    static void LeaveCards()
    {
        ChooseOpponent();
        Mode.AdvanceProgress(didWin: true);
        Mode.Save();
    }

    static void LeaveCeremony()
    {
        Mode.GenerateProgressionTree();
        Mode.Climb(Mode.Data.LevelCompleted.Count(passed => !passed));
        Mode.Save();
    }

    static void EarnSeasonRewards()
    {
        const int Stars = 25;
        SeasonPassController.Instance!.AddRewardStars(Stars);
    }

    static void EndSeason()
    {
        EarnSeasonRewards();
        var seasons = SeasonPassController.Instance!;
        LocalPlatform.Current.Machine.Steering.MoveClock(seasons.CurrentSeasonPassEntry!.TimeUntilEnd + TimeSpan.FromHours(1));
        ObjectiveScripts.Renew();
    }

    static void CollectSeasonRewards(Until until)
    {
        FrontEndScripts.Open(FrontEndScripts.Named(MenuNames.SeasonProgress), until);
        FrontEndScripts.Find<ArcadeSeasonProgress>().OnRewardAllUnclaimedButtonClick();
    }

    static void EarnUpgrade()
    {
        const int Cash = 1000;
        PlayerCollectionController.Instance!.AwardPlayerTokens(Hero.PlayerId);
        PlayerCollectionController.Instance.Save();
        EconomyController.Instance!.GetCashCurrency()!.AwardCurrency(Cash, applyMultiplier: false);
    }

    static void Upgrade(Until until)
    {
        int level = Hero.ArcadeAttributes.Level;
        PlayerCollectionController.Instance!.SelectedPlayerID = Hero.PlayerId;
        FrontEndScripts.Open(FrontEndScripts.Named(MenuNames.PlayerUpgrade), until);
        FrontEndScripts.Find<ArcadePlayerUpgrade>().OnUpgradePressed();
        until(() => Hero.ArcadeAttributes.Level > level);
    }

    static void OpenPack(Until until)
    {
        FrontEndScripts.Open(FrontEndScripts.Named(MenuNames.FranchiseHub), until);
        FrontEndScripts.Find<PackOpening>().OpenPack(Pack.PackType.Gold, tier: 0, Metrics.PackSource.Other);
    }

    static void EndLeagueSeason(Until until)
    {
        FrontEndScripts.Open(FrontEndScripts.Named(MenuNames.FranchiseHub), until);
        LeagueScripts.Runner.OnTournamentPlayClicked();
    }
}

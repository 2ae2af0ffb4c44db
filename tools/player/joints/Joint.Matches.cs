using static ZazovaZido.Objective;

namespace Blueline.Tools;

// From the moment that decides a match to the quiet hub.
sealed partial record Joint
{
    /// <summary>Ends a match in play for or against the player.</summary>
    delegate void Decision(Match match, bool won, Until until);

    static GameMode Mode => PlayerCollectionController.Instance!.ActiveGameMode!;

    static Joint[] Matches(bool won) =>
    [
        Match("ladder", AskForLadder, LetHornSound, won, MenuNames.Hub),
        Match("ladder in sudden death", AskForLadder, ScoreInOvertime, won, MenuNames.Hub),
        Match("exhibition", AskForExhibition, LetHornSound, won, MenuNames.Hub),
        Match("boss", AskForBoss, EndDuel, won, MenuNames.Hub),
        Match("league", AskForFixture, LetHornSound, won, MenuNames.Hub, MenuNames.FranchiseHub),
        Match("league in sudden death", AskForFixture, ScoreInOvertime, won, MenuNames.Hub, MenuNames.FranchiseHub),
        Match("league in a shootout", AskForFixture, WinShootout, won, MenuNames.Hub, MenuNames.FranchiseHub),
    ];

    static Joint Match(string name, Action ask, Decision decide, bool won, params string[] ends) =>
        new($"{name}, {(won ? "won" : "lost")}", AwaitObjectives, until =>
        {
            ask();
            var match = FrontEndScripts.AwaitMatch(until);
            until(() => IsInPlay(match));
            decide(match, won, until);
        }, ends);

    /// <summary>His next match, and his next win, meet one each.</summary>
    static void AwaitObjectives()
    {
        ObjectiveScripts.Renew();
        var today = ObjectiveManager.Instance!.Data.Daily;
        foreach (var (objective, type) in today.Zip((ObjectiveType[])[ObjectiveType.PlayMatches, ObjectiveType.WinMatches]))
        {
            objective.TargetType = type;
            objective.SubType = ObjectiveSubType.None;
            objective.Target = 1;
        }
        ObjectiveManager.Instance.Save();
    }

    static bool IsInPlay(Match match)
    {
        if (match.StateManager.StateMachine.CurrentPath == StatePaths.InPlay) return true;
        match.StateManager.StateMachine.Skip();
        return false;
    }

    static void AskForLadder()
    {
        ChooseOpponent();
        MatchLoader.Instance!.PlayMatch(bossMatch: false);
    }

    static void AskForLastOfLadder()
    {
        Mode.GenerateProgressionTree();
        Mode.Climb(Mode.Data.LevelCompleted.Count(passed => !passed) - 1).SeeResult();
        AskForLadder();
    }

    static void AskForExhibition()
    {
        Mode.GenerateThreeOpponents();
        Mode.ChooseOpponentOfThree(0);
        MakeAlike(Mode.LastPlayedOpponent!);
        MatchLoader.Instance!.PlayMatch(bossMatch: false);
    }

    static void AskForBoss()
    {
        MakeAlike(BossScripts.ChooseFirst());
        MatchLoader.Instance!.PlayMatch(bossMatch: true);
    }

    static void AskForFixture() => LeagueScripts.Runner.OnTournamentPlayClicked();

    static void ChooseOpponent()
    {
        Mode.GenerateProgressionTree();
        Mode.ChooseNext();
        MakeAlike(Mode.LastPlayedOpponent!);
    }

    /// <summary>Then it doesn't matter which card is picked.</summary>
    static void MakeAlike(GameMode.OpponentInfo opponent)
    {
        const int Cash = 1000;
        foreach (var reward in opponent.Rewards)
        {
            reward.RewardType = GameMode.Reward.RewardTypes.Cash;
            reward.Amount = Cash;
        }
        Mode.Save();
    }

    static void LetHornSound(Match match, bool won, Until until)
    {
        SideOf(match, won).score = 2;
        LetTimeRunOut(match, until);
    }

    /// <summary>A boss scores no goals: who scores none against him either has lost.</summary>
    static void EndDuel(Match match, bool won, Until until)
    {
        if (won) Score(match, won, until);
        else LetTimeRunOut(match, until);
    }

    static void LetTimeRunOut(Match match, Until until)
    {
        var clock = match.StateManager.timeKeeping;
        clock.currentPeriodNumber = match.Rulebook.regulationPeriodCount;
        clock.remainingTime = 0;
        until(() => !clock.inPlay);
    }

    static void ScoreInOvertime(Match match, bool won, Until until)
    {
        match.StateManager.timeKeeping.currentPeriodType = Rulebook.PeriodType.Overtime;
        Score(match, won, until);
    }

    static void Score(Match match, bool won, Until until)
    {
        MatchScripts.DropPuckIntoNet(SideOf(match, !won));
        until(() => !match.StateManager.timeKeeping.inPlay);
    }

    /// <summary>The winners lead by more goals than anybody can still score.</summary>
    static void WinShootout(Match match, bool won, Until until)
    {
        var clock = match.StateManager.timeKeeping;
        clock.currentPeriodType = Rulebook.PeriodType.Overtime;
        clock.remainingTime = 0;
        until(() => match.StateManager.StateMachine.CurrentPath == StatePaths.ShootoutInPlay);
        var goals = match.MatchStats.GetShootoutStats(SideOf(match, won)).ShootoutStat;
        for (int goal = 0; goal <= match.Rulebook.penaltyShootoutShotCount; goal++) goals.Add(new() { ShotScored = true });
        until(() => match.StateManager.StateMachine.CurrentPath == StatePaths.ShootoutCelebrate);
    }

    static Team SideOf(Match match, bool human) => human ? match.HumanTeam! : match.AITeam;
}

namespace Blueline.Tools;

/// <summary>Takes a profile from the menus to a boss.</summary>
public static class BossScripts
{
    /// <summary>Climbs the active ladder to its first boss and chooses him.</summary>
    public static GameMode.OpponentInfo ChooseFirst()
    {
        var mode = PlayerCollectionController.Instance!.ActiveGameMode!;
        mode.GenerateProgressionTree();
        mode.Climb(mode.Data.Bosses[0].ProgressionLevel + 1).SeeResult().ChooseBoss(0);
        return mode.LastPlayedBoss!;
    }

    /// <summary>Starts the match against the chosen boss, and waits for its intro.</summary>
    public static BossMatch Start(Until until)
    {
        MatchLoader.Instance!.PlayMatch(bossMatch: true);
        FrontEndScripts.AwaitMatch(until);
        return World.Find<BossMatch>()!;
    }
}

namespace Blueline.Tools;

/// <summary>Moves a profile up a ladder without playing its matches.</summary>
public static class LadderScripts
{
    public static GameModeController Controller => World.Find<GameModeController>()!;

    /// <summary>Makes a mode the active one, with its ladder.</summary>
    public static GameMode Enter(string name)
    {
        Controller.SetActiveGameMode(Array.FindIndex(ArcadeContent.Modes, mode => mode.Name == name));
        var mode = Controller.ActiveGameMode;
        PlayerCollectionController.Instance!.SetupTeamDataForGameModeSquad(mode);
        mode.GenerateProgressionTree();
        return mode;
    }

    /// <summary>Beats the first opponent of so many levels, and leaves the last win for the mode's button to show.</summary>
    public static GameMode Climb(this GameMode mode, int levels)
    {
        for (int win = 0; win < levels; win++)
        {
            mode.SeeResult();
            mode.ChooseNext();
            mode.AdvanceProgress(didWin: true);
            mode.Data.NewOpponentsRequired = false;
        }
        return mode;
    }

    /// <summary>The first opponent of the lowest level that isn't passed.</summary>
    public static void ChooseNext(this GameMode mode)
    {
        int level = mode.Data.LevelCompleted.IndexOf(false);
        mode.ChooseLadderOpponent(mode.Data.ProgressionOpponents.FindIndex(opponent => opponent.ProgressionLevel == level));
    }

    /// <summary>Asks for a match against this opponent of the active ladder, or against the next one.</summary>
    public static void AskForMatch(int? opponent = null)
    {
        var mode = PlayerCollectionController.Instance!.ActiveGameMode!;
        mode.GenerateProgressionTree();
        if (opponent is { } index) mode.ChooseLadderOpponent(index);
        else mode.ChooseNext();
        MatchLoader.Instance!.PlayMatch(bossMatch: false);
    }

    public static GameMode SeeResult(this GameMode mode)
    {
        mode.Data.ProgressChange = 0;
        mode.Data.TierChange = false;
        return mode;
    }
}

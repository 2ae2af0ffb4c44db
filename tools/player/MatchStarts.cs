namespace Blueline.Tools;

/// <summary>Asks the menus for a match of each kind, with anybody on the ice.</summary>
static class MatchStarts
{
    public static readonly (string Kind, Action<Random> Ask)[] FromMenus =
    [
        ("tutorial", _ => MatchLoader.Instance!.PlayTutorialMatch()),
        ("arcade", AskForLadder),
        ("boss", AskForBoss),
        ("league", _ => LeagueScripts.Runner.OnTournamentPlayClicked()),
    ];

    /// <summary>With a squad of any characters who may play in it.</summary>
    static GameMode AnyMode(Random random)
    {
        CharacterScripts.UnlockAll();
        var mode = LadderScripts.Enter(ArcadeContent.Modes[random.Next(ArcadeContent.Modes.Length)].Name);
        var characters = PlayerCollectionController.Instance!.GetGameModeCompatiblePlayers(mode).ToArray();
        random.Shuffle(characters);
        for (int place = 0; place < GameMode.SkatersInASquad; place++)
            mode.Data.SquadPlayerIDs[place + 1] = characters[place].PlayerId;
        return LadderScripts.Enter(mode.GameModeDefinitionName);
    }

    static void AskForLadder(Random random)
    {
        var mode = AnyMode(random);
        var open = mode.Data.ProgressionOpponents.FindAll(opponent => !mode.Data.LevelCompleted[opponent.ProgressionLevel]);
        mode.ChooseLadderOpponent(mode.Data.ProgressionOpponents.IndexOf(open[random.Next(open.Count)]));
        MatchLoader.Instance!.PlayMatch(bossMatch: false);
    }

    static void AskForBoss(Random random)
    {
        AnyMode(random);
        BossScripts.ChooseFirst();
        MatchLoader.Instance!.PlayMatch(bossMatch: true);
    }
}

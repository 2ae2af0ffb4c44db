using Blueline.Tools;
using static Blueline.Bench.Rungs;

namespace Blueline.Bench;

/// <summary>Brings a profile to where one of these matches awaits it, and plays it by keys.</summary>
static class RungMatches
{
    const int FirstMode = 0, LastRungs = 3;

    /// <summary>Well past the help that newcomers get.</summary>
    public const int MatchesOfAVeteran = 20;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    static GameMode Mode => Collection.ActiveGameMode!;
    static Franchise Club => ClubScripts.Club;

    /// <summary>From the first start of the game on, with every upgrade that he can buy. Bosses aren't counted.</summary>
    public static List<Score> PlayAsNewcomer(int seed, int matches)
    {
        List<Score> scores = [];
        var sitting = new Sitting(seed);
        sitting.ResultShown += match =>
        {
            if (UserStatsAccessor.MatchesCompleted > 0 && Mode.LastPlayedBoss is null) scores.Add(ScoreOf(match));
        };
        sitting.BeginAsNewcomer();
        sitting.GoHome();
        var climber = new Climber(sitting);
        while (scores.Count < matches)
        {
            climber.Upgrade();
            climber.PlayNext(FirstMode);
        }
        return scores;
    }

    public static Score Play(Row row, int seed)
    {
        HeadlessMatch.NewWorld(seed);
        FrontEndScripts.Start(HeadlessMatch.StepUntil);
        if (row != Row.Idle)
            for (int match = 0; match < MatchesOfAVeteran; match++) UserStatsAccessor.MatchCompleted(won: true);

        if (row is Row.Founders or Row.Best) AskForTopLeague(withBest: row == Row.Best);
        else if (row == Row.Idle) AskForFirstRung();
        else AskForLastRung(seed, alike: row == Row.Alike);
        return PlayOut(FrontEndScripts.AwaitMatch(HeadlessMatch.StepUntil), row == Row.Idle ? null : seed);
    }

    static Score PlayOut(Match match, int? playerSeed)
    {
        var player = playerSeed is { } seed ? new KeyPlayer(match, seed) : null;
        var result = match.StateManager.State(StatePaths.MatchResults);
        var replay = match.StateManager.State(StatePaths.Replay);
        while (!result.Active)
        {
            player?.Step();

            // It would wait for ever for somebody who does nothing.
            if (player is null && replay.Active) match.StateManager.Skip(canTransition: false);
            World.Current.Step();
        }
        return ScoreOf(match);
    }

    /// <summary>With the ratings that the menus show.</summary>
    static Score ScoreOf(Match match)
    {
        var own = match.HumanTeam!;
        var (rating, other) = MatchLoader.Instance!.WasLeagueMatch
            ? ((int)own.teamData.TeamAttributes.Overall, (int)own.OpposingTeam.teamData.TeamAttributes.Overall)
            : (Collection.ActiveTeamData!.GetOverallTeamRating(), Mode.LastPlayedOpponent!.Overall);
        return new(own.score, own.OpposingTeam.score, rating, other);
    }

    static void AskForFirstRung()
    {
        Mode.ChooseNewcomersOpponent();
        MatchLoader.Instance!.PlayMatch(bossMatch: false);
    }

    /// <summary>Against the weakest team of one of the last rungs, with any three who may play there.</summary>
    /// <param name="alike">With just the levels that make up for that team's rating, or with all that there are.</param>
    static void AskForLastRung(int seed, bool alike)
    {
        CharacterScripts.UnlockAll();
        var mode = LadderScripts.Enter(ArcadeContent.Modes[^1].Name);
        var characters = Collection.GetGameModeCompatiblePlayers(mode).ToArray();
        new Random(seed).Shuffle(characters);
        var squad = characters[..GameMode.SkatersInASquad];
        foreach (var (place, character) in squad.Index()) mode.Data.SquadPlayerIDs[place + 1] = character.PlayerId;

        int rung = mode.Data.TierProgression.Count - 1 - seed % LastRungs;
        mode.Climb(rung).SeeResult();
        mode.Data.Form = 0;
        int opponent = mode.Data.ProgressionOpponents.FindLastIndex(each => each.ProgressionLevel == rung);
        int rating = alike ? mode.Data.ProgressionOpponents[opponent].Overall : int.MaxValue;
        while (squad.Sum(character => character.GetOverallPlayerRating()) < rating
            && squad.MinBy(character => character.ArcadeAttributes.Level) is { } lowest && !Collection.IsMaxed(lowest))
            CharacterScripts.Raise(lowest.UniqueName, lowest.ArcadeAttributes.Level + 1, withAbility: true);

        Collection.SetupTeamDataForGameModeSquad(mode);
        mode.ChooseLadderOpponent(opponent);
        MatchLoader.Instance!.PlayMatch(bossMatch: false);
    }

    public static void AskForTopLeague(bool withBest)
    {
        if (withBest)
            for (int slot = 0; slot < Club.Squad.Count; slot++) Club.Squad[slot] = BestFor(Club.Squad[slot].Position);
        Club.Squad.RecalculateAverages();

        // In a tier's first league some teams are still of the one below.
        LeagueScripts.BeginSeasonAt(LeagueTable.Definition.Progression[^1].Level + 1);
        LeagueScripts.Runner.OnTournamentPlayClicked();
    }

    static PlayerCard BestFor(PlayerPosition position)
    {
        var pool = Club.OriginalSource;
        var best = pool.Teams[0].PlayerData.Where(player => player.position == position)
            .MaxBy(player => player.GetCardRating())!;
        var card = new PlayerCard(Card.Rarity.Legendary)
        {
            OriginalPlayerId = best.PlayerId, OriginalTeamId = ClubScripts.TeamOf(best), Contracts = 1,
        };
        card.InitializeCard(pool);
        return card;
    }
}

/*
 * Plays one league season in which the user holds one place and drawn teams fill the others.
 * SetupChampionship turns the stored selection into teams and fixtures; after that each round is
 * MatchPrepare followed by OnRoundComplete, until the league has ended. ChampStatus drives it all:
 * at zero or below there are no current fixtures, and it rises by one with each round. All
 * progress lives in SaveData, which is what gets written and read back. Rounds without a match for
 * the user are played through by SkipBye.
 */
using static Championship.ChampConstants;

namespace Championship.Example;

/// <summary>One season of simulated matches, with which developers try the championships out.</summary>
public sealed partial class ExampleLeague(ExampleLeagueDefinition definition) : ExampleChampionshipBase(definition)
{
    /// <summary>What is stored.</summary>
    [Serializable]
    public sealed class ProgressData(ExampleLeagueDefinition definition)
    {
        /// <summary>The user's first.</summary>
        public ChampionshipTeam[] Teams = [.. definition.StartingTeams.Teams.Select(_ => new ChampionshipTeam())];
        public LeagueStage<ExampleLeagueTeam> League = new(definition, definition.NumberOfTeams, definition.TimesToPlay);
        public int ChampStatus, Difficulty;
        public ChampionshipManager.SelectionOneTeam TeamSelection;
        public MatchSpeed MatchSpeed;
    }

    /// <summary>
    /// Load swaps the whole object, so a team or fixture fetched earlier no longer belongs to this
    /// league afterwards.
    /// </summary>
    public ProgressData SaveData { get; private set; } = new(definition);

    /// <summary>
    /// The cast relies on ChampionshipSettings being the definition passed to the constructor.
    /// </summary>
    int[] StartingIds => [.. ((ExampleLeagueDefinition)ChampionshipSettings).StartingTeams.Teams.Select(team => team.TeamId)];
    IEnumerable<Fixture> RoundFixtures => GetChampStage() > 0 ? SaveData.League.FixturesOf(GetRound()) : [];

    public ChampionshipTeam GetTeam(int index) => SaveData.Teams[index];
    public void SetTeamID(int index, int team) => GetTeam(index).SetTeamID(team);
    public override int GetNumberOfTeams() => SaveData.Teams.Length;
    public override int GetTeamId(int index) => GetTeam(index).TeamId;
    public override int GetUserTeamId() => GetTeamId(kUserTeamIndex);
    /// <summary>
    /// Writes the selection, while GetUserTeamId reads the team in the user's place, so the two
    /// agree only once SetupChampionship has copied the choice over.
    /// </summary>
    public override void SetUserTeamId(int team) => SaveData.TeamSelection.SelectedTeamId = team;

    /// <summary>The choice, which counts from the next set-up.</summary>
    public int GetSelTeamID() => SaveData.TeamSelection.SelectedTeamId;
    public MatchSpeed GetSelSpeed() => SaveData.TeamSelection.Speed;
    public void SetSelSpeed(MatchSpeed speed) => SaveData.TeamSelection.Speed = speed;

    public override ChampionshipTeam? GetChampionshipTeamById(int teamId) =>
        Array.Find(SaveData.Teams, team => team.TeamId == teamId);

    public override int GetChampStage() => SaveData.ChampStatus;
    public void SetChampStage(int stage) => SaveData.ChampStatus = stage;
    public override LeagueBase GetLeague(int group) => SaveData.League.LeagueTable;
    public override int GetNumberOfGroups() => 1;
    public override int GetNumberOfRounds() => SaveData.League.GetNumberOfRounds();
    public override int GetNumberOfFixturesForRound(int round) => SaveData.League.GetFixturesForRound(round);
    public override Fixture GetFixture(int round, int row) => SaveData.League.GetFixture(round, row);
    public override Fixture? GetUserFixture() => GetFixture(kUserMatchResult);
    public override Fixture? GetFixture(int index) => FixtureAt(index, RoundFixtures);
    public void MakeLeagueTable() => SaveData.League.SortTable();
    public int GetMatchPlayCount() => RoundFixtures.Count();
    public int GetWinner() => SaveData.League.GetFinishingTeams()[0];
    /// <summary>
    /// The end is checked first, because before it the top team is merely leading.
    /// </summary>
    public override bool DidWin() => HasChampionshipEnded() && GetWinner() == GetUserTeamId();

    /// <summary>
    /// A season that ended without the user winning reports SeasonEnded, in place of the base
    /// class's ChampionshipLost.
    /// </summary>
    public override RoundType GetCurrentRoundType() =>
        HasChampionshipEnded() && !DidWin() ? RoundType.SeasonEnded : base.GetCurrentRoundType();

    public override void SetDefaults()
    {
        // Pairs teams and ids by place.
        foreach (var (team, id) in SaveData.Teams.Zip(StartingIds)) team.SetTeamID(id);
        SaveData.MatchSpeed = MatchSpeed.MatchSpeed1;
        SaveData.Difficulty = 0;
        SaveData.ChampStatus = (int)ChampionshipStatus.NotStarted;
        SaveData.TeamSelection = new() { SelectedTeamId = kTeamIdRandom };
    }

    public override void SetChampMode(bool isNewGame)
    {
        // A continued game keeps its results and only has its table sorted again.
        if (isNewGame) InitChampionship(fullReset: true);
        MakeLeagueTable();
    }

    public override void Reset(bool partial) => InitChampionship(fullReset: !partial);

    public override void SetupChampionship()
    {
        SaveData.MatchSpeed = SaveData.TeamSelection.Speed;
        int chosen = SaveData.TeamSelection.SelectedTeamId;
        // The user's team is settled first, so that the draws below cannot hand it to an opponent.
        SetTeamID(kUserTeamIndex, chosen == kTeamIdRandom ? RandomChampionshipTeam(kUserTeamIndex) : chosen);
        // Places are filled in rising order, since each draw rules out only the teams in earlier
        // places.
        for (int index = 1; index < GetNumberOfTeams(); index++) SetTeamID(index, RandomChampionshipTeam(index));
        SaveData.ChampStatus = (int)ChampionshipStatus.PlayRound1;
        // Needs the ids assigned above, and must precede the fixture list built from these teams.
        SaveData.League.SetStartingTeams([.. SaveData.Teams.Select(team => team.TeamId)]);
        SaveData.League.BuildFixtureList();
        // Comes last because it looks for the user's fixture, which needs both the fixture list
        // and the new status.
        SkipBye();
    }

    public override void MatchPrepare()
    {
        foreach (var fixture in RoundFixtures) fixture.Prepare(GetRound(), GetUserTeamId(), SaveData.MatchSpeed, GetRank);
    }

    public override void OnRoundComplete()
    {
        if (GetChampStage() <= 0) return;
        Log.Info("Round " + SaveData.ChampStatus);
        SaveData.League.OnRoundComplete();
        // Asked after the league has closed the round, so the last round leads to Finished;
        // otherwise status 3, say, becomes 4.
        SaveData.ChampStatus = SaveData.League.HasEnded() ? (int)ChampionshipStatus.Finished : SaveData.ChampStatus + 1;
        SkipBye();
    }

    public override void OnLoaded() => SaveData.League.OnLoaded();

    /// <summary>
    /// Returns to the first round with the same teams; a partial reset also keeps the match speed.
    /// </summary>
    void InitChampionship(bool fullReset)
    {
        foreach (var team in SaveData.Teams) team.ResetPlayers();
        if (fullReset) SaveData.MatchSpeed = MatchSpeed.MatchSpeed1;
        SaveData.ChampStatus = (int)ChampionshipStatus.PlayRound1;
        SaveData.League.Reset();
    }

    /// <summary>One that none of the teams before this place is.</summary>
    int RandomChampionshipTeam(int index)
    {
        // With starting ids 10, 20, 30 and 40, and 30 and 10 in the first two places, index 2
        // draws from 20 and 40. Ids left in later places do not count.
        int[] left = [.. StartingIds.Except(SaveData.Teams[..index].Select(team => team.TeamId))];
        return left[ChampionshipManager.GetGlobalRandom(0, left.Length - 1)];
    }

    void SkipBye()
    {
        // OnRoundComplete calls back here, so several free rounds in a row are passed over; the
        // user's next fixture or the league's end stops it.
        if (HasChampionshipEnded() || GetUserFixture() is not null) return;
        MatchPrepare();
        OnRoundComplete();
    }
}

/// <summary>A row of the sample league's table.</summary>
public sealed class ExampleLeagueTeam : LeagueTeam
{
    /// <summary>
    /// Three wins, a draw and two defeats are worth 7 at these rates.
    /// </summary>
    public const int kPointsWin = 2, kPointsDraw = 1, kPointsLose = 0;

    public override int GetWinPoints() => kPointsWin;
    public override int GetDrawPoints() => kPointsDraw;
    public override int GetLosePoints() => kPointsLose;
}

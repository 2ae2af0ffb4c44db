using Nimbar.Economy;

namespace ZazovaZido;

// Makes single opponents, and the choice of three that stands beside the ladder.
public sealed partial class GameMode
{
    public const int OpponentsToChooseFrom = 3;

    /// <summary>The rating between an opponent and the next stronger one beside him.</summary>
    static int DifficultyOffset => KeyValues.GetKeyValue("opponentDifficultyOffset", 100);

    int LevelsPassed => LevelsBefore(Data.Tier) + Data.Progress;

    /// <summary>The three keep up with the player: each step up the ladder brings stronger ones.</summary>
    public bool ShouldGenerateOpponents() => Data.NewOpponentsRequired
        || Data.Opponents is not [{ Rewards: [not null, ..], ProgressionLevel: var drawnAt }, ..] || drawnAt != LevelsPassed;

    /// <summary>Draws an easy, an even and a hard opponent, none of them among the last three. The caller saves.</summary>
    public void GenerateThreeOpponents()
    {
        Data.LastPlayedOpponentIndex = -1;
        var pool = TeamsOtherThan(Data.Opponents);
        Data.Opponents.Clear();
        int passed = LevelsPassed;
        for (int rank = 0; rank < OpponentsToChooseFrom; rank++)
            Data.Opponents.Add(new() { TeamID = DrawTeam(pool), ProgressionLevel = passed });

        // A tier may begin far below the end of the one before, and a won ladder leads to one that nobody climbs.
        int lastBeaten = passed == 0 ? 0 : LadderRating(passed - 1);
        int weakest = Math.Max(GetCurrentProgressRating(), lastBeaten) - DifficultyOffset;
        foreach (var (rank, opponent) in Data.Opponents.Index())
            LevelOpponentToRating(opponent, weakest + rank * DifficultyOffset);
        foreach (var (rank, opponent) in Data.Opponents.Index())
        {
            var difficulty = (RewardGenerator.DifficultyType)rank;
            opponent.Rewards = DrawRewards(kNumberOfPossibleRewards, difficulty, Data.Tier, singlePlayerPick: true);
        }
        Data.NewOpponentsRequired = false;
    }

    /// <summary>Notes the levels that bring an opponent's team up to a rating, and the ratings that it has then.</summary>
    public void LevelOpponentToRating(OpponentInfo opponent, int rating)
    {
        var team = TeamOf(opponent).Copy();
        team.LevelTeamToTarget(rating);
        opponent.Overall = team.GetOverallTeamRating();
        opponent.Off = team.GetOverallOffTeamRating();
        opponent.Def = team.GetOverallDefTeamRating();
        for (int slot = 0; slot < opponent.Levels.Length; slot++)
            opponent.Levels[slot] = ((HockeyPlayerData)team.PlayerData[slot]).ArcadeAttributes.Level;
    }

    static Reward[] FreshRewards(int count) =>
        [.. Enumerable.Range(0, count).Select(slot => new Reward { RewardType = (Reward.RewardTypes)slot, Amount = slot + 1 })];

    static int DrawTeam(List<int> pool)
    {
        int team = pool[Rng.Range(0, pool.Count)];
        pool.Remove(team);
        return team;
    }

    List<int> TeamsOtherThan(List<OpponentInfo> taken) =>
        [.. EligibleTeams.teams.Select(team => team.TeamId).Except(taken.Select(opponent => opponent.TeamID))];

    Reward[] DrawRewards(int count, RewardGenerator.DifficultyType difficulty, int tier, bool singlePlayerPick)
    {
        var rewards = FreshRewards(count);
        var characters = Definition.RewardPlayersAt(tier);
        Collection.RewardGenerator.GenerateRewardsWithDifficulty(rewards, difficulty, characters, singlePlayerPick);
        return rewards;
    }
}

using Nimbar.Social;

namespace ZazovaZido;

// Where the player stands on the ladder, whom he plays next, and how a result moves him.
public sealed partial class GameMode
{
    /// <summary>The present tier as players count it: from 1 in each mode.</summary>
    public int DisplayTier => Data.Tier - StartTier + 1;

    /// <summary>The opponent of the next or the last match, from whichever list he was chosen; none for a boss.</summary>
    public OpponentInfo? LastPlayedOpponent =>
        (Data.LastPlayedOffLadder ? Data.Opponents : Data.ProgressionOpponents).ElementAtOrDefault(Data.LastPlayedOpponentIndex);

    public OpponentInfo? LastPlayedBoss => Data.Bosses.ElementAtOrDefault(Data.LastPlayedBossIndex);

    /// <summary>An opponent has been beaten, and none of his cards picked yet.</summary>
    public bool HasRewardToPick => Data is { WonLastMatch: true, NewOpponentsRequired: true } && LastPlayedOpponent is not null;

    List<GameModeTier> Tiers => _tierData.TierList;

    public int GetTierMinRating(int tier = PresentTier) => Row(tier).MinRating;
    public int GetTierMaxRating(int tier = PresentTier) => Row(tier).MaxRating;
    public int GetTierNumLevels(int tier = PresentTier) => Row(tier).NumLevels;

    /// <summary>One more than the last tier that can be reached.</summary>
    public int GetHighestTier() => EndTier != 0 ? EndTier + 1 : Tiers.Count;

    public int GetAllTiersTotalLevels() => LevelsBefore(EndTier + 1);
    public bool HasMadeProgress() => Data.Tier > StartTier || Data.Progress > 0;

    /// <summary>Whether a tier is the top, where nothing is left to climb.</summary>
    public bool IsTopTier(int tier) => GetTierNumLevels(tier) == 0 || EndTier != 0 && tier >= EndTier;

    /// <summary>Its last step up led to the top, and has yet to be shown.</summary>
    public bool HasJustBeenWon => Data is { TierChange: true, ProgressChange: > 0 } && IsTopTier(Data.Tier);

    public string DescribeTier(int tier) => IsTopTier(tier)
        ? Localisation.Get("GameModes/MaxTierShort")
        : Localisation.Format("GameModes/TierProgress", tier - StartTier + 1);

    public string DescribeWinsToAdvance(int tier, int progress) => IsTopTier(tier)
        ? Localisation.Get("GameModes/MaxTierReached")
        : Localisation.Format("ArcadeModeSelect/WinsToAdvance", GetTierNumLevels(tier) - progress);

    public int GetCurrentProgressPercent() =>
        GetTierNumLevels() > 0 ? (int)((float)Data.Progress / GetTierNumLevels() * 100) : 0;

    public int GetCurrentProgressRating() =>
        GetTierNumLevels() > 0 ? RatingAt(Data.Tier, Data.Progress, GetTierNumLevels()) : GetTierMinRating();

    public ArcadeFixture GenerateFixture(int homeID, int awayID, bool humanIsHome) =>
        new() { HomeTeamID = homeID, AwayTeamID = awayID, HomeTeamIsHuman = humanIsHome };

    public void ChooseLadderOpponent(int index) => Choose(Data.ProgressionOpponents[index], opponentIndex: index);
    public void ChooseOpponentOfThree(int index) => Choose(Data.Opponents[index], opponentIndex: index, offLadder: true);
    public void ChooseBoss(int index) => Choose(Data.Bosses[index], bossIndex: index);

    /// <summary>
    /// He first meets the ladder's first opponent, and then the weakest of the next level. Wins in the league don't count.
    /// </summary>
    public void ChooseNewcomersOpponent()
    {
        GenerateProgressionTree();
        int wins = Data.LevelCompleted.Count(static passed => passed);
        if (wins > 1) return;
        ChooseLadderOpponent(wins == 0 ? 0 : Data.TierProgression[1]);
        Save();
    }

    /// <summary>Takes the result of a match that was played to its end. The caller saves.</summary>
    public void AdvanceProgress(bool didWin)
    {
        if (LastPlayedBoss is { } boss)
        {
            boss.MarkComplete();
            boss.IsUnbeaten = !didWin;
        }
        else
        {
            if (didWin) TakeWin();

            // Who earns tokens from weak opponents is in no better form for the next strong one.
            bool provesNothing = didWin && Data.LastPlayedAgain && Data.Form >= 0;
            if (!provesNothing) Data.Form = Definition.Form?.After(Data.Form, didWin) ?? 0;
        }
        Data.WonLastMatch = didWin;
        Data.NewOpponentsRequired = true;
    }

    void Choose(OpponentInfo opponent, int opponentIndex = -1, int bossIndex = -1, bool offLadder = false)
    {
        // The last win must not pass for one over him: his cards would be dealt, or the map would stand elsewhere.
        Data.WonLastMatch = false;
        Data.LastPlayedOpponentIndex = opponentIndex;
        Data.LastPlayedBossIndex = bossIndex;
        Data.LastPlayedOffLadder = offLadder;
        Data.LastPlayedAgain = opponent.Complete;
        Fixture.HomeTeamID = ArcadeFixture.HumanTeamID;
        Fixture.AwayTeamID = opponent.TeamID;
        Fixture.HomeTeamIsHuman = true;
        Fixture.Levels = opponent.Levels;
    }

    void TakeWin()
    {
        if (LastPlayedOpponent is { } beaten)
        {
            beaten.MarkComplete();
            if (!Data.LastPlayedOffLadder) CompleteLevel(beaten.ProgressionLevel);
        }
        int needed = GetTierNumLevels();
        if (Data.Tier < GetHighestTier() - 1 && needed != 0 && Data.Progress >= needed) Promote();
    }

    void CompleteLevel(int level)
    {
        if (Data.LevelCompleted[level]) return;
        Data.LevelCompleted[level] = true;
        Data.Progress++;
        Data.ProgressChange = 1;
    }

    void Promote()
    {
        Data.TierChange = true;
        Data.Tier++;
        Data.Progress = 0;

        // Without it the news would be of a step down, if the tier has become shorter and this win was no new one.
        Data.ProgressChange = 1;
        SocialServices.PrimaryScoresService?.GetAchievement(SocialInterface.kAchievementPromotion).CompleteAchievement();
        Metrics.UsageGoal? goal = Data.Tier switch
        {
            1 => Metrics.UsageGoal.CompleteTier1,
            2 => Metrics.UsageGoal.CompleteTier2,
            3 => Metrics.UsageGoal.CompleteTier3,
            5 => Metrics.UsageGoal.CompleteTier5,
            _ => null,
        };
        if (goal is { } reached) Metrics.LogUsageGoal(reached);
    }

    GameModeTier Row(int tier) => Tiers[tier == PresentTier ? Data.Tier : tier];

    /// <summary>The number of levels from the ladder's start to the start of a tier.</summary>
    int LevelsBefore(int tier) => Tiers[StartTier..Math.Max(StartTier, tier)].Sum(row => row.NumLevels);

    /// <summary>Climbs a tier's range of ratings in whole steps.</summary>
    int RatingAt(int tier, int step, int steps) =>
        GetTierMinRating(tier) + (GetTierMaxRating(tier) - GetTierMinRating(tier)) / steps * step;
}

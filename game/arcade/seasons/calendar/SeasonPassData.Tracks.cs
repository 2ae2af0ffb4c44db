/*
 * Builds a season track as an array with one slot for each level, null where nothing is given.
 * GenerateRewardData sizes it by the curve and the season's stars, spreads the normal rewards with
 * seeded dice, then lays the milestones over them, so a milestone wins a level that both want. A
 * milestone that is of no use to the player turns to cash unless it is already claimed. Building a
 * track can also write: MilestoneTokens may settle the token counts in the player's record and
 * save it.
 */
using static ZazovaZido.SeasonRewardExchange;

namespace ZazovaZido;

// Tracks are never stored: the same definition, entry and record always give the same one.
public sealed partial class SeasonPassData
{
    /// <summary>
    /// An index is one less than its level, so a Duration of 100 gives 99.
    /// </summary>
    public ushort GetMaximumDefinedRewardIndex() => (ushort)MathF.Round(RewardLevelProgression.Duration - 1);

    public ushort GetRewardStarsForRewardIndex(int rewardIndex) =>
        (ushort)MathF.Floor(RewardLevelProgression.Evaluate(rewardIndex + 1));

    /// <summary>The stars that each defined level needs.</summary>
    public ushort[] GetRewardLevels() =>
        [.. Enumerable.Range(0, GetMaximumDefinedRewardIndex() + 1).Select(GetRewardStarsForRewardIndex)];

    /// <summary>
    /// The list is emptied first, so one can be reused, and it keeps the order of the exchanges, on
    /// which the dice's pick depends.
    /// </summary>
    public static void GetValidRewardExchanges(
        List<SeasonRewardExchange> validRewardExchanges, SeasonRewardExchange[] exchanges, float rewardValue)
    {
        validRewardExchanges.Clear();
        validRewardExchanges.AddRange(exchanges.Where(exchange => exchange.CanCalculateReward(rewardValue)));
    }

    /// <summary>The track's rewards by level. A level that is worth too little for any of them is empty.</summary>
    public SeasonReward?[] GenerateRewardData(
        SeasonRewardTrack track, bool isEliteTrack, SeasonPassEntry seasonPassEntry, int totalRewardStars)
    {
        var levels = new SeasonReward?[CountLevels(totalRewardStars)];
        if (levels.Length == 0) return levels;
        PlaceNormalRewards(levels, track, new Dice(seasonPassEntry.Seed ^ track.Seed));

        int tokens = track.MilestonePlayers is [] ? 0 : MilestoneTokens(track, isEliteTrack, seasonPassEntry);
        foreach (var (level, exchange) in track.GetMilestones(levels.Length))
        {
            int amount = exchange.Type == RewardTypes.Skin ? 1 : tokens;
            var milestone = new SeasonReward { Exchange = exchange, RewardAmount = amount, EquivalentValue = amount };
            // Place comes first because it sets the stars by which IsClaimed knows the level.
            // Without that check, a skin taken from this very level would count as owned and turn
            // to cash afterwards.
            Place(levels, level, milestone);
            if (CashFor(milestone) is { } cash && !IsClaimed(milestone, isEliteTrack, seasonPassEntry))
                Place(levels, level, InCash(cash));
        }
        return levels;
    }

    /// <summary>What stands in for a skin that the player has, or for tokens that he can't use. Else he gets those.</summary>
    static int? CashFor(SeasonReward milestone)
    {
        var exchange = milestone.Exchange;
        if (exchange.Type == RewardTypes.Skin)
        {
            // Without a collection the skin counts as not owned.
            var collection = PlayerCollectionController.Instance;
            bool isOwned = collection?.OwnsSkin(exchange.SubTypeID, exchange.SkinType) == true;
            return isOwned ? collection!.RewardGenerator.CashForASkin : null;
        }
        var tokens = new Prize(GameMode.Reward.RewardTypes.Character, milestone.RewardAmount, exchange.SubTypeID);
        return tokens.Useful is { Type: GameMode.Reward.RewardTypes.Cash, Amount: var cash } ? cash : null;
    }

    static bool IsClaimed(SeasonReward reward, bool isEliteTrack, SeasonPassEntry entry) =>
        SeasonPassController.Instance?.Data[entry]?.ClaimedLevels(isEliteTrack).Contains(reward.RewardStars) == true;

    static SeasonReward InCash(int cash) =>
        new() { Exchange = new() { Type = RewardTypes.Cash }, RewardAmount = cash, EquivalentValue = cash };

    /// <summary>The tokens are settled when the player's record of the season is made.</summary>
    static int MilestoneTokens(SeasonRewardTrack track, bool isEliteTrack, SeasonPassEntry entry)
    {
        if (SeasonPassController.Instance is not { } seasons || seasons.Data[entry] is not { } progress)
            return SeasonPassSaveData.GetSeasonRewardTrackMilestoneCharacterTokenCount(track, 0);

        // The pattern keeps Settled from indexing a missing or empty array. Settled reads progress
        // anew on each call, so the last one returns what has just been generated.
        bool isSettled = progress is { BasicMilestoneCharacterTokenCount: [_, ..], EliteMilestoneCharacterTokenCount: [_, ..] }
            && Settled() > 0;
        if (!isSettled && SeasonPassSaveData.GenerateSeasonSpecificMilestone(entry, progress)) seasons.Save();
        return Settled();

        int Settled() =>
            (isEliteTrack ? progress.EliteMilestoneCharacterTokenCount : progress.BasicMilestoneCharacterTokenCount)![0];
    }

    /// <summary>A track ends with the curve, or with the first level that the season's stars don't reach.</summary>
    int CountLevels(int totalRewardStars)
    {
        // With a straight curve of one star a level and 30 stars in all, counts 0 to 30 pass and
        // the result is 31: index 30, which needs 31 stars, closes the track.
        int defined = (int)MathF.Floor(RewardLevelProgression.Duration);
        int count = 0;
        while (count < defined && RewardLevelProgression.Evaluate(count) <= totalRewardStars) count++;
        return count;
    }

    void PlaceNormalRewards(SeasonReward?[] levels, SeasonRewardTrack track, Dice dice)
    {
        List<SeasonRewardExchange> valid = [];
        int count = track.GetNormalRewardCount(levels.Length);
        for (int index = 0; index < count; index++)
        {
            float value = track.GetRewardValueForNormalReward(index, levels.Length);
            GetValidRewardExchanges(valid, NormalRewardExchanges, value);
            // The dice are not thrown here, and the level stays null. An added or dropped throw,
            // or a reordered exchange, can change the later rewards of a running season.
            if (valid.Count == 0) continue;
            var reward = valid[dice.Range(0, valid.Count)].GetCalculatedReward(value);
            Place(levels, track.GetRewardIndexForNormalReward(index), reward);
        }
    }

    void Place(SeasonReward?[] levels, int level, SeasonReward reward)
    {
        reward.RewardStars = GetRewardStarsForRewardIndex(level);
        levels[level] = reward;
    }
}

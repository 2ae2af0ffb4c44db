namespace ZazovaZido;

// Draws the ladder: its shape, its opponents and its bosses. Fixed seeds give every player the same one.
public sealed partial class GameMode
{
    public const int MostOpponentsInALevel = 3;

    const int ShapeSeed = 5339, BossSeed = 5340;
    const int LeastLevelsBetweenBosses = 2;

    /// <summary>
    /// What would be dealt now is another ladder than the saved one: the tables have changed under it, or its version was raised.
    /// </summary>
    bool IsOutdated
    {
        get
        {
            if (Data.OpponentGenerationVersion != OpponentGenerationVersion) return true;
            var fresh = new GameMode(Definition, _tierData);
            fresh.DealLadder();
            return !fresh.Opposition.SequenceEqual(Opposition);
        }
    }

    /// <summary>Others can be won than when the rewards were drawn, or their version was raised.</summary>
    bool AreRewardsOutdated => Data.RewardGenerationVersion != RewardGenerationVersion
        || Data.RewardPlayerIDs is { } known && !known.SequenceEqual(WinnablePlayerIDs);

    /// <summary>Who waits on each level, and how strong he is.</summary>
    IEnumerable<(int Level, int Tier, int Team, int Overall, int Off, int Def)> Opposition =>
        Data.ProgressionOpponents.Concat(Data.Bosses).Select(static opponent => (opponent.ProgressionLevel,
            opponent.LevelTier, opponent.TeamID, opponent.Overall, opponent.Off, opponent.Def));

    IEnumerable<int> WinnablePlayerIDs => Enumerable.Range(StartTier, EndTier - StartTier)
        .SelectMany(tier => Definition.RewardPlayersAt(tier).Select(static character => character.PlayerId).Order());

    /// <summary>Deals the ladder when there is none, and anew what is outdated of it. The caller saves.</summary>
    public void GenerateProgressionTree()
    {
        if (IsOutdated)
        {
            DealLadder();
            Log.Info("Generated Progression Opponents");
            Log.Info("Generated Progression Bosses");
        }
        else if (AreRewardsOutdated)
        {
            GenerateProgressionRewards();
            GenerateBossRewards();
        }
        Data.RewardPlayerIDs = [.. WinnablePlayerIDs];
    }

    /// <summary>The level from the start up to the end that is nearest to a target and has room for a boss.</summary>
    public int? GetNearestBossLevelIndex(int startIndex, int endIndex, int targetIndex)
    {
        int? nearest = null;
        for (int level = startIndex; level < endIndex; level++)
        {
            if (Data.TierProgression[level] >= MostOpponentsInALevel) continue;
            if (nearest is not { } best || Math.Abs(level - targetIndex) < Math.Abs(best - targetIndex)) nearest = level;
        }
        return nearest;
    }

    /// <summary>What the next level's weakest opponent is rated, or that of the last one once all are won.</summary>
    public int GetNextLevelRating() =>
        LadderRating(Math.Min(LevelsPassed, GetAllTiersTotalLevels() - 1)) - DifficultyOffset;

    /// <summary>What has been climbed stands in the tier and its progress, from which the new ladder marks its levels.</summary>
    void DealLadder()
    {
        // What follows, such as the shuffle of a win's cards, must not be the same for everybody.
        using var _ = Rng.Borrow();
        List<OpponentInfo> opponents = [.. Data.ProgressionOpponents], bosses = [.. Data.Bosses];
        List<int> shape = [.. Data.TierProgression];
        ForgetLadder();
        GenerateProgression();
        GenerateProgressionOpponents();
        if (shape.SequenceEqual(Data.TierProgression)) KeepWaysOpen(opponents);
        GenerateProgressionRewards();
        GenerateBossProgression();
        GenerateBosses();
        GenerateBossRewards();
        KeepBossesPlayed(bosses);
    }

    void ForgetLadder()
    {
        Data.TierProgression.Clear();
        Data.LevelCompleted.Clear();
        Data.ProgressionOpponents.Clear();
        Data.Opponents.Clear();
        Data.BossProgression.Clear();
        Data.Bosses.Clear();
        Data.LastPlayedOpponentIndex = -1;
        Data.LastPlayedBossIndex = -1;
    }

    /// <summary>The saved levels are no longer those of the tables, tier by tier.</summary>
    bool IsReshaped => Data.LevelCompleted.Count != LevelsBefore(EndTier)
        || Enumerable.Range(StartTier, EndTier - StartTier).Any(tier => GetTierNumLevels(tier) != Data.ProgressionOpponents
            .Where(opponent => opponent.LevelTier == tier).DistinctBy(static opponent => opponent.ProgressionLevel).Count());

    /// <summary>
    /// An update has given the ladder other levels: who had won it still has, and others keep their share of the way.
    /// </summary>
    void FitToLadder()
    {
        int levels = LevelsBefore(EndTier), before = Data.LevelCompleted.Count;
        int won = Data.LevelCompleted.Count(static passed => passed);
        int left = won == before ? levels : Math.Min((won * levels + before - 1) / before, levels - 1);
        Data.Tier = StartTier;
        while (Data.Tier < EndTier && left >= GetTierNumLevels())
        {
            left -= GetTierNumLevels();
            Data.Tier++;
        }
        Data.Progress = left;
    }

    /// <summary>The map leads on from those who were beaten: who took the weakest finds the next weak one there too.</summary>
    void KeepWaysOpen(List<OpponentInfo> before)
    {
        foreach (var (old, opponent) in before.Zip(Data.ProgressionOpponents))
            if (old.Complete) opponent.MarkComplete();
    }

    /// <summary>Their treasure has been paid. If there are fewer bosses now, those go first that nobody had played.</summary>
    void KeepBossesPlayed(List<OpponentInfo> before)
    {
        while (before.Count > Data.Bosses.Count && before.FindLast(static boss => !boss.Complete) is { } waiting)
            before.Remove(waiting);
        foreach (var (place, (old, boss)) in before.Zip(Data.Bosses).Index())
        {
            if (!old.Complete) continue;
            boss.MarkComplete();
            boss.IsUnbeaten = old.IsUnbeaten;
            Data.BossProgression[place] = new(boss.ProgressionLevel, true);
        }
    }

    void GenerateProgression()
    {
        Rng.Seed(ShapeSeed);
        Data.OpponentGenerationVersion = OpponentGenerationVersion;
        for (int tier = StartTier; tier < EndTier; tier++)
        {
            int opponents = 1;
            for (int level = 0; level < GetTierNumLevels(tier); level++)
            {
                Data.TierProgression.Add(opponents);
                Data.LevelCompleted.Add(false);
                int fewest = opponents == MostOpponentsInALevel ? 2 : 1;
                opponents = Rng.Range(fewest, MostOpponentsInALevel + 1);
            }
        }
    }

    void GenerateProgressionOpponents()
    {
        List<OpponentInfo> previous = [];
        for (int level = 0; level < Data.TierProgression.Count; level++)
        {
            previous = GenerateLevel(level, previous);
            Data.ProgressionOpponents.AddRange(previous);
        }
    }

    List<OpponentInfo> GenerateLevel(int level, List<OpponentInfo> previous)
    {
        int tier = TierOfLevel(level);
        int weakest = LadderRating(level) - DifficultyOffset;
        var pool = TeamsOtherThan(previous);
        List<OpponentInfo> opponents = [];
        for (int rank = Data.TierProgression[level] - 1; rank >= 0; rank--)
        {
            var opponent = new OpponentInfo { TeamID = DrawTeam(pool), LevelTier = tier, ProgressionLevel = level };
            LevelOpponentToRating(opponent, weakest + rank * DifficultyOffset);
            opponents.Add(opponent);
        }

        // Levels that were passed on an earlier ladder stay passed.
        if (level < LevelsPassed)
        {
            opponents[0].MarkComplete();
            Data.LevelCompleted[level] = true;
        }
        return opponents;
    }

    void GenerateProgressionRewards()
    {
        Data.RewardGenerationVersion = RewardGenerationVersion;
        foreach (var (opponent, difficulty) in Data.ProgressionOpponents.Zip(LadderDifficulties()))
            opponent.Rewards = DrawRewards(kNumberOfPossibleRewards, difficulty, opponent.LevelTier, singlePlayerPick: true);
    }

    void GenerateBossProgression()
    {
        Rng.Seed(BossSeed);
        for (int tier = Math.Max(StartTier, StartBossTier); tier < EndTier; tier++) PlaceBosses(tier);
    }

    void PlaceBosses(int tier)
    {
        int start = LevelsBefore(tier), levels = GetTierNumLevels(tier), end = start + levels;
        var byHand = ManualBossLevels.FindAll(entry => entry.Tier == tier);
        int firstTarget = start + (byHand.Count > 0 ? byHand[0].LevelIndex : Rng.Range(levels / 3, 2 * levels / 3 + 1));
        if (GetNearestBossLevelIndex(start, end, firstTarget) is not { } first) return;
        Data.BossProgression.Add(new(first, null));

        bool hasSecond = byHand.Count > 0 ? byHand.Count > 1 : Rng.Range(0, 2) == 1;
        if (!hasSecond) return;
        int earliest = first + LeastLevelsBetweenBosses;
        int secondTarget = byHand.Count > 0 ? start + byHand[^1].LevelIndex : Rng.Range(earliest, end);
        if (GetNearestBossLevelIndex(earliest, end, secondTarget) is { } second) Data.BossProgression.Add(new(second, null));
    }

    void GenerateBosses()
    {
        foreach (var (level, _) in Data.BossProgression)
        {
            int team = DrawTeam(TeamsOtherThan([]));
            var boss = new OpponentInfo { TeamID = team, LevelTier = TierOfLevel(level), ProgressionLevel = level };
            LevelOpponentToRating(boss, LadderRating(level));
            Data.Bosses.Add(boss);
        }
    }

    /// <summary>A boss's prizes are as rich as those of the opponent whose number is that of the boss's level.</summary>
    void GenerateBossRewards()
    {
        var difficulties = LadderDifficulties().ToList();
        foreach (var boss in Data.Bosses)
        {
            var difficulty = difficulties[boss.ProgressionLevel];
            boss.Rewards = DrawRewards(kNumberOfPossibleBossRewards, difficulty, boss.LevelTier, singlePlayerPick: false);
        }
    }

    /// <summary>For each opponent of the ladder: the weakest of a level is easy, and each one above him a step harder.</summary>
    IEnumerable<RewardGenerator.DifficultyType> LadderDifficulties() =>
        Data.TierProgression.SelectMany(opponents => Enumerable.Range(0, opponents).Reverse())
            .Select(rank => (RewardGenerator.DifficultyType)rank);

    int TierOfLevel(int level)
    {
        int tier = StartTier;
        while (LevelsBefore(tier + 1) <= level) tier++;
        return tier;
    }

    /// <summary>A tier's range is spread over all levels up to its end, so a later tier begins well above its minimum.</summary>
    int LadderRating(int level)
    {
        int tier = TierOfLevel(level);
        return RatingAt(tier, level, LevelsBefore(tier + 1));
    }
}

namespace ZazovaZido;

// Draws the map: a column for each level, lines between the columns, and a marker after each tier.
public sealed partial class ArcadeLevelProgression
{
    /// <summary>The player of a team whose portrait stands for it.</summary>
    public const int kPlayerIndex = 3;

    /// <summary>The rows of a column lie this share of the map's height apart.</summary>
    const float RowShare = 0.25f;

    /// <summary>What scrolls. Places on it count from the middle of its left edge.</summary>
    public required SceneObject ContentContainer;
    public required Template TierPrefab, OpponentPrefab, BossOpponentPrefab, LinePrefab, TokenPrefab;
    public Template? TrophyPrefab;
    public required float LevelWidth, TierWidth;
    public float Padding = 30;

    readonly List<ArcadeLevelProgressionLevel> _opponentEntries = [], _bossEntries = [];
    readonly List<(int Tier, ArcadeLevelProgressionEndTier Marker)> _endTiers = [];

    /// <summary>A boss who appears for the first time.</summary>
    ArcadeLevelProgressionLevel? placedBoss;

    public IReadOnlyList<ArcadeLevelProgressionLevel> Opponents => _opponentEntries;
    public IReadOnlyList<ArcadeLevelProgressionLevel> Bosses => _bossEntries;

    float Height => ContentContainer.Rect.Bounds.Height;

    /// <summary>Draws the tiers that are reached and one more, and gives the boss who is new on the map, if one is.</summary>
    ArcadeLevelProgressionLevel? Generate()
    {
        placedBoss = null;
        ContentContainer.Rect.LayOutNow();
        float x = LevelWidth / 2 + Padding;
        int level = 0;
        for (int tier = Mode.StartTier; tier < Math.Min(Mode.EndTier, Mode.Data.Tier + 2); tier++)
        {
            List<ArcadeLevelProgressionLevel> previous = [];
            for (int step = 0; step < Mode.GetTierNumLevels(tier); step++)
            {
                previous = CreateColumn(level, tier, step, x, previous);
                level++;
                x += LevelWidth + Padding;
            }
            CreateTier(tier + 1, x + LevelWidth / 2);
            x += TierWidth + LevelWidth / 2;
        }
        ContentContainer.Rect.Size.X = x;
        return placedBoss;
    }

    /// <param name="step">The level's number within its tier.</param>
    List<ArcadeLevelProgressionLevel> CreateColumn(
        int level, int tier, int step, float x, List<ArcadeLevelProgressionLevel> previous)
    {
        var data = Mode.Data;
        bool complete = tier < data.Tier || tier == data.Tier && step < data.Progress;
        bool unlocked = complete || tier == data.Tier && step == data.Progress;
        if (tier <= data.Tier) CreateTrophy(x, complete);

        int boss = complete ? data.BossProgression.FindIndex(entry => entry.Key == level) : -1;
        bool isNewBoss = boss >= 0 && data.BossProgression[boss].Value is null;
        if (isNewBoss) data.BossProgression[boss] = new(level, SideForNewBoss(data.TierProgression[level]));
        bool? bossIsAbove = boss >= 0 ? data.BossProgression[boss].Value : null;

        // A boss takes a row of the column, which stays centred.
        int opponents = data.TierProgression[level];
        int rows = opponents + (bossIsAbove is null ? 0 : 1);
        int firstRow = bossIsAbove == true ? 1 : 0;
        List<ArcadeLevelProgressionLevel> column = [];
        for (int row = firstRow; row < firstRow + opponents; row++)
            column.Add(CreateOpponent(x, RowY(row, rows), unlocked, firstLevel: step == 0));
        foreach (var (from, to) in Ways(previous.Count, column.Count)) CreateLine(previous[from], column[to]);

        if (bossIsAbove is not { } above) return column;
        var button = CreateBoss(boss, x, RowY(above ? 0 : opponents, rows));
        CreateLine(above ? column[0] : column[^1], button);
        if (isNewBoss) placedBoss = button;
        return column;
    }

    /// <summary>A boss appears next to the opponent who was beaten: true is above the column, none is not yet.</summary>
    bool? SideForNewBoss(int opponents)
    {
        var column = Mode.Data.ProgressionOpponents.GetRange(_opponentEntries.Count, opponents);
        if (opponents == 1 || column[0].Complete) return true;
        return column[^1].Complete ? false : null;
    }

    float RowY(int row, int rows) => ((rows - 1) / 2f - row) * RowShare * Height;

    /// <summary>Between two columns, each opponent is joined to those who stand level with him or half a row away.</summary>
    static IEnumerable<(int From, int To)> Ways(int before, int after) =>
        from to in Enumerable.Range(0, after)
        from start in Enumerable.Range(0, before)
        where before == 1 || Math.Abs(2 * (to - start) + before - after) <= 1
        select (start, to);

    ArcadeLevelProgressionLevel CreateOpponent(float x, float y, bool unlocked, bool firstLevel)
    {
        var button = CreateButton(OpponentPrefab, _opponentEntries.Count, x, y);
        _opponentEntries.Add(button);
        var opponent = InfoOf(button);
        var team = Mode.TeamOf(opponent);
        button.SetPortrait(((HockeyPlayerData)team.PlayerData[kPlayerIndex]).UniqueName);
        button.SetTeam(team.HomeKit!);
        if (opponent.Complete) button.SetComplete();
        else if (!unlocked) button.SetInaccessible();
        else if (firstLevel) button.SetAccessible();
        else button.SetUnComplete();

        var prize = opponent.Rewards.ElementAtOrDefault(opponent.RewardsContainCharacter());
        if (prize is null || Collection.GetCollectionPlayerFromID(prize.PlayerId) is not { } character) return button;
        TokenPrefab.Copy(button.TokenContainer).Get<ArcadeCharacterCard>()!.ShowToken(character);
        button.SetToken();
        return button;
    }

    ArcadeLevelProgressionLevel CreateBoss(int bossIndex, float x, float y)
    {
        var button = CreateButton(BossOpponentPrefab, bossIndex, x, y);
        _bossEntries.Add(button);
        if (InfoOf(button).Complete) button.SetComplete();
        else button.SetAccessible();
        button.BeatenMark?.SetActive(!InfoOf(button).IsUnbeaten);
        button.Button.Interactable = !button.Complete || DebugBossAccess;
        return button;
    }

    ArcadeLevelProgressionLevel CreateButton(Template prefab, int index, float x, float y)
    {
        var button = Put<ArcadeLevelProgressionLevel>(prefab, x, y);
        button.Index = index;
        button.SetParent(this);
        return button;
    }

    /// <summary>The lines also decide who can be played: whoever has one from a beaten opponent.</summary>
    void CreateLine(ArcadeLevelProgressionLevel from, ArcadeLevelProgressionLevel to)
    {
        var middle = (from.Place + to.Place) / 2;
        var way = to.Place - from.Place;
        var line = Put<ArcadeLevelProgressionLine>(LinePrefab, middle.X, middle.Y);
        line.OpponentIndex = to.Index;
        line.IsBossOpponent = to.Boss;
        line.Owner.SiblingIndex = 0;
        line.Owner.Rect.Size.X = way.Length();
        line.Owner.Rect.Rotation = MathF.Atan2(way.Y, way.X) * Maths.RadiansToDegrees;
        if (!from.Complete)
        {
            line.SetLocked();
            to.SetInaccessible();
        }
        else if (to.Complete) line.SetComplete();
        else
        {
            line.SetUnlocked();
            to.SetAccessible();
        }
    }

    void CreateTrophy(float x, bool won)
    {
        if (TrophyPrefab is null) return;
        var trophy = Put<GameModeTrophy>(TrophyPrefab, x, 0);
        trophy.Owner.Rect.Position.Y = (trophy.Owner.Rect.Size.Y - Height) / 2;
        trophy.SetWon(won);
    }

    void CreateTier(int tier, float x)
    {
        var marker = Put<ArcadeLevelProgressionEndTier>(TierPrefab, x, 0);
        bool isTop = Mode.IsTopTier(tier);
        marker.Owner.Rect.Size = new(TierWidth, Height);
        _endTiers.Add((tier, marker));
        marker.Cup.SetActive(isTop);
        marker.SetRewardTierCharacters(isTop ? [] : Mode.Definition.RewardPlayersAt(tier), TokenPrefab);
    }

    void LocalizeMap()
    {
        foreach (var entry in _opponentEntries) entry.Rating?.Value = InfoOf(entry).Overall.GetLocalisedString();
        foreach (var (tier, marker) in _endTiers)
        {
            marker.TierName.Value = Mode.DescribeTier(tier);
            marker.ShowUnlockedMode(GameModeController.GetGameModeRequiredToUnlockAtTier(Mode.GameModeDefinitionName, tier + 1));
        }
    }

    T Put<T>(Template prefab, float x, float y) where T : class
    {
        var thing = prefab.Copy(ContentContainer);
        thing.Rect.AnchorMin = thing.Rect.AnchorMax = Anchor.Left;
        thing.Rect.Position = new(x, y);
        return thing.Get<T>()!;
    }

    void DestroyObjects()
    {
        _opponentEntries.Clear();
        _bossEntries.Clear();
        _endTiers.Clear();
        foreach (var thing in ContentContainer.Children)
        {
            thing.SetActive(false);
            thing.Destroy();
        }
    }
}

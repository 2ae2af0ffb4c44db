/*
 * Builds, refreshes and scrolls the row of reward columns. PopulateRewardsContainer runs for a new
 * season or a changed language: it makes a column for each level and a highlight for each
 * milestone, then sizes the row and the level bar. UpdateRewardsContainer must follow, since it
 * gives the cards their state, and it runs alone when the season's data change. _rewardEntries is
 * in level order, so a column's place in it is its level index, on which the bar's arithmetic
 * rests.
 */
namespace ZazovaZido;

// The row of levels: built once for a season, and brought up to date whenever the record changes.
public sealed partial class ArcadeSeasonProgress
{
    public required SceneObject RewardsContainer;
    public required UiRect LevelBarBackground, LevelBarFill;

    /// <summary>The player's stars.</summary>
    public required Text RewardLevelsText;
    public required Template ArcadeSeasonLevelColumnPrefab, ArcadeMajorMilestoneBackgroundPrefab;
    public required Template ActiveCardPrefab, ActiveEliteCardPrefab, InactiveCardPrefab;
    public required Template ActiveMajorMilestoneCardPrefab, ActiveMajorMilestoneEliteCardPrefab;
    public required Template[] RewardPrefabs, MajorMilestoneRewardPrefabs;
    public float ScrollSlideDuration = 1.5f;

    readonly List<ArcadeSeasonLevelColumn> _rewardEntries = [];
    readonly List<SceneObject> _highlights = [];
    Routine? _slide;

    public IReadOnlyList<ArcadeSeasonLevelColumn> Columns => _rewardEntries;

    public void UpdateRewardsContainer(bool resetScroll = true)
    {
        if (_rewardEntries is [] || Progress is not { } progress) return;
        bool isClaimable = false;
        // The |= evaluates its right side on each turn, so the remaining columns are refreshed
        // even after a claimable one is found.
        foreach (var column in _rewardEntries) isClaimable |= column.SetupProgress(column.RewardStars, progress);
        // Aims at the first level with something left to reach or collect, or at the last one when
        // all are complete.
        if (resetScroll)
            ScrollTo(_rewardEntries.Find(column => !column.IsComplete(progress.EliteTrackUnlocked)) ?? _rewardEntries[^1]);

        int stars = progress.RewardStarsEarned;
        // Level 0 lies at the bar's left end and the last level at its right, so five columns make
        // four steps, and a reached level of 1.5 fills 0.375. Math.Max keeps the divisor from
        // being zero for a single column.
        float share = LevelReached(_currentSeasonPassEntry!.SeasonPass, stars) / Math.Max(_rewardEntries.Count - 1, 1);
        // Before level 0 is reached the share is negative, so the fill is held at its left anchor.
        LevelBarFill.AnchorMax.X = Math.Clamp(share, LevelBarFill.AnchorMin.X, 1);
        RewardLevelsText.Value = stars.GetLocalisedString();
        BuyElitePassButtonBox.SetActive(!progress.EliteTrackUnlocked);
        BuySeasonLevelsButtonBox.SetActive(stars < ArcadeSeasonLevelsPurchasePopup.SmallBonusLevelLimit);
        CollectRewardsButton.Interactable = isClaimable;
    }

    /// <summary>Its levels are built only once in a season, with words on them.</summary>
    void LocalizeTrack()
    {
        if (_currentSeasonPassEntry is not { } entry) return;
        PopulateRewardsContainer(entry);
        UpdateRewardsContainer();
    }

    /// <summary>The index of the last level passed, and the share of the way to the next.</summary>
    static float LevelReached(SeasonPassData season, int stars)
    {
        // With levels at 10, 20 and 30 stars, 25 stars pass index 1 and give 1.5. Exactly 20 pass
        // only index 0, as the test is strict, but the whole way to the next is added, which gives
        // 1. With fewer than 10, passed stays -1 and the season is asked for that index too.
        int passed = -1, last = season.GetMaximumDefinedRewardIndex();
        while (passed < last && season.GetRewardStarsForRewardIndex(passed + 1) < stars) passed++;
        int behind = season.GetRewardStarsForRewardIndex(passed), ahead = season.GetRewardStarsForRewardIndex(passed + 1);
        if (behind != ahead) return passed + Maths.InverseLerp(behind, ahead, stars);
        return stars == ahead ? passed + 1 : passed;
    }

    /// <summary>The character of each level that is a milestone.</summary>
    static Dictionary<int, int> MilestonesOf(SeasonRewardTrack track, int levelCount)
    {
        Dictionary<int, int> characters = [];
        // If a level comes twice, the later prize replaces the former; Add would throw.
        foreach (var (level, prize) in track.GetMilestones(levelCount)) characters[level] = prize.SubTypeID;
        return characters;
    }

    void PopulateRewardsContainer(SeasonPassEntry entry)
    {
        foreach (var piece in _rewardEntries.Select(column => column.Owner).Concat(_highlights)) piece.DestroyNow();
        // Has to be empty before AddColumn, which places a column by the number already there.
        _rewardEntries.Clear();
        _highlights.Clear();

        var season = entry.SeasonPass;
        var tracks = SeasonTracks.Of(entry);
        var basicMilestones = MilestonesOf(season.BasicTrack, tracks.Basic.Length);
        var eliteMilestones = MilestonesOf(season.EliteTrack, tracks.Elite.Length);
        for (ushort index = 0; index < tracks.LevelCount; index++)
        {
            // Declared inside the loop so that each click handler captures its own level; index is
            // one variable shared by all turns.
            SeasonLevel basic = new(Elite: false, index), elite = new(Elite: true, index);
            int stars = season.GetRewardStarsForRewardIndex(index);
            var column = AddColumn(stars);
            // Makes the cards, so it precedes the click handlers. Past the end of the shorter
            // track the reward is null, and that side gets the inactive card.
            column.SetupReward(stars, tracks[basic], tracks[elite], LookOf(basic, basicMilestones.ContainsKey(index)),
                LookOf(elite, eliteMilestones.ContainsKey(index)), InactiveCardPrefab);
            column.BasicRewardCard!.SetupButtonClick(() => OnRewardButtonClick(basic));
            column.EliteRewardCard!.SetupButtonClick(() => OnRewardButtonClick(elite));
            if (basicMilestones.TryGetValue(index, out int character)) AddHighlight(column, column.BasicHolder, character);
            if (eliteMilestones.TryGetValue(index, out character)) AddHighlight(column, column.EliteHolder, character);
        }

        float width = _rewardEntries.FirstOrDefault()?.Owner.Rect.Size.X ?? 0;
        // Half a column is taken off at each end, so that the bar runs from the middle of the
        // first column to the middle of the last.
        LevelBarBackground.OffsetMin = LevelBarBackground.OffsetMin with { X = width / 2 };
        LevelBarBackground.OffsetMax = LevelBarBackground.OffsetMax with { X = -width / 2 };
        RewardsContainer.Rect.Size.X = width * _rewardEntries.Count;
    }

    SeasonCardLook LookOf(SeasonLevel level, bool isMilestone)
    {
        if (!isMilestone) return new(level.Elite ? ActiveEliteCardPrefab : ActiveCardPrefab, RewardPrefabs, isMilestone);
        var card = level.Elite ? ActiveMajorMilestoneEliteCardPrefab : ActiveMajorMilestoneCardPrefab;
        return new(card, MajorMilestoneRewardPrefabs, isMilestone);
    }

    ArcadeSeasonLevelColumn AddColumn(int stars)
    {
        var column = ArcadeSeasonLevelColumnPrefab.Copy(RewardsContainer);
        column.Name = $"Level {stars}";
        // The half makes this the column's middle: at a width of 200 the third column stands at
        // 500.
        column.Rect.Position.X = column.Rect.Size.X * (_rewardEntries.Count + 0.5f);
        _rewardEntries.Add(column.Get<ArcadeSeasonLevelColumn>()!);
        return _rewardEntries[^1];
    }

    /// <summary>It lies behind the level bar, and so is no child of its column.</summary>
    void AddHighlight(ArcadeSeasonLevelColumn column, UiRect holder, int playerId)
    {
        float width = column.Owner.Rect.Size.X, left = column.Owner.Rect.Position.X - width / 2;
        var highlight = ArcadeMajorMilestoneBackgroundPrefab.Copy(RewardsContainer)
            .Place(holder.Pivot with { X = 0 }, left, holder.Position.Y, width, holder.Size.Y);
        highlight.SiblingIndex = 0;
        _highlights.Add(highlight);

        var collection = PlayerCollectionController.Instance!;
        var rarity = collection.GetCollectionPlayerFromID(playerId)?.ArcadeAttributes.Rarity ?? default;
        var colour = collection.GetRarityColour(rarity);
        if (highlight.Get<UIGradientPlus>() is { } gradient) gradient.SetKeyColor(0, colour);
        else highlight.Get<Image>()?.Color = colour;
    }

    void ScrollTo(ArcadeSeasonLevelColumn column)
    {
        if (!ActiveAndEnabled) return;
        var view = ScrollView.Around(RewardsContainer)!;
        // The row may just have been resized, and the range read below depends on its layout.
        view.Content.LayOutNow();
        view.StopMovement();
        // In a view 800 wide, a column at 700 moves the row to -300; one at 100 would need 300 and
        // is held at 0, the row's start.
        float middle = view.Viewport.Bounds.Size.X / 2 - column.Owner.Rect.Position.X;
        _slide?.Stop();
        _slide = Run(Slide(view.Content, Math.Clamp(middle, -view.Range.X, 0)));
    }

    /// <summary>It gives way as soon as the player scrolls by himself.</summary>
    IEnumerator<Wait> Slide(UiRect row, float target)
    {
        const float Nudge = 0.5f;
        float start = row.Position.X;
        for (float time = 0; time < ScrollSlideDuration; time += Time.Delta)
        {
            float place = Maths.SmoothStep(start, target, time / ScrollSlideDuration);
            row.Position.X = place;
            yield return Wait.NextFrame;
            // If the row is not where the last frame put it, something else has moved it; half a
            // unit is allowed for rounding.
            if (MathF.Abs(row.Position.X - place) > Nudge) yield break;
        }
        row.Position.X = target;
    }
}

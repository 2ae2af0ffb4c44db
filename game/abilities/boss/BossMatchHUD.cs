namespace ZazovaZido;

/// <summary>The boss's energy with its reward marks, and the markers that lead to the next puck and the nearest reward.</summary>
public sealed class BossMatchHUD : Component
{
    /// <summary>Of the whole bar, in a second of real time.</summary>
    const float BarSpeed = 0.3f;
    const float PuckHeight = 0.3f, PickupHeight = 1.5f, PointingDown = 180;

    public required Slider BossBar;

    /// <summary>Of an image. The copies go into the bar's box.</summary>
    public required Template BossBarRewardMarkerPrefab;

    /// <summary>By the type of reward.</summary>
    public required Template[] RewardPrefabs;
    public required SceneObject RewardPrefabContainer, RewardPickupMarkerContainer;
    public Color UnclaimedReward = new(1, 0, 0), UnclaimedRewardNext = Color.White, ClaimedReward = new(0.5f, 0.5f, 0.5f);

    /// <summary>A marker points up when it is not turned; its inner box stays upright.</summary>
    public required UiRect PuckMarker, PuckMarkerInner, RewardPickupMarker, RewardPickupMarkerInner;
    public float PuckMarkerMinimumScale = 0.4f, PuckMarkerMaxDistance = 20;

    /// <summary>In the order of the boss match's marks.</summary>
    public readonly List<Image> RewardMarkers = [];

    Match match = null!;
    BossMatch bossMatch = null!;
    UiRect markerParent = null!;
    RewardPickup? picturedPickup;
    int nextRewardIndex = -1;
    float previousBossEnergy;

    protected override StepOrder Order => StepOrder.Screens;

    protected override void Started()
    {
        match = Owner.Above<MatchHUDGame>()!.Match;
        bossMatch = match.Observers.OfType<BossMatch>().First();
        markerParent = PuckMarker.Owner.Parent!.Rect;
        foreach (var mark in bossMatch.Rewards)
        {
            var marker = BossBarRewardMarkerPrefab.Copy(BossBar.Owner);
            marker.Rect.AnchorMin = new(mark.NormalisedEnergyRemaining, 0);
            marker.Rect.AnchorMax = new(mark.NormalisedEnergyRemaining, 1);
            RewardMarkers.Add(marker.Get<Image>()!);
        }
    }

    protected override void Step()
    {
        UpdateBar();
        if (bossMatch.Player is not { } skater) return;
        UpdatePuckMarker(skater);
        UpdatePickupMarker(skater);
    }

    static void Empty(SceneObject container)
    {
        if (container.Children is [var picture, ..]) picture.DestroyNow();
    }

    /// <summary>How many of its own lengths a way takes from a point to the side of a range that it heads for.</summary>
    static float StepsToSide(float from, float way, float min, float max) =>
        way == 0 ? float.MaxValue : ((way > 0 ? max : min) - from) / way;

    void UpdateBar()
    {
        if (match.AwayTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra) is not { } boss) return;
        float target = boss.stateManager.KnockedOut ? 0 : boss.EnergyNormalisedToScaledHP;
        BossBar.Value = Maths.MoveTowards(BossBar.Value, target, BarSpeed * Time.UnscaledDelta);
        if (BossBar.Value == previousBossEnergy) return;
        previousBossEnergy = BossBar.Value;
        RecolourMarkers(BossBar.Value);
    }

    void RecolourMarkers(float energy)
    {
        int next = -1;
        for (int i = 0; i < RewardMarkers.Count; i++)
        {
            bool claimed = energy <= bossMatch.Rewards[i].NormalisedEnergyRemaining;
            if (!claimed && next < 0) next = i;
            RewardMarkers[i].Color = claimed ? ClaimedReward : i == next ? UnclaimedRewardNext : UnclaimedReward;
        }

        if (next == nextRewardIndex) return;
        nextRewardIndex = next;
        Empty(RewardPrefabContainer);
        if (next >= 0) ArcadeRewardInfo.Create(RewardPrefabs, bossMatch.Rewards[next].Reward, RewardPrefabContainer).Amount = "";
    }

    void UpdatePuckMarker(Player skater)
    {
        bool needsPuck = match.StateManager.timeKeeping.inPlay && !skater.stateManager.GetPlayerPossession();
        var next = needsPuck ? bossMatch.NextPuckLocation(skater.RinkPosition) : null;
        PuckMarker.Owner.SetActive(next is not null);
        if (next is { } location) PlaceMarker(PuckMarker, PuckMarkerInner, skater.RinkPosition, location, PuckHeight);
    }

    void UpdatePickupMarker(Player skater)
    {
        var pickup = match.StateManager.timeKeeping.inPlay ? bossMatch.NearestPickup(skater.RinkPosition) : null;
        RewardPickupMarker.Owner.SetActive(pickup is not null);
        if (pickup is null) return;
        PlaceMarker(RewardPickupMarker, RewardPickupMarkerInner, skater.RinkPosition, pickup.RinkPosition, PickupHeight);

        if (pickup == picturedPickup) return;
        picturedPickup = pickup;
        Empty(RewardPickupMarkerContainer);
        ArcadeRewardInfo.Create(RewardPrefabs, pickup.Reward, RewardPickupMarkerContainer).Amount =
            Localisation.Format("Rewards/Amount", pickup.Reward.AdjustedAmount.GetLocalisedString());
    }

    /// <summary>Over the target if that is in sight, else where the way from the skater to it leaves the picture.</summary>
    void PlaceMarker(UiRect marker, UiRect inner, Vector2 skater, Vector2 target, float height)
    {
        if (Camera.Main is not { } camera) return;
        var area = markerParent.Bounds;
        var seen = camera.WorldToScreen(target.RinkToWorldVector(height));
        var place = markerParent.ScreenToLocal(seen.AsVector2());
        float degrees = PointingDown;
        if (seen.Z <= 0 || !area.Contains(place))
        {
            var start = OnScreen(camera, skater);
            var way = OnScreen(camera, skater + (target - skater).Normalized()) - start;
            float steps = MathF.Min(
                StepsToSide(start.X, way.X, area.X, area.Max.X), StepsToSide(start.Y, way.Y, area.Y, area.Max.Y));
            place = Vector2.Clamp(start + way * steps, area.Min, area.Max);
            degrees = -way.RinkHeadingAngle();
        }

        marker.LocalPosition = place;
        marker.Rotation = degrees;
        inner.Rotation = -degrees;
        float distance = Maths.Clamp01(Vector2.Distance(skater, target) / PuckMarkerMaxDistance);
        marker.Scale = new(Maths.Lerp(PuckMarkerMinimumScale, 1, distance));
    }

    Vector2 OnScreen(Camera camera, Vector2 onIce) =>
        markerParent.ScreenToLocal(camera.WorldToScreen(onIce.RinkToWorldVector(0)).AsVector2());
}

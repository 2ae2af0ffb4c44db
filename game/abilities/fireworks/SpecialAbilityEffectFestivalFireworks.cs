/*
 * Builds its rockets once and uses the same ones at each start. The start event puts them on free
 * spots round the skater and lets them grow. The later action event lights a fuse; when that has
 * burnt down, the rockets are activated with the target players, or faded if there are none. The
 * effect then lasts until no rocket object is active. The rocket list and the fuse routine are the
 * state these steps share.
 */
namespace ZazovaZido;

/// <summary>Stands rockets in a ring round its skater, and launches them when their fuses have burnt down.</summary>
public sealed class SpecialAbilityEffectFestivalFireworks : SpecialAbilityEffectTargetPlayers
{
    public const float kPositionTestStartDistance = 1.5f, kPositionTestDistanceIncrement = 0.5f;
    /// <summary>
    /// Less than the radius of the first ring, 1.2 against 1.5, so the skater in the middle never
    /// rules out a spot himself.
    /// </summary>
    public const float kPositionTestMinimumDistanceFromPlayer = 1.2f;
    /// <summary>
    /// Growth ends about 1 second after the start event, 0.4 of waiting and 0.6 of growing; the
    /// fuse counts from the action event instead.
    /// </summary>
    const float GrowsAfter = 0.4f, GrowsFor = 0.6f, FuseSeconds = 1.12f, GoalDepth = 1.5f;

    static readonly Vector2 OffTheIce = new(RinkConstants.kRinkWidth, 0);

    readonly List<Rocket> rockets = [];
    Routine? fuse;

    public ArcadeSpecialAbilityFestivalFireworks ArcadeSpecialAbility => (ArcadeSpecialAbilityFestivalFireworks)Settings;

    /// <summary>Nobody wants to see fuses burn down again while all others stand still.</summary>
    public override bool IsAtWork => base.IsAtWork && fuse is not { IsRunning: true };

    protected override Event<Player, bool> ActiveStateChange => Manager.OnFestivalFireworksEffectActiveStateChange;
    protected override int MaximumTargetPlayers => Level.MaximumTargetPlayers;

    ArcadeSpecialAbilityLevelFestivalFireworks Level => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel];

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Started()
    {
        base.Started();
        var settings = ArcadeSpecialAbility;
        while (rockets.Count < Level.TotalFireworks)
        {
            var rocket = CreateProp<Rocket>(settings.RocketPrefab);
            rocket.Initialise(Match, Player, settings.AscendHeight, settings.CruiseHeight, Level.PerFireworkDamageScale);
            rockets.Add(rocket);
        }
    }

    protected override void OnSpecialAbilityStart(SpecialAbilityStartInfo info)
    {
        base.OnSpecialAbilityStart(info);
        PositionRockets();
        Run(ScaleRocketsOverDurationWithInitialDelay());
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        fuse = Run(ActivateRocketsWithDelay(FuseSeconds));
    }

    protected override void StepWhileActive()
    {
        if (!rockets.Exists(static rocket => rocket.Owner.ActiveSelf)) EndEffect();
    }

    /// <summary>Rockets that are on their way fly on.</summary>
    protected override void EndEffect()
    {
        base.EndEffect();
        // A running fuse means that no rocket is launched yet. It must be stopped, or it would
        // still activate the rockets after the effect has ended.
        if (fuse is not { IsRunning: true }) return;
        fuse.Stop();
        FadeRockets();
    }

    protected override void UndoOnSpecialAbilityStart()
    {
        base.UndoOnSpecialAbilityStart();
        FadeRockets();
    }

    static bool IsOutsideRink(Vector2 spot) =>
        MathF.Abs(spot.X) > RinkConstants.kHalfRinkWidth || MathF.Abs(spot.Y) > RinkConstants.kHalfRinkLength;

    /// <summary>
    /// Absolute values fold both ends of the rink together, so one test serves both goals. Between
    /// the posts, a spot 1 behind the goal line is inside, but one on the line is not.
    /// </summary>
    static bool IsInsideGoal(Vector2 spot) =>
        MathF.Abs(spot.X) < RinkConstants.kGoalSize.X && MathF.Abs(spot.Y) - RinkConstants.kGoalLineOffset is > 0 and < GoalDepth;

    bool IsWithinPlayer(Vector2 spot) => Match.StateManager.ActiveRinkPlayers
        .Any(player => Vector2.Distance(player.RinkPosition, spot) < kPositionTestMinimumDistanceFromPlayer);

    bool IsTestPositionValid(Vector2 spot) => !IsWithinPlayer(spot) && !IsOutsideRink(spot) && !IsInsideGoal(spot);

    /// <summary>Rings round the skater, wider and wider, each with as many places as there are rockets.</summary>
    IEnumerable<Vector2> TestPositions()
    {
        const float Widest = RinkConstants.kRinkLength;
        // Four rockets give spots at 0, 90, 180 and 270 degrees, first at radius 1.5, then 2. With
        // no rockets the inner loop is skipped, so nothing is divided by zero.
        for (float radius = kPositionTestStartDistance; radius <= Widest; radius += kPositionTestDistanceIncrement)
            for (int place = 0; place < rockets.Count; place++)
            {
                float degrees = 360f * place / rockets.Count;
                yield return Player.RinkPosition + new Vector2(Maths.Cos(degrees), Maths.Sin(degrees)) * radius;
            }
    }

    void PositionRockets()
    {
        // All rockets draw on this one enumerator, so no two get the same spot, and spots are
        // tested only as they are asked for. Once it runs out, each remaining rocket is put off
        // the ice.
        using var spots = TestPositions().Where(IsTestPositionValid).GetEnumerator();
        foreach (var rocket in rockets)
        {
            bool found = spots.MoveNext();
            if (!found) Log.Error("Unable to find a safe position after checking the entire rink!");

            // One of the last use may still be in the air.
            rocket.Owner.SetActive(false);
            rocket.Owner.Position = (found ? spots.Current : OffTheIce).RinkToWorldVector(0);
            EnableRinkUberShaderObject(rocket);
        }
    }

    IEnumerator<Wait> ScaleRocketsOverDurationWithInitialDelay()
    {
        SetRocketsScale(0);
        yield return Wait.Seconds(GrowsAfter);
        // At 0.3 seconds the scale is 0.5. The loop ends short of full size, so the call after it
        // sets exactly 1.
        for (float elapsed = Time.Delta; elapsed < GrowsFor; elapsed += Time.Delta)
        {
            SetRocketsScale(elapsed / GrowsFor);
            yield return Wait.NextFrame;
        }
        SetRocketsScale(1);
    }

    void SetRocketsScale(float scale)
    {
        foreach (var rocket in rockets) rocket.Owner.Scaled(scale);
    }

    IEnumerator<Wait> ActivateRocketsWithDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        if (TargetPlayers is []) FadeRockets();
        else rockets.ForEach(rocket => rocket.Activate(TargetPlayers));
    }

    void FadeRockets()
    {
        foreach (var rocket in rockets) DisableRinkUberShaderObjectWithFadeOut(rocket, 0);
    }
}

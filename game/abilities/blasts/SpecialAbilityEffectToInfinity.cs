/*
 * Runs the leap as a chain of phases. The start event enters Ascending; LateStep then advances the
 * clock, lifts the skeleton by a curve and moves to the next phase when the time is up.
 * SetFlightState does the work of entering each phase: flame, jump across the ice, landing
 * animation, blast. Ascending and Descending restart flightTime, but Landing goes on with the
 * descent's clock. Ground clears up after a finished flight and an undone start alike.
 */
using static ZazovaZido.RinkConstants;

namespace ZazovaZido;

/// <summary>
/// Flies a skater up for a second and down for another. Only her skeleton rises; she herself is moved at the top, in one jump.
/// </summary>
public sealed class SpecialAbilityEffectToInfinity : SpecialAbilityEffect
{
    /// <summary>
    /// The order matters, because LateStep reaches the next phase by adding one.
    /// </summary>
    public enum FlightState { Ascending, Descending, Landing, Landed }

    public const int kAnimationVariantInFlightIntro = 0, kAnimationVariantInFlightOutro = 1, kAnimationVariantActionAndFinish = 2;
    public const float kAnimationFrameRate = 30, kLandingFrames = 19;
    const float kMaximumFlightHeight = 10;
    /// <summary>
    /// 1 - 19 / 30 is about 0.37: the landing animation starts 0.37 seconds into the descent, so
    /// that its 19 frames end as the second does.
    /// </summary>
    const float kNormalisedDescendingFlightTimeToBeginLanding = 1 - kLandingFrames / kAnimationFrameRate;
    const float kMinimumGoalCenterDistanceCenterSide = 8, RoomForPuck = 3;

    float flightTime;
    FlightState flightState = FlightState.Landed;
    SceneObject? flame;
    ParticleSystem? jetpackParticles;
    Trail? jetpackTrail;

    public ArcadeSpecialAbilityToInfinity ArcadeSpecialAbility => (ArcadeSpecialAbilityToInfinity)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnToInfinityEffectActiveStateChange;

    ArcadeSpecialAbilityLevelToInfinity Level => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel];
    SceneObject Skeleton => field ??= Player.Owner.Child(PlayerBones.Root)!;
    bool CarriesPuck => Match.PossessionPlayer == Player;

    /// <summary>Where a carrier lands: always in front of the goal, and never close to it.</summary>
    public static Vector2 LandingTowardsGoal(Vector2 from, Vector2 goal, float range)
    {
        // A carrier behind the goal line is first mirrored in front of it: with the line and the
        // goal at 26, a Y of 28 becomes 24.
        if (from.Y * Maths.Sign(goal.Y) > kGoalLineOffset) from.Y = 2 * goal.Y - from.Y;
        var landing = Maths.MoveTowards(from, goal, range);
        bool tooClose = Vector2.Distance(landing, goal) < kMinimumGoalCenterDistanceCenterSide;
        // Puts the landing 8 from the goal, on the line to the start. From (0, 10) with a range of
        // 12 and the goal at (0, 26), 22 is too close and becomes 18. A carrier who starts nearer
        // than 8 is moved back.
        return tooClose ? goal - (goal - from).Normalized() * kMinimumGoalCenterDistanceCenterSide : landing;
    }

    /// <summary>Where anybody else lands: not behind a goal line, and not on the puck.</summary>
    public static Vector2 LandingTowardsPuck(Vector2 from, Vector2 puck, float range)
    {
        var landing = Maths.MoveTowards(from, puck, range);
        landing.Y = Maths.Clamp(landing.Y, -kGoalLineOffset, kGoalLineOffset);
        float lackingRoom = MathF.Max(0, RoomForPuck - Vector2.Distance(landing, puck));
        // Steps back towards the rink's centre by the room that is lacking: a landing right on a
        // puck at (0, 10) becomes (0, 7).
        return landing - landing.Normalized() * lackingRoom;
    }

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Created()
    {
        base.Created();
        flame = ArcadeSpecialAbility.ParticlesPrefab.GetValue()?.Copy(Owner);
        jetpackParticles = flame?.Below<ParticleSystem>();
        jetpackTrail = flame?.Below<Trail>();
        // The flame stays out until a flight or a taunt lights it.
        StopFlame();
        if (flame is not null) PropRecorder.Follow(flame, Match);
        PropRecorder.FollowPose(Skeleton, Match);

        KeepForRehearsal(ArcadeSpecialAbility.ExplosionPrefab);
    }

    protected override void SetupListeners()
    {
        base.SetupListeners();
        Listen(Match.OnTaunt, OnTaunt);
        Listen(Match.OnTauntFinish, OnTauntFinish);
    }

    protected override void OnSpecialAbilityStart(SpecialAbilityStartInfo info)
    {
        base.OnSpecialAbilityStart(info);
        SetFlightState(FlightState.Ascending);
    }

    protected override void LateStep()
    {
        base.LateStep();
        if (!Active) return;
        flightTime += Time.Delta;
        // Landing uses the descent's curve too, so the fall runs on without a break while the
        // animation changes.
        var heights =
            flightState == FlightState.Ascending ? ArcadeSpecialAbility.AscendHeight : ArcadeSpecialAbility.DescendHeight;
        // The curve gives a share of the height: 0.5 puts the skeleton at 5.
        Lift(kMaximumFlightHeight * heights.Evaluate(flightTime));

        float phaseEnd = flightState == FlightState.Descending ? kNormalisedDescendingFlightTimeToBeginLanding : 1;
        // Ascending and Landing end at 1, Descending at about 0.37. The step after Landing is
        // Landed, which ends the effect.
        if (flightTime > phaseEnd) SetFlightState(flightState + 1);
    }

    protected override void EndEffect()
    {
        base.EndEffect();
        Ground();
    }

    protected override void UndoOnSpecialAbilityStart()
    {
        base.UndoOnSpecialAbilityStart();
        Ground();
    }

    void SetFlightState(FlightState state)
    {
        flightState = state;
        switch (state)
        {
            case FlightState.Ascending:
                flightTime = 0;
                Player.Motion.SetAnimationVariant(kAnimationVariantInFlightIntro);
                AlignFlame(0);
                StartFlame();
                // The puck rises with its carrier, so its highlight is put out until Ground
                // restores it.
                if (CarriesPuck) Match.Puck.EnableHighlight = false;
                break;
            case FlightState.Descending:
                flightTime = 0;
                Teleport();
                break;
            case FlightState.Landing:
                Player.Motion.SetAnimationVariant(kAnimationVariantInFlightOutro);
                break;
            case FlightState.Landed:
                // Comes before the blast, so the skeleton is back on the ice when the shockwave
                // starts.
                EndEffect();
                Player.Motion.SetAnimationVariant(kAnimationVariantActionAndFinish);
                Explode();
                break;
        }
    }

    void Lift(float height)
    {
        // Moves the skeleton within the skater only, so her rink position stays that of the ground
        // below her.
        Skeleton.LocalPosition = Vector3.UnitY * height;
        AlignFlame(height);
        if (CarriesPuck) Match.Puck.Position = Match.Puck.RinkPosition.RinkToWorldVector(height);
    }

    void Ground()
    {
        // Set directly: SetFlightState would call EndEffect, which leads back here, without end.
        flightState = FlightState.Landed;
        Skeleton.LocalPosition = Vector3.Zero;
        // Goes back to the user's own setting, which may be off.
        Match.Puck.EnableHighlight = UserSettingsAccessor.EnableVisualAssist;
        StopFlame();
    }

    void Teleport()
    {
        // A carrier aims at the middle of the goal line that her team attacks, anybody else at the
        // puck.
        var aim = CarriesPuck ? new(0, Player.team.forwardZValue * kGoalLineOffset) : Match.Puck.RinkPosition;
        Player.RinkPosition = CarriesPuck
            ? LandingTowardsGoal(Player.RinkPosition, aim, Level.FlightRange)
            : LandingTowardsPuck(Player.RinkPosition, aim, Level.FlightRange);
        // The puck follows to the new place but keeps its height, since the jump happens in the
        // air.
        if (CarriesPuck) Match.Puck.Position = Player.RinkPosition.RinkToWorldVector(Match.Puck.Position.Y);
        // Worked out after the move, so she faces her aim from where she lands.
        Player.Motion.CurrentHeadingAngle = (aim - Player.RinkPosition).RinkHeadingAngle();
        Player.SettleSpringBones();
    }

    void Explode()
    {
        Match.ExplosionManager!.AddExplosion(
            ArcadeSpecialAbility.ExplosionPrefab.GetValue()!, Player.team.OpposingTeam, excludePlayer: null, Player.RinkPosition,
            Level.ShockwaveRange, Level.ShockwaveDamage, ArcadeSpecialAbility.EffectScalesWithDistance,
            ExplosionManager.kDefaultSpeed, Player);
        Match.OnToInfinityExplosionStarted.Raise();
    }

    void AlignFlame(float height)
    {
        var offset = ArcadeSpecialAbility.ParticlesOffset;
        // The height has to be added here because the flame's parent stays on the ice while the
        // skeleton rises.
        flame?.Position = Player.RinkPosition.RinkToWorldVector(offset.Y + height) - Owner.Forward * offset.Z;
    }

    void StartFlame()
    {
        jetpackParticles?.Play();
        jetpackTrail?.Emitting = true;
    }

    void StopFlame()
    {
        jetpackParticles?.Stop();
        jetpackTrail?.Emitting = false;
    }

    void OnTaunt(Player player)
    {
        if (player != Player) return;
        AlignFlame(0);
        // Hung on the spine, the flame follows the body through the taunt; keeping the world pose
        // preserves the place set just before.
        flame?.SetParent(Player.Owner.Child(PlayerBones.Spine), keepWorldPose: true);
        StartFlame();
    }

    void OnTauntFinish(Player player)
    {
        if (player != Player) return;
        StopFlame();
        // Also removes the particles that are already in the air, which a plain stop may leave.
        jetpackParticles?.StopAndClear();
        flame?.SetParent(Owner, keepWorldPose: true);
        // Keeping the world pose would otherwise carry the spine's tilt over to the next flight.
        flame?.LocalRotation = Quaternion.Identity;
    }
}

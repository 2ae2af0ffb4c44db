/*
 * Decides what a body check does to the checker and to each opponent on the list that
 * BodyCheckTrigger keeps. The base class passes on the animation's hit event while the swing
 * lasts; a big hit calls OnHitEvent itself on entry. HitAllInRange then goes through the list and
 * HitSkater settles each skater. The outcome is either a recovery for the checker or a failure
 * event and a bounce.
 */
using static ZazovaZido.CheckFailedInfo;

namespace ZazovaZido;

/// <summary>
/// Throws the body into every opponent in range: each loses energy and falls when it is gone; otherwise he bounces off.
/// </summary>
public class PlayerStateBodyCheck : PlayerStateCheck
{
    const float MajorMiss = 0.5f, NormalMiss = 0.92f, FrontalDegrees = 25;
    const float FallFromFront = 200, FallFromSide = 1, FallFromBehind = 100;
    const float GlancingDegrees = 30, ShortRecovery = -0.334f;
    const float SquareDegrees = 15, LongerRecovery = -0.667f;

    /// <summary>
    /// HitAllInRange compares these as numbers to find the hardest hit, so they have to stay in
    /// rising order from 0.
    /// </summary>
    public enum CollisionIntensity { kMinor, kNormal, kMajor }

    /// <summary>Every skater who is hit falls.</summary>
    public bool ForceGuaranteeBodyCheck;
    public QualityFieldGameObject SuccessParticleEffect = new(), BigHitParticleEffect = new();
    public Template? BounceParticleEffect;
    public float ShockwaveRadius = 1, ShockwaveSpeed = 10;
    public float SuccessShockwaveImpulse = 1, BounceShockwaveImpulse = 0.3f;

    bool IsBigHit => Player.specialAbility is { TheBigHitEffectActive: true };

    /// <summary>By how far the two miss a head-on meeting.</summary>
    public static CollisionIntensity GetCollisionIntensity(Player checker, Player checkee)
    {
        var offset = checkee.RinkPosition - checker.RinkPosition;
        // A head-on approach makes the dot product minus the distance, so the miss is 0 at any
        // range. At distance 1, a dot product of -0.4 gives 0.6, kNormal; motion straight across
        // gives 1, kMinor.
        float miss = offset.Length() + Vector2.Dot(offset, RelativeVelocity(checker, checkee).Normalized());
        return miss < MajorMiss
            ? CollisionIntensity.kMajor : miss < NormalMiss ? CollisionIntensity.kNormal : CollisionIntensity.kMinor;
    }

    public static float GetAngleToPlayerBFromPlayerAFacing(Player a, Player b) =>
        Vectors.Angle(a.Forward, b.Position - a.Position);

    /// <summary>Chooses the fall: 200 from the front, 1 from the side, 100 from behind, and one more for a heavy hit.</summary>
    public static float GetActionDirectionCheckee(bool knockOver, Player checker, Player checkee)
    {
        if (!knockOver) return 0;
        // The angle is taken from the victim's facing: with the checker at 10 degrees he gets 200,
        // or 201 for a major hit. Exactly 90 already counts as behind.
        float fall = GetAngleToPlayerBFromPlayerAFacing(checkee, checker) switch
        {
            < FrontalDegrees => FallFromFront,
            < 90 => FallFromSide,
            _ => FallFromBehind,
        };
        return GetCollisionIntensity(checker, checkee) == CollisionIntensity.kMajor ? fall + 1 : fall;
    }

    /// <summary>Chooses how long the checker needs to recover; a glancing hit costs him less.</summary>
    public static float GetActionDirectionChecker(CollisionIntensity intensity, float angle) =>
        intensity == CollisionIntensity.kMinor || angle > GlancingDegrees ? ShortRecovery
        : intensity == CollisionIntensity.kNormal || angle > SquareDegrees ? LongerRecovery
        : -1;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetActionDirection(1);
        PlayerMotion.SetAnimationVariant(0);
        PlayerMotion.SetAnimationState(AnimationState.BodyCheck);
        if (Match.PossessionPlayer is { } carrier && StateManager.playersInBodyCheckRange.Contains(carrier)) Telegraph(carrier);
        Match.OnBodyCheckStarted.Raise(Player);
        // The zeros mark this direct call, the only one that OnHitEvent lets through while the big
        // hit is active.
        if (IsBigHit) OnHitEvent(0, 0);
    }

    protected override void OnHitEvent(int stateHash, int tagHash)
    {
        // A big hit has landed on entry already.
        if (IsBigHit && (stateHash, tagHash) != (0, 0)) return;
        // An empty list is a miss out of range. A frozen checker with somebody in range neither
        // hits nor reports a failure.
        if (StateManager.playersInBodyCheckRange.Count == 0) Match.OnBodyCheckFailed.Raise(Failure(FailedReason.OutOfRange));
        else if (!Player.Frozen) HitAllInRange();
    }

    public void PrepareEffects() => ReusedEffects.Prepare(Match, SuccessParticleEffect.GetValue(), BounceParticleEffect);

    static Vector2 RelativeVelocity(Player checker, Player checkee) =>
        checkee.Motion.CurrentVelocityVector - checker.Motion.CurrentVelocityVector;

    void HitAllInRange()
    {
        // Read once before the loop, because HitSkater may set the puck loose and each victim has
        // to be compared with the same carrier.
        var carrier = Match.PossessionPlayer;
        var inRange = StateManager.playersInBodyCheckRange;
        var bounce = Vector2.Zero;
        CollisionIntensity? hardest = null;
        float widestAngle = 0;
        // Goes by index over the shared list, since foreach would throw if a hit changed it.
        for (int i = 0; i < inRange.Count; i++)
        {
            var checkee = inRange[i];
            if (IsHiddenFromUs(checkee)) continue;
            Match.OnBodyCheckHitInRange.Raise(Player, checkee);
            if (checkee.IsGoalieOrExtra)
            {
                // Goalies get effects only and leave hardest unset, so a check that meets just a
                // goalie ends in a bounce.
                if (!checkee.immuneToChecks) DoParticlesAndShockwave(checkee, checkee.Energy <= 0);
            }
            else if (HitSkater(checkee, carrier))
            {
                hardest = (CollisionIntensity)Math.Max((int)(hardest ?? 0), (int)GetCollisionIntensity(Player, checkee));
                widestAngle = MathF.Max(widestAngle, GetAngleToPlayerBFromPlayerAFacing(Player, checkee));
            }
            else bounce += RelativeVelocity(Player, checkee);
        }

        // One skater knocked over is enough for success; the bounce gathered from the others is
        // then dropped. A major hit with a widest angle of 20 gives -0.667 and with 35 gives
        // -0.334, while -1 needs a major hit within 15 degrees.
        if (hardest is { } intensity) PlayerMotion.SetActionDirection(GetActionDirectionChecker(intensity, widestAngle));
        else
        {
            Match.OnBodyCheckFailed.Raise(Failure(FailedReason.Decision));
            StateManager.StartBodyCheckBounce(bounce);
        }
    }

    /// <summary>True when he is knocked over.</summary>
    bool HitSkater(Player checkee, Player? carrier)
    {
        // The chance is tried only for the puck carrier, and only if neither the forced fall nor
        // empty energy has felled him already.
        bool knockOver = ForceGuaranteeBodyCheck || checkee.Energy == 0 || checkee == carrier && CatchesHimOffBalance();
        bool taken =
            checkee.stateManager.StartBodyChecked(Player, !knockOver, GetActionDirectionCheckee(knockOver, Player, checkee));
        if (taken && knockOver && checkee == carrier)
        {
            Match.PuckGoesLoose();
            Match.OnBodyCheckSucceeded.Raise(Player, checkee);
        }
        DoParticlesAndShockwave(checkee, knockOver);
        return knockOver;
    }

    bool CatchesHimOffBalance() => Match.Rulebook.bodyCheckFellingChance is > 0 and var chance && Rng.Value < chance;

    void DoParticlesAndShockwave(Player checkee, bool success)
    {
        var point = (Player.Position + checkee.Position) / 2;
        point.Y = (Player.playerData.Height + checkee.playerData.Height) / 2;
        var effect = success ? SuccessParticleEffect.GetValue() : BounceParticleEffect;
        if (!success && checkee.specialAbility is { TisButAFleshWoundEffectActive: true })
            ReusedEffects.Show(BigHitParticleEffect.GetValue(), Player.Position + Vector3.UnitY * 0.5f, Match);
        else ReusedEffects.Show(effect, point, Match);
        ReusedEffects.Show(effect, point, Match);

        // Radius divided by speed is the time the wave needs to cover the radius, 1 / 10 = 0.1 by
        // default, so ShockwaveSpeed must not be 0.
        Match.Stadium.glassWobble?.SetShockwave(point, (checkee.Position - Player.Position).Normalized(),
            success ? SuccessShockwaveImpulse : BounceShockwaveImpulse, ShockwaveSpeed, ShockwaveRadius / ShockwaveSpeed, Player);
    }
}

using static ZazovaZido.PlayerConstants;

namespace ZazovaZido;

/// <summary>The state of an ability that fires the puck at the middle of the goal.</summary>
public abstract class PlayerStateSpecialAbilityShot<T> : PlayerStateSpecialAbilityTyped<T> where T : ArcadeSpecialAbilityShot
{
    /// <summary>A special shot is never charged.</summary>
    const float Intensity = 0;

    /// <summary>Aimed at the middle, it misses as often to the left as to the right.</summary>
    const float TargetGoalPositionOuterBalance = 0.5f;

    /// <summary>The greatest miss in degrees.</summary>
    protected abstract float ErrorRange { get; }

    protected float AccuracyScale =>
        Player.NormalisedShootingAttribute * SHOT_PRESSURE_ACCURACY_SCALE_RANGE.GetSampleLerp(PlayerAttitude.pressure);

    /// <summary>Where the shot is aimed from, if not from the puck.</summary>
    protected virtual Vector3? PuckShotOverrideInitialPosition => null;

    /// <summary>The computer saves it for a goalie who is still standing.</summary>
    public override float GetSpecialAbilityOpportunity() =>
        Team.OpposingTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra) is { stateManager.KnockedOut: false }
        && Player.CurrentRinkZone != RinkConstants.RinkZone.OffensiveBehindGoal
            ? base.GetSpecialAbilityOpportunity()
            : 0;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        StateManager.ResetDepossessTrigger();
    }

    protected abstract float SpeedAt(float intensity);

    protected virtual void DoShot(float shotPowerModifier)
    {
        var velocity = SetupTargetVelocity();
        Match.OnSpecialAbilityShot.Raise(new(Player, shotPowerModifier, SpecialAbilityData.Unstoppable));
        DepossessPuck(velocity);
        DoHitShockwave(velocity);
    }

    protected virtual Vector3 SetupTargetVelocity()
    {
        PlayerStateShot.ComputeShotVelocityToTarget(
            Puck, Player, Vector2.Zero, SpeedAt(Intensity), out var velocity, PuckShotOverrideInitialPosition);
        velocity.Y = Maths.Clamp(velocity.Y, 0, SHOT_MAXIMUM_Y_SPEED);
        PlayerStateShot.CorrectForAccuracy(
            ErrorRange, TeamDifficultySettings.shotErrorRangeScale, TargetGoalPositionOuterBalance, ref velocity);
        return velocity;
    }

    protected virtual void DepossessPuck(Vector3 velocity)
    {
        Puck.OnShot.Raise(Vector2.Zero);
        Match.PuckGoesLoose();
        Puck.SetVelocity(velocity);
    }

    protected virtual void DoHitShockwave(Vector3 velocity)
    {
        if (SpecialAbilityData is not { ShockwaveOnHit: true } shot) return;
        Match.Stadium.glassWobble.SetShockwave(Puck.Position, velocity.Normalized(), shot.HitShockwaveImpulse,
            shot.HitShockwaveSpeed, shot.HitShockwaveRadius / shot.HitShockwaveSpeed, Player);
    }
}

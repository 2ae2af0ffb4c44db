namespace ZazovaZido;

// A player who is frozen, uses an ability or suffers one stands still; only two abilities charge over the ice.
public partial class HockeyPlayerMotion
{
    const float AimingTurnScale = 4;

    /// <summary>True when this has taken the place of the frame's usual motion.</summary>
    public bool DoSpecialAbilityUpdate()
    {
        var state = CurrentAnimationState;
        if (!player.Frozen && !player.IsHeld && !state.IsSpecialAbility()) return false;

        bool charging = state is AnimationState.TheBigHit or AnimationState.BulldozerCharge
            && Match?.SpecialAbilityManager.TimeFrozen != true;
        if (!charging) FixPosition();
        WriteState();
        WriteBodyVelocity();

        if (state.IsSpecialAbility() && MatchStarted && AimsAbility(out var target))
        {
            if (target is { } point) TurnQuicklyTo(point);
        }
        else if (charging)
        {
            NormalMotionUpdate(changeState: false, allowFlip: true);
            Move();
            WriteBodyVelocity();
        }
        return true;
    }

    /// <summary>Shots aim at the attacked goal, the manipulator at his victim if he has one.</summary>
    bool AimsAbility(out Vector2? target)
    {
        var definition = player.specialAbility?.SpecialAbilityData;
        target = null;
        if (definition is ArcadeSpecialAbilityShot) target = new(0, RinkConstants.kGoalLineOffset * player.team.forwardZValue);
        else if (definition?.GetType() != typeof(ArcadeSpecialAbilityMasterManipulator)) return false;
        else if (player.specialAbility!.SpecialAbilityEffect is SpecialAbilityEffectMasterManipulator effect
            && effect.TargetPlayer.Exists())
            target = effect.TargetPlayer.RinkPosition;
        return true;
    }

    void TurnQuicklyTo(Vector2 point)
    {
        desiredHeadingAngle = (point - RinkPosition).RinkHeadingAngle();
        desiredTurnInterest = 1;
        disableSetCurrentHeadingThisFrame = false;
        Turn(AimingTurnScale);
    }
}

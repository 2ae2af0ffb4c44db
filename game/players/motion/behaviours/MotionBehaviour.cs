namespace ZazovaZido;

/// <summary>A behaviour on a state of a player's model machine, which speaks to the skating motion beside it.</summary>
public abstract class MotionBehaviour : StateBehaviour
{
    HockeyPlayerMotion? motion;

    protected HockeyPlayerMotion MotionOf(Animator animator) => motion ??= animator.Owner.Get<HockeyPlayerMotion>()!;
    protected PlayerStateManager ManagerOf(Animator animator) => MotionOf(animator).player.stateManager;
}

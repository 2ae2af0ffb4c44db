namespace ZazovaZido;

// What a behaviour sees of its player and the match. All of it needs the binding, which every entry makes first.
public abstract partial class PlayerStateBlank
{
    public PlayerStateManager StateManager { get; set => field = value.Exists() ? value : null!; } = null!;

    public Player Player => StateManager.player;
    public PlayerAttitude PlayerAttitude => Player.playerAttitude;
    public PlayerMovementAI PlayerMovementAI => StateManager.playerMovementAI;
    public HockeyPlayerMotion PlayerMotion => PlayerMovementAI.playerMotion;
    public HockeyPlayerIK PlayerIK => StateManager.playerIK;
    public TeamAI TeamAI => StateManager?.teamAI!;
    public Team Team => TeamAI?.team!;
    public TeamDifficultySettings TeamDifficultySettings => Team?.teamDifficultySettings!;
    public TeamAttitude TeamAttitude => Team?.teamAttitude!;
    public Match Match => Team?.match!;

    protected Puck Puck => Match.Puck;
    protected Player? Carrier => Puck.PossessionPlayer;
    protected TimeKeeping Clock => Match.StateManager.timeKeeping;
    protected PossessionKeeping Possession => Match.StateManager.possessionKeeping;
    protected bool TimeIsFrozen => Match.SpecialAbilityManager.TimeFrozen;

    /// <summary>+1 or -1: the way along the rink in which the team attacks.</summary>
    protected float AttackSign => Team.forwardZValue;
    protected Vector2 AttackedGoal => new(0, AttackSign * RinkConstants.kGoalLineOffset);
    protected Vector2 OwnGoal => -AttackedGoal;

    /// <summary>Binds this behaviour to the manager beside the machine; the first binding stays.</summary>
    public void GetStateManager(Animator animator)
    {
        if (StateManager is not null) return;
        StateManager = animator.Owner.Get<PlayerStateManager>()!;
        WhenBound();
    }

    /// <summary>The place to add listeners: doing so at every entry would allocate during play.</summary>
    protected virtual void WhenBound() { }

    /// <summary>The signed turn from the player's heading to a direction, in degrees.</summary>
    protected float TurnTo(Vector2 direction) => Maths.DeltaAngle(PlayerMotion.CurrentHeadingAngle, direction.RinkHeadingAngle());
}

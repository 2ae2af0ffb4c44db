namespace ZazovaZido;

/// <summary>
/// A patch of ice that, whenever it is shown, appears, warns, and strikes the home players who stand on it. Its shape is given
/// in its own space, with x and z as the rink's x and y.
/// </summary>
public abstract partial class DamageZone : Component
{
    /// <summary>Also the names of the states that its animator plays.</summary>
    public enum State { Reveal, Warning, Activate, Hide }

    const float SpeedKept = 0.2f, PushBack = 15;

    /// <summary>The sequencer sets these for each wave.</summary>
    public float RevealTime = 1, WarningTime = 2, ActivationTime = 0.5f, DamageAmount = 1;
    public float EdgeThickness = 0.1f;

    /// <summary>For its looks alone: a strike reaches a player at any height.</summary>
    public float Height = 2;

    /// <summary>Shown by the strike, each with so many particles a square metre.</summary>
    public ParticleSystem[] ParticleSystems = [];
    public float[] ParticleDensities = [];

    Animator? animator;
    AudioSource? audioSource;

    /// <summary>Without one it never strikes.</summary>
    public Match? Match { get; set; }
    public MeshRenderer? MeshHolder { get; set; }
    public abstract float Area { get; }

    public State CurrentState
    {
        get;
        private set
        {
            field = value;
            animator?.Play(value.ToString());
            OnStateChange(value);
        }
    } = State.Hide;

    /// <summary>For its animator, when it has faded: until then it cannot be played again.</summary>
    public void Stop() => Owner.SetActive(false);

    public bool IsPlayerInZone(Player player) => Covers(player.Position);

    /// <summary>Whether a point of the world lies over or under it.</summary>
    public bool Covers(Vector3 point) => IsPointInZone(Owner.InverseTransformPoint(point).WorldToRinkVector());

    public void TriggerDamage()
    {
        if (Match is null) return;
        audioSource?.Play();
        ShowEmitters(true);
        Match.OnDamageZoneTrigger.Raise();
        foreach (var player in Match.HomeTeam.AllActivePlayers)
            if (player.Owner.ActiveInHierarchy && IsPlayerInZone(player)) TriggerDamage(player);
    }

    public void TriggerDamage(Player player)
    {
        player.energy.ProcessDamageZoneDamage(this);
        player.stateManager.StartBodyChecked(checkingPlayer: null, keepPuck: true, intensity: 0);
        var motion = player.Motion;
        motion.CurrentVelocityVector = SpeedKept * motion.CurrentVelocityVector - PushBack * player.team.teamAI.TeamHeading;
    }

    protected override void Created()
    {
        animator = Owner.Below<Animator>();
        audioSource = Owner.Below<AudioSource>();
    }

    protected override void WhenEnabled()
    {
        Rebuild();
        Run(RunPhases());
    }

    protected override void Rehearse() => Rebuild();

    IEnumerator<Wait> RunPhases()
    {
        CurrentState = State.Reveal;
        yield return Wait.Seconds(RevealTime);
        CurrentState = State.Warning;
        yield return Wait.Seconds(WarningTime);
        CurrentState = State.Activate;
        yield return Wait.Seconds(ActivationTime);
        CurrentState = State.Hide;
    }

    void OnStateChange(State state)
    {
        if (state == State.Activate) TriggerDamage();
        else if (state == State.Reveal) ShowEmitters(false);
    }

    void ShowEmitters(bool shown)
    {
        foreach (var system in ParticleSystems) system.Owner.SetActive(shown);
    }
}

namespace ZazovaZido;

/// <summary>One of the two goals: it reports a puck that enters it, and owns its lights and effects.</summary>
public sealed class Goal : Component
{
    public GoalLight? redLight, greenLight;
    public LookAt? playerSpotlight;
    public QualityFieldGameObject? goalScoredParticlesTemplate;
    public SceneObject[] otherObjects = [];
    public readonly Event<Puck, Goal> onPuckEnteredGoal = new();

    List<GoalTrigger> triggers = [];
    List<ParticleSystem> goalScoredParticles = [];

    public GoalPuckCollider GoalPuckCollider { get; private set; } = null!;

    protected override void Created()
    {
        triggers = Owner.AllBelow<GoalTrigger>(includeInactive: true);
        GoalPuckCollider = Owner.Below<GoalPuckCollider>(includeInactive: true)!;
        if (goalScoredParticlesTemplate?.GetValue() is not { } template) return;

        var effect = World.Spawn(template.Build().At(0, 0, -0.75f), Owner);
        goalScoredParticles = effect.AllBelow<ParticleSystem>();
        effect.SetActive(true);
    }

    public void TurnOnRedLight(bool on) => redLight?.TurnOnLight(on);
    public void TurnOnGreenLight(bool on) => greenLight?.TurnOnLight(on);

    /// <summary>The red light and the scorer's spotlight.</summary>
    public void PutOutGoalLights()
    {
        TurnOnRedLight(false);
        TurnOnSpotlights(playerOn: false, null);
    }

    public void TurnOnSpotlights(bool playerOn, SceneObject? playerTarget)
    {
        if (playerSpotlight is null) return;
        playerSpotlight.Target = playerTarget;
        playerSpotlight.Owner.SetActive(playerOn);
    }

    public void PlayGoalScoredParticles()
    {
        foreach (var particles in goalScoredParticles) particles.Play();
    }

    public void OnStartTimer() => ActivateTriggers(true);
    public void OnStopTimer() => ActivateTriggers(false);

    public void OnPeriodStart(Rulebook.PeriodType type, int number)
    {
        if (type == Rulebook.PeriodType.Shootout) ActivateTriggers(true);
    }

    public void Hide() => SetShown(false);
    public void Show() => SetShown(true);

    void SetShown(bool shown)
    {
        Owner.SetActive(shown);
        foreach (var other in otherObjects) other.SetActive(shown);
    }

    void ActivateTriggers(bool active)
    {
        foreach (var trigger in triggers) trigger.Owner.SetActive(active);
    }
}

/// <summary>The volume inside a net that tells its goal of a puck.</summary>
public sealed class GoalTrigger : Component
{
    Goal goal = null!;

    protected override void Created() => goal = Owner.Above<Goal>()!;

    protected override void TriggerEntered(Collider other)
    {
        if (other.Owner.Tag is Puck.Tag or Puck.ExtraPuckTag && other.Owner.Above<Puck>() is { } puck)
            goal.onPuckEnteredGoal.Raise(puck, goal);
    }
}

/// <summary>A lamp behind a goal, as objects that are swapped.</summary>
public sealed class GoalLight
{
    public SceneObject? offLight, onLight, lightGlow;

    public bool IsOn { get; private set; }

    public void TurnOnLight(bool on)
    {
        IsOn = on;
        offLight?.SetActive(!on);
        onLight?.SetActive(on);
        lightGlow?.SetActive(on);
    }
}

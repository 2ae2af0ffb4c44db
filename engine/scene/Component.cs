namespace Blueline.Engine;

/// <summary>
/// One behaviour of a scene object. Its life: constructed, created and enabled (inside the call that activates it),
/// started (before its first step), stepped, disabled, destroyed.
/// </summary>
public abstract partial class Component : IPart
{
    bool enabled = true;
    bool created;

    public SceneObject Owner { get; internal set; } = null!;

    /// <summary>A disabled component gets no steps; its routines go on and contacts still reach it.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            if (Owner is not null) Refresh();
        }
    }

    public bool ActiveAndEnabled { get; private set; }
    public bool IsDestroyed { get; private set; }

    protected internal virtual StepOrder Order => StepOrder.Others;
    protected internal virtual LateOrder LateOrder => LateOrder.Followers;

    internal long Serial { get; private set; }
    internal int TimesDisabled { get; private set; }
    internal bool HasStarted { get; set; }

    protected internal virtual void Created() { }
    protected internal virtual void WhenEnabled() { }
    protected internal virtual void Started() { }
    protected internal virtual void PhysicsStep() { }
    protected internal virtual void Step() { }

    /// <summary>The first may come before the first step: what is switched on late in a frame is still drawn in it.</summary>
    protected internal virtual void LateStep() { }

    protected internal virtual void WhenDisabled() { }
    protected internal virtual void Destroyed() { }

    /// <summary>Its object has gained or lost a child while this component was running.</summary>
    protected internal virtual void ChildrenChanged() { }

    protected internal virtual void ContactBegan(in Contact contact) { }
    protected internal virtual void ContactStayed(in Contact contact) { }
    protected internal virtual void TriggerEntered(Collider other) { }
    protected internal virtual void TriggerLeft(Collider other) { }

    /// <summary>Starts a routine and runs it to its first wait. It ends when this object is deactivated or destroyed.</summary>
    public Routine Run(IEnumerator<Wait> steps) => World.Current.Routines.Start(this, steps);

    public void StopRoutines() => World.Current.Routines.StopAll(this);

    /// <summary>Calls after a delay (0 = at once), then at every interval of game time, until cancelled or destroyed.</summary>
    public RepeatingCall Repeat(Action call, float delay, float interval) =>
        World.Current.Repeating.Add(this, call, delay, interval);

    public RepeatingCall CallAfter(float delay, Action call) => Repeat(call, delay, float.PositiveInfinity);

    /// <summary>Takes this component off its object, at once.</summary>
    public void Remove()
    {
        Destroy();
        Owner.Forget(this);
    }

    public override string ToString() => $"{GetType().Name} of {Owner?.Path}";

    /// <summary>The object was switched on or off; this comes before any callback, and to disabled components too.</summary>
    internal virtual void ActivityChanged(bool active) { }

    /// <summary>Brings the component in line with its own flag and its object's.</summary>
    internal void Refresh()
    {
        if (IsDestroyed) return;
        if (!created && Owner.ActiveInHierarchy)
        {
            created = true;
            Serial = World.Current.NextSerial();
            Call(static c => c.Created());
        }
        if (!IsDestroyed) SetRunning(enabled && Owner.ActiveInHierarchy);
    }

    internal void Destroy()
    {
        if (IsDestroyed) return;
        SetRunning(false);
        IsDestroyed = true;
        StopRoutines();
        StopListening();
        if (created) Call(static c => c.Destroyed());
    }

    /// <summary>A fault in one component is logged and the frame goes on.</summary>
    internal void Call(Action<Component> callback)
    {
        try { callback(this); }
        catch (Exception fault) when (Log.Survives(fault, this)) { }
    }

    /// <summary>Makes now what its first use would make. It may come before the component is created.</summary>
    protected internal virtual void Rehearse() { }

    void SetRunning(bool running)
    {
        if (running == ActiveAndEnabled) return;
        ActiveAndEnabled = running;
        if (!running) TimesDisabled++;
        World.Current.Components.Track(this, running);
        Call(running ? static c => c.WhenEnabled() : static c => c.WhenDisabled());
    }
}

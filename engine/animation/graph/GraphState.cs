namespace Blueline.Engine;

/// <summary>One state. Its length and events are the graph's, never the clip file's: clips are stretched to fit.</summary>
public sealed class GraphState : GraphNode
{
    readonly List<string> clearedNames = [];
    float seconds = 1, speed = 1;
    string? speedName, offsetName;
    Parameters.Parameter? speedParameter, offsetParameter;

    internal readonly List<ClipEvent> Events = [];
    internal StateBehaviour[] AllBehaviours = [];
    internal Transition[] WaysOut = [];
    internal GraphMachine[] Machines = [];
    internal Parameters.Parameter[] Cleared = [];

    internal GraphState(string name, GraphMachine parent, IEnumerable<StateBehaviour> behaviours)
        : base(name, parent, behaviours) { }

    internal int TagHash { get; private set; }
    internal ClipTree? Clips { get; private set; }
    internal Tween[] Tweens { get; private set; } = [];
    internal float TweenSeconds { get; private set; }
    internal bool IsLoop { get; private set; }
    internal float FirstPhase { get; private set; }
    internal float LastPhase { get; private set; } = 1;
    internal float EaseSeconds { get; private set; }
    internal float RootYaw { get; private set; }
    internal float LoopOffset => (float)(offsetParameter?.Value ?? 0);
    internal float PresentSpeed => speed * (float)(speedParameter?.Value ?? 1);

    /// <summary>The length, 1 s unless given; a clip with seconds of its own overrules it by its weight.</summary>
    public GraphState Lasts(float length) { seconds = length; return this; }

    public GraphState Plays(ClipTree clips) { Clips = clips; return this; }

    /// <summary>An interface clip. The state lasts as long as the longest of its tweens.</summary>
    public GraphState Animates(params Tween[] clip)
    {
        if (clip is []) throw new ContentException($"The state \"{Path}\" animates nothing.");
        if (clip.CountBy(tween => (tween.Channel.Target, tween.Channel.Name)).Any(count => count.Value > 1))
            throw new ContentException($"The state \"{Path}\" has two tweens for one property: chain their steps.");
        Tweens = clip;
        TweenSeconds = clip.Max(tween => tween.Seconds);
        return Lasts(TweenSeconds);
    }

    /// <summary>
    /// Plays only this stretch of its clips, in shares of their length: one clip can run through several states.
    /// </summary>
    public GraphState Showing(float from, float to)
    {
        FirstPhase = from;
        LastPhase = to;
        return this;
    }

    /// <summary>A parameter may shift the picture by a share of the loop, so that characters who start together differ.</summary>
    public GraphState Loops(string? offsetBy = null)
    {
        IsLoop = true;
        offsetName = offsetBy;
        return this;
    }

    public GraphState Tagged(string tag) { TagHash = Animator.Hash(tag); return this; }

    /// <summary>At speed 0 the state stands still, and its behaviours are still updated.</summary>
    public GraphState AtSpeed(float factor, string? timesParameter = null)
    {
        speed = factor;
        speedName = timesParameter;
        return this;
    }

    /// <summary>
    /// Only the picture blends into this state, from whatever pose was shown; for behaviours the change is instant.
    /// </summary>
    public GraphState EasesIn(float easeSeconds) { EaseSeconds = easeSeconds; return this; }

    /// <summary>Root motion that needs no clip: turns the object by so many degrees over the state's length.</summary>
    public GraphState Turns(float degrees) { RootYaw = degrees; return this; }

    /// <summary>
    /// Resets a trigger on entry, before any behaviour is told, so that a leftover can't end the state at once.
    /// </summary>
    public GraphState Clears(string trigger) { clearedNames.Add(trigger); return this; }

    /// <summary>
    /// A clip event: at a share of the length, calls the method of that name of a component on the machine's object, with
    /// no argument or with an int, float or text. With <paramref name="inClip"/>, only while that clip has weight.
    /// </summary>
    public GraphState Calls(float normalizedTime, string method, object? argument = null, string? inClip = null)
    {
        Events.Add(new ClipEvent(normalizedTime, method, argument, inClip));
        return this;
    }

    /// <summary>A clip event so many seconds into the state, whose length must have been given before.</summary>
    public GraphState Raises(float atSeconds, Action call)
    {
        if (atSeconds > seconds + Condition.Tolerance)
            throw new ContentException($"The state \"{Path}\" ends after {seconds} s, before its event at {atSeconds} s.");
        Events.Add(new ClipEvent(seconds > 0 ? MathF.Min(atSeconds / seconds, 1) : 1, call));
        return this;
    }

    internal float MeasureLength() => Clips?.Length(seconds) ?? seconds;
    internal override GraphState ChooseState(in Playback playing) => this;

    internal override void Link(Parameters parameters)
    {
        base.Link(parameters);
        for (var machine = Parent; machine is not null; machine = machine.Parent) Machines = [machine, .. Machines];
        AllBehaviours = [.. Machines.SelectMany(machine => machine.Behaviours), .. Behaviours];
        WaysOut = [.. Machines.SelectMany(machine => machine.Outgoing), .. Outgoing];
        Cleared = [.. clearedNames.Select(name => parameters.Require(name, this))];
        if (speedName is not null) speedParameter = parameters.Require(speedName, this);
        if (offsetName is not null) offsetParameter = parameters.Require(offsetName, this);
        Clips?.Link(parameters, this);
    }
}

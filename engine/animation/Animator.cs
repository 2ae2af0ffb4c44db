using System.Collections.Concurrent;

namespace Blueline.Engine;

/// <summary>
/// Runs a state graph on its object: takes transitions, tells the states' behaviours, and poses the bones or boxes below it.
/// </summary>
public sealed partial class Animator : Component
{
    public float Speed = 1;
    public AnimatorUpdateMode UpdateMode;

    /// <summary>Whether what the clips do to the graph's root bone moves the object instead.</summary>
    public bool ApplyRootMotion;

    /// <summary>Raised after each pose: the moment to set the goals of <see cref="Ik"/>.</summary>
    public readonly Event OnIKPass = new();

    /// <summary>What has been hashed by any world, so that an error can say it.</summary>
    static readonly ConcurrentDictionary<int, string> Names = [];

    readonly List<ClipEvent> dueEvents = [];
    LayerPlayer[] layers = [];
    StateBehaviour[] behaviours = [];
    Poser? poser;

    /// <summary>Only a machine of the interface has one, in place of the poser.</summary>
    TweenMixer? tweens;
    bool evaluating, mustRestart;

    /// <summary>This machine's own graph; its behaviours and parameter values are shared with no other.</summary>
    public required StateGraph Graph
    {
        get;
        init
        {
            field = value;
            value.Link();
            behaviours = [.. value.Behaviours];
            layers = [.. value.Layers.Select((layer, index) => new LayerPlayer(this, layer, index, dueEvents))];
            if (value.Role == MachineRole.Interface) tweens = new(value, layers);
        }
    }

    public InverseKinematics Ik { get; } = new();

    /// <summary>The first layer's state has played its whole length, and no other has been asked for.</summary>
    public bool IsFinished => !layers[0].IsAboutToJump && CurrentState().NormalizedTime >= 1 - Condition.Tolerance;

    /// <summary>The seconds of the first state that has a clip; 0 without one.</summary>
    public float FirstClipLength =>
        Graph.States.FirstOrDefault(state => state.Tweens is not [] || state.Clips is not null)?.MeasureLength() ?? 0;

    /// <summary>The one hash of parameter names, state names and tags; the empty text gives 0.</summary>
    public static int Hash(string name)
    {
        uint hash = name.Length == 0 ? 0 : 2166136261;
        foreach (char letter in name) hash = (hash ^ letter) * 16777619;
        Names.TryAdd((int)hash, name);
        return (int)hash;
    }

    /// <summary>During a blend this is the state that is being left.</summary>
    public StateInfo CurrentState(int layer = 0) => layers[layer].Current.Info;

    /// <summary>The current state's path in the graph, such as "Pass/Strike": for logs and tests.</summary>
    public string CurrentPath(int layer = 0) => layers[layer].Current.State.Path;

    public float GetLayerWeight(int layer) => layers[layer].Weight;
    public void SetLayerWeight(int layer, float weight) => layers[layer].Weight = Maths.Clamp01(weight);

    public T[] Behaviours<T>() where T : class => [.. behaviours.OfType<T>()];

    public T? Behaviour<T>() where T : class
    {
        foreach (var behaviour in behaviours)
            if (behaviour is T found) return found;
        return null;
    }

    /// <summary>Jumps to a state in the next evaluation; layer -1 is the first layer that has it.</summary>
    public void Play(string state, int layer = -1, float normalizedTime = 0) => Play(Hash(state), layer, normalizedTime);

    public void Play(int stateHash, int layer = -1, float normalizedTime = 0)
    {
        // So that a state may be asked for just before the animator is switched on.
        if (mustRestart && Owner.ActiveInHierarchy) Restart();
        for (int i = 0; i < layers.Length; i++)
            if ((layer < 0 || layer == i) && layers[i].Play(stateHash, normalizedTime)) return;
        ReportMissing("state", stateHash);
    }

    /// <summary>Goes back to the start of the default states, with the parameters as they were declared.</summary>
    public void Restart()
    {
        mustRestart = false;
        Graph.Parameters.Reset();
        foreach (var layer in layers) layer.Restart();
        poser?.Ease(0);
        tweens?.Forget();
        if (ActiveAndEnabled) tweens?.Pose();
    }

    /// <summary>Steps the machine now; by zero seconds, triggers that were just set act at once.</summary>
    public void Evaluate(float seconds)
    {
        if (evaluating || !ActiveAndEnabled) return;
        evaluating = true;
        try
        {
            if (tweens is null) EvaluateBones(seconds * Speed);
            else EvaluateBoxes(seconds * Speed, tweens);
        }
        catch (Exception fault) when (Log.Survives(fault, this)) { }
        finally { evaluating = false; }
    }

    /// <summary>Looks for the bones again, after the character below this object has been exchanged.</summary>
    public void Rebind() => poser = null;

    /// <summary>The bones that its clips move.</summary>
    public SceneObject[] PosedBones()
    {
        poser ??= new Poser(this, layers);
        return [.. poser.Bones];
    }

    /// <summary>Ends the fade from the pose before, for a character who has just been put somewhere else.</summary>
    public void CutToPose() => EasePose(0);

    internal override void ActivityChanged(bool active)
    {
        if (active && mustRestart) Restart();
        mustRestart = !active;
    }

    // Boxes are posed at once, or they would be seen in their places for a frame before they enter.
    protected internal override void WhenEnabled()
    {
        if (mustRestart) Restart();
        tweens?.Pose();
    }

    protected internal override void WhenDisabled() => mustRestart |= tweens is not null;

    protected internal override void Rehearse()
    {
        if (tweens is null) poser ??= new Poser(this, layers);
    }

    internal void EasePose(float seconds) => poser?.Ease(seconds);

    void Advance(float seconds)
    {
        dueEvents.Clear();
        foreach (var layer in layers) layer.Advance(seconds, layers[0]);
    }

    // All layers choose before any is told: what a behaviour sets counts from the next evaluation.
    void ChangeStates()
    {
        foreach (var layer in layers) layer.Choose();
        foreach (var layer in layers) layer.Notify();
    }

    // Flows wait for these events, so they come before the change of state, which may hide the object.
    void EvaluateBoxes(float seconds, TweenMixer mixer)
    {
        Advance(seconds);
        mixer.Pose();
        foreach (var due in dueEvents) due.Fire(Owner);
        if (ActiveAndEnabled) ChangeStates();
        if (ActiveAndEnabled) mixer.Pose();
    }

    void EvaluateBones(float seconds)
    {
        Advance(seconds);
        ChangeStates();
        if (!ActiveAndEnabled) return;

        poser ??= new Poser(this, layers);
        bool posed = poser.Pose(seconds);
        foreach (var due in dueEvents) due.Fire(Owner);
        if (ApplyRootMotion) poser.MoveRoot();
        foreach (var layer in layers) layer.NotifyMove();

        Ik.Clear();
        OnIKPass.Raise();
        if (posed) Ik.Solve();
    }
}

/// <summary>
/// The clock that drives a state machine: game time, the physics steps, or real time (which goes on in a pause).
/// </summary>
public enum AnimatorUpdateMode { Normal, Physics, Unscaled }

namespace Blueline.Engine;

/// <summary>
/// Plays one layer of a graph: keeps its time, takes at most one transition an evaluation, and tells the behaviours.
/// </summary>
sealed class LayerPlayer
{
    enum Notice { Enter, Update, Move, Exit }

    readonly Animator animator;
    readonly List<ClipEvent> dueEvents;
    readonly int index;
    (GraphNode? Target, float Time) requested;
    (GraphNode Target, GraphState State, float Time, float Blend, bool Jump)? chosen;
    float blendSeconds, blendElapsed;
    bool entered;

    public readonly GraphLayer Layer;
    public float Weight;
    public Playback Current;

    /// <summary>The state that is being blended in; it counts only while <see cref="Blending"/>.</summary>
    public Playback Next;

    public LayerPlayer(Animator animator, GraphLayer layer, int index, List<ClipEvent> dueEvents)
    {
        this.animator = animator;
        Layer = layer;
        this.index = index;
        this.dueEvents = dueEvents;
        Restart();
    }

    public bool Blending => blendSeconds > 0;
    public bool IsAboutToJump => requested.Target is not null;
    public float NextWeight => Blending ? Maths.Clamp01(blendElapsed / blendSeconds) : 0;

    ref Playback Newest => ref Blending ? ref Next : ref Current;

    public void Restart()
    {
        Weight = Layer.StartWeight;
        entered = false;
        blendSeconds = 0;
        requested = default;
        chosen = null;
        Current = Begin(Layer.ChooseState(default), 0);
    }

    public bool Play(int nameHash, float time)
    {
        if (Layer.Find(nameHash) is not { } target) return false;
        requested = (target, time);
        return true;
    }

    public void Advance(float seconds, LayerPlayer baseLayer)
    {
        if (!entered) return;
        Advance(ref Current, seconds, 1 - NextWeight);
        if (Layer.KeepsStepWithBase) Current.Time = baseLayer.Current.Time;
        if (!Blending) return;
        blendElapsed += seconds;
        Advance(ref Next, seconds, NextWeight);
    }

    public void Choose()
    {
        if (requested.Target is { } wanted)
        {
            chosen = (wanted, wanted.ChooseState(Newest), requested.Time, 0, true);
            requested = default;
        }
        else if (FirstOpenTransition() is { } transition)
        {
            var state = transition.Target.ChooseState(Newest);
            transition.UseTriggers();
            chosen = (transition.Target, state, 0, transition.BlendSeconds, false);
        }
    }

    public void Notify()
    {
        bool first = !entered;
        if (first)
        {
            entered = true;
            Enter(Current, null, Layer);
        }
        if (Blending && (chosen is not null || blendElapsed >= blendSeconds - Condition.Tolerance)) FinishBlend();
        if (chosen is { } change)
        {
            chosen = null;
            Change(change.Target, change.State, change.Time, change.Blend, change.Jump);
        }
        else if (!first) TellPlaying(Notice.Update);
    }

    public void NotifyMove()
    {
        if (animator.Graph.Role != MachineRole.Behaviour) TellPlaying(Notice.Move);
    }

    static Playback Begin(GraphState state, float time)
    {
        state.Clips?.Follow(float.PositiveInfinity);
        return new Playback(state, time);
    }

    void Advance(ref Playback playback, float seconds, float weight)
    {
        playback.Advance(seconds);
        var state = playback.State;
        if (weight > 0 && Weight > 0)
            foreach (var clipEvent in state.Events)
                for (int passes = clipEvent.Passes(playback); passes > 0; passes--) dueEvents.Add(clipEvent);

        // Turned before anybody is told, so that a behaviour which sees the state end finds the turn complete.
        if (state.RootYaw == 0) return;
        float yaw = Maths.SmoothStep(0, state.RootYaw, playback.Time) - Maths.SmoothStep(0, state.RootYaw, playback.TimeBefore);
        animator.Owner.LocalRotation = Quaternion.Normalize(animator.Owner.LocalRotation * Rotations.Yaw(yaw));
    }

    Transition? FirstOpenTransition()
    {
        ref var playing = ref Newest;
        foreach (var transition in Layer.FromAnyState)
            if (transition.IsOpen(playing) && (transition.Again || !playing.State.IsWithin(transition.Target))) return transition;
        foreach (var transition in playing.State.WaysOut)
            if (transition.IsOpen(playing)) return transition;
        return null;
    }

    void FinishBlend()
    {
        if (NextWeight < 1) animator.EasePose(blendSeconds - blendElapsed);
        var old = Current;
        Current = Next;
        blendSeconds = 0;
        Tell(Notice.Exit, old);
    }

    void Change(GraphNode target, GraphState state, float time, float blend, bool jump)
    {
        var old = Current;
        if (blend > 0)
        {
            Next = Begin(state, time);
            blendSeconds = blend;
            blendElapsed = 0;
            Tell(Notice.Update, old);
        }
        else
        {
            Tell(Notice.Exit, old);
            Current = Begin(state, time);
            if (jump || state.EaseSeconds > 0) animator.EasePose(jump ? 0 : state.EaseSeconds);
        }
        Enter(Newest, old.State, target);
    }

    void Enter(Playback playback, GraphState? from, GraphNode target)
    {
        foreach (var trigger in playback.State.Cleared) trigger.Value = 0;
        foreach (var machine in playback.State.Machines)
        {
            if (from is not null && from.IsWithin(machine) && !machine.IsWithin(target)) continue;
            foreach (var behaviour in machine.Behaviours)
                if (animator.ActiveAndEnabled) behaviour.OnStateMachineEnter(animator);
        }
        Tell(Notice.Enter, playback);
    }

    void TellPlaying(Notice notice)
    {
        Tell(notice, Current);
        if (Blending) Tell(notice, Next);
    }

    void Tell(Notice notice, in Playback playback)
    {
        var info = playback.Info;
        foreach (var behaviour in playback.State.AllBehaviours)
        {
            if (!animator.ActiveAndEnabled || !entered) return;
            switch (notice)
            {
                case Notice.Enter: behaviour.OnStateEnter(animator, info, index); break;
                case Notice.Update: behaviour.OnStateUpdate(animator, info, index); break;
                case Notice.Move: behaviour.OnStateMove(animator, info, index); break;
                case Notice.Exit: behaviour.OnStateExit(animator, info, index); break;
            }
        }
    }
}

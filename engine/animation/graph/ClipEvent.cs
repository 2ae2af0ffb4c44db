namespace Blueline.Engine;

/// <summary>A call that is made when playback passes a moment of a state.</summary>
sealed class ClipEvent(float time, string method, object? argument, string? inClip)
{
    Action? call;

    public ClipEvent(float time, Action call) : this(time, call.Method.Name, argument: null, inClip: null) => this.call = call;

    /// <summary>How often the last advance went past this event; an event at 0 is passed by the first advance.</summary>
    public int Passes(in Playback playback)
    {
        if (inClip is not null && playback.State.Clips?.WeightOf(inClip) is not > 0) return 0;
        return PassedBy(playback.Time, playback.State.IsLoop) - PassedBy(playback.TimeBefore, playback.State.IsLoop);
    }

    public void Fire(SceneObject receiver)
    {
        if (!receiver.ActiveInHierarchy) return;
        call ??= Bind(receiver);
        call();
    }

    int PassedBy(float now, bool loop)
    {
        int count = now <= 0 ? 0 : (int)MathF.Floor(now - time + Condition.Tolerance) + 1;
        return loop ? count : Math.Min(count, 1);
    }

    Action Bind(SceneObject receiver)
    {
        foreach (var component in receiver.Components)
        {
            if (component.GetType().GetMethod(method, argument is null ? [] : [argument.GetType()]) is not { } found) continue;
            return argument switch
            {
                int number => With(found.CreateDelegate<Action<int>>(component), number),
                float number => With(found.CreateDelegate<Action<float>>(component), number),
                string text => With(found.CreateDelegate<Action<string>>(component), text),
                _ => found.CreateDelegate<Action>(component),
            };
        }
        Log.Warning($"No component of {receiver.Path} has the method {method} that a clip event calls.");
        return static () => { };
    }

    static Action With<T>(Action<T> action, T value) => () => action(value);
}

namespace Blueline.Engine;

/// <summary>A call that comes again and again in game time; stopping its owner's routines doesn't end it.</summary>
public sealed class RepeatingCall
{
    readonly Component caller;
    readonly Action call;
    readonly float interval;
    float due;
    int? timesDisabledAtStart;

    internal RepeatingCall(Component caller, Action call, float delay, float interval)
    {
        this.caller = caller;
        this.call = call;
        this.interval = interval;
        due = Time.Now + delay;
    }

    internal bool IsOver => float.IsPositiveInfinity(due) || caller.IsDestroyed || caller.TimesDisabled > timesDisabledAtStart;

    public void Cancel() => due = float.PositiveInfinity;

    /// <summary>Ends it for good when its caller is next hidden or disabled.</summary>
    public RepeatingCall UntilHidden()
    {
        timesDisabledAtStart = caller.TimesDisabled;
        if (!caller.ActiveAndEnabled) Cancel();
        return this;
    }

    internal void CallIfDue()
    {
        if (IsOver || Time.Now < due) return;
        due += interval;
        try { call(); }
        catch (Exception fault) when (Log.Survives(fault, caller)) { }
    }
}

/// <summary>All repeating and delayed calls of a world.</summary>
sealed class RepeatingCalls
{
    readonly List<RepeatingCall> calls = [];

    public RepeatingCall Add(Component caller, Action action, float delay, float interval)
    {
        var call = new RepeatingCall(caller, action, delay, interval);
        calls.Add(call);
        call.CallIfDue();
        return call;
    }

    public void CallDue()
    {
        if (Time.Delta == 0) return;
        for (int i = 0, count = calls.Count; i < count; i++) calls[i].CallIfDue();
        calls.RemoveAll(static call => call.IsOver);
    }
}

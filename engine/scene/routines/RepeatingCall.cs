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

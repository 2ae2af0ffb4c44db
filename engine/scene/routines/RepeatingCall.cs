namespace Blueline.Engine;

/// <summary>A call that comes again and again in game time; stopping its owner's routines doesn't end it.</summary>
public sealed class RepeatingCall
{
    readonly Component caller;
    readonly Action call;
    readonly float interval;
    float due;

    internal RepeatingCall(Component caller, Action call, float delay, float interval)
    {
        this.caller = caller;
        this.call = call;
        this.interval = interval;
        due = Time.Now + delay;
    }

    internal bool IsOver => float.IsPositiveInfinity(due) || caller.IsDestroyed;

    public void Cancel() => due = float.PositiveInfinity;

    internal void CallIfDue()
    {
        if (IsOver || Time.Now < due) return;
        due += interval;
        try { call(); }
        catch (Exception fault) when (Log.Survives(fault, caller)) { }
    }
}

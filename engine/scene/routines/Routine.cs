/*
 * Runs one routine as a stack of iterators, of which the top one is stepped until it yields
 * something to wait for. Routines calls ResumeIfDue at set moments of the frame; IsDue holds the
 * moment against the stored wait, and Advance steps on and stores the next one. An empty stack is
 * what marks the routine as over.
 */
namespace Blueline.Engine;

/// <summary>A running routine: the handle by which it is stopped or waited for.</summary>
public sealed class Routine : IWaitable
{
    readonly Stack<IEnumerator<Wait>> nesting = [];
    Wait wait;
    int waitingSinceFrame;
    float due;

    internal Routine(Component owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        nesting.Push(steps);
    }

    public bool IsRunning => nesting.Count > 0;
    public bool KeepWaiting => IsRunning;
    internal Component Owner { get; }

    /// <summary>Ends the routine together with what is nested in it, or with the one of its owner that it waits for.</summary>
    public void Stop()
    {
        if (!IsRunning) return;
        // Cleared before the awaited routine is stopped, so that two routines waiting for each
        // other don't stop each other without end.
        nesting.Clear();
        if (wait.Subject is Routine awaited && awaited.Owner == Owner) awaited.Stop();
    }

    internal void ResumeIfDue(Wait.Reason moment)
    {
        try
        {
            if (IsRunning && IsDue(moment)) Advance();
        }
        catch (Exception fault) when (Log.Survives(fault, Owner)) { Stop(); }
    }

    bool IsDue(Wait.Reason moment)
    {
        if (moment == Wait.Reason.Nested) return true;
        if (moment != Wait.Reason.Frame) return wait.Kind == moment;
        // A wait begun earlier in this frame, as in a physics step, stays until the next, even
        // Seconds(0).
        if (waitingSinceFrame == Time.Frame) return false;
        return wait.Kind switch
        {
            Wait.Reason.Frame => true,
            Wait.Reason.GameTime => Time.Now >= due,
            Wait.Reason.RealTime => Time.RealNow >= due,
            Wait.Reason.Condition => wait.Subject is IWaitable other ? !other.KeepWaiting : ((Func<bool>)wait.Subject!)(),
            _ => false,
        };
    }

    void Advance()
    {
        while (nesting.TryPeek(out var steps))
        {
            bool more = steps.MoveNext();
            // The step may have stopped this very routine; the stack is then empty, and Pop would
            // throw.
            if (!IsRunning) return;
            if (!more) nesting.Pop();
            else if (steps.Current.Kind == Wait.Reason.Nested) nesting.Push((IEnumerator<Wait>)steps.Current.Subject!);
            else if (steps.Current.Subject is not Routine { IsRunning: false })
            {
                wait = steps.Current;
                waitingSinceFrame = Time.Frame;
                due = wait.Duration + (wait.Kind == Wait.Reason.RealTime ? Time.RealNow : Time.Now);
                return;
            }
        }
    }
}

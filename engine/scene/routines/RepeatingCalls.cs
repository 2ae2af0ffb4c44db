/*
 * Tries a call once when it is added, so no delay means at once, and then in CallDue while game
 * time moves.
 */
namespace Blueline.Engine;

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
        // The count is taken first, because a call may add another, which Add has already tried.
        for (int i = 0, count = calls.Count; i < count; i++) calls[i].CallIfDue();
        calls.RemoveAll(static call => call.IsOver);
    }
}

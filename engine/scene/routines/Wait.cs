namespace Blueline.Engine;

/// <summary>What a routine waits for. A frame, a time or a condition is answered in the next frame at the earliest.</summary>
public readonly struct Wait
{
    internal enum Reason { Frame, GameTime, RealTime, Condition, EndOfFrame, PhysicsStep, Nested }

    internal readonly Reason Kind;
    internal readonly float Duration;
    internal readonly object? Subject;

    Wait(Reason kind, float duration = 0, object? subject = null)
    {
        Kind = kind;
        Duration = duration;
        Subject = subject;
    }

    public static Wait NextFrame => default;
    public static Wait EndOfFrame => new(Reason.EndOfFrame);
    public static Wait PhysicsStep => new(Reason.PhysicsStep);
    public static Wait Seconds(float seconds) => new(Reason.GameTime, seconds);
    public static Wait RealSeconds(float seconds) => new(Reason.RealTime, seconds);
    public static Wait Until(Func<bool> condition) => new(Reason.Condition, subject: condition);

    /// <summary>Waits for an operation, another routine, or anything else that says when it is over.</summary>
    public static Wait For(IWaitable waitable) => new(Reason.Condition, subject: waitable);

    /// <summary>Runs other steps as a part of this routine, beginning at once.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(Reason.Nested, subject: steps);
}

/// <summary>Something that a waiting routine asks once a frame.</summary>
public interface IWaitable
{
    bool KeepWaiting { get; }
}

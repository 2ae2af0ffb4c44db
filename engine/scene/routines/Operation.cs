namespace Blueline.Engine;

/// <summary>Work of the engine that a routine can wait for.</summary>
public sealed class Operation : IWaitable
{
    public bool IsDone { get; internal set; }
    public float Progress => IsDone ? 1 : 0;
    public bool KeepWaiting => !IsDone;
}

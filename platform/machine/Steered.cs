namespace Blueline.Platform;

/// <summary>What the steering can make fail or take longer.</summary>
public enum Steered
{
    /// <summary>A server call or a file transfer.</summary>
    Call,
    Purchase,

    /// <summary>Storing or deleting a record or a file.</summary>
    Write,
}

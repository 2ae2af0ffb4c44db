using Nimbar.Types;

namespace Nimbar.Cloud;

/// <summary>A call or transfer that is made once: created, connected, waited for, read, and disposed.</summary>
public abstract class CloudRequest(nint pointer, bool releaseOnFinalize) : NBObject(pointer, releaseOnFinalize), IDisposable
{
    /// <summary>What a routine waits on until the request is done.</summary>
    public sealed class ConnectionOperation(CloudRequest? connection) : IWaitable
    {
        public CloudRequest? Connection => connection;
        public bool KeepWaiting => connection is { IsDone: false };
    }

    public abstract bool IsDone { get; }
    public abstract bool IsHTTPError { get; }

    /// <exception cref="IOException">The request could not be started.</exception>
    public abstract ConnectionOperation Connect();

    /// <summary>None when the request could not be started; a routine can't catch around its waits.</summary>
    public ConnectionOperation? TryConnect()
    {
        try { return Connect(); }
        catch (IOException) { return null; }
    }

    public void Dispose()
    {
        Release();
        Ptr = 0;
    }

    protected ConnectionOperation Connected(bool started, string service) =>
        started ? new(this) : throw new IOException($"{service}: Failed to connect.");
}

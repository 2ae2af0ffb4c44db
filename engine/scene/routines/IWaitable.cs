namespace Blueline.Engine;

/// <summary>Something that a waiting routine asks once a frame.</summary>
public interface IWaitable
{
    bool KeepWaiting { get; }
}

using static Nimbar.Native.Types.NBObject;

namespace Nimbar.Types;

/// <summary>A wrapper that either borrows its object or owns one reference, which it gives back when it is collected.</summary>
public class NBObject(nint ptr, bool releaseOnFinalize) : BaseObject(ptr)
{
    readonly PluginSession session = PluginSession.Current;

    ~NBObject()
    {
        if (ReleaseOnFinalize) Release();
    }

    public bool ReleaseOnFinalize { get; set; } = releaseOnFinalize;
    public bool IsValid => Ptr != 0;
    public int ClassType => nbObject_getClassType(Ptr);

    public void Retain()
    {
        if (IsValid) nbObject_retain(Ptr);
    }

    /// <summary>Does nothing once the library has been ended: its objects went with it.</summary>
    public void Release()
    {
        if (IsValid && session.IsSetUp && !session.IsDestroyed) nbObject_release(Ptr);
    }

    /// <summary>Keeps an owning wrapper from being collected, and its object released, during the reading.</summary>
    private protected T ReadWhileAlive<T>(Func<nint, T> read)
    {
        var value = read(Ptr);
        GC.KeepAlive(this);
        return value;
    }
}

/// <summary>Turns a wrapper of nothing into null.</summary>
public static class NBObjectExtensions
{
    public static T? SafeNull<T>(this T? wrapper, Action? nullAction = null) where T : NBObject
    {
        if (wrapper is { IsValid: true }) return wrapper;
        nullAction?.Invoke();
        return null;
    }
}

/// <summary>A dictionary that the library keeps.</summary>
public sealed class NBDictionary(nint ptr, bool releaseOnFinalize) : NBObject(ptr, releaseOnFinalize);

/// <summary>A list of objects that the library keeps.</summary>
public sealed class NBObjectArray(nint ptr, bool releaseOnFinalize) : NBObject(ptr, releaseOnFinalize);

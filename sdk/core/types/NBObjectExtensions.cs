namespace Nimbar.Types;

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

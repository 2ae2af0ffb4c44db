using System.Diagnostics.CodeAnalysis;

namespace Blueline.Engine;

/// <summary>The one test for "is it still there?": false for none and for what has been destroyed.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };
    public static bool Exists([NotNullWhen(true)] this Component? thing) => thing is { IsDestroyed: false };
}

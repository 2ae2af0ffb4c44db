namespace Blueline.Engine;

/// <summary>Finds who takes an event: all running handlers on the nearest object upwards that has one.</summary>
static class Handlers
{
    public static T? On<T>(SceneObject thing) where T : class
    {
        foreach (var component in thing.ComponentSpan)
            if (component.ActiveAndEnabled && component is T handler) return handler;
        return null;
    }

    public static SceneObject? Nearest<T>(SceneObject? thing) where T : class
    {
        while (thing is not null && On<T>(thing) is null) thing = thing.Parent;
        return thing;
    }

    /// <summary>A handler may change its object. A fault in it is logged, and the frame goes on.</summary>
    public static void Tell<T, TNews>(SceneObject? thing, TNews news, Action<T, TNews> call) where T : class
    {
        for (int i = 0; i < thing?.Components.Count; i++)
        {
            var component = thing.Components[i];
            if (!component.ActiveAndEnabled || component is not T handler) continue;
            try { call(handler, news); }
            catch (Exception fault) when (Log.Survives(fault, component)) { }
        }
    }
}

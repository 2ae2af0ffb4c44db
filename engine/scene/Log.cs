namespace Blueline.Engine;

/// <summary>Where the game says what it did and what went wrong.</summary>
public static class Log
{
    public enum Level { Info, Warning, Error }

    public readonly record struct Line(Level Level, string Text);

    /// <summary>Hears every line of the present world.</summary>
    public static Event<Line> OnWritten => World.Current.OnLogged;

    public static void Info(string text) => OnWritten.Raise(new(Level.Info, text));
    public static void Warning(string text) => OnWritten.Raise(new(Level.Warning, text));

    public static void Error(string text)
    {
        OnWritten.Raise(new(Level.Error, text));
        if (World.Current.Strict) throw new InvalidOperationException($"Error logged (seed {World.Current.Seed}): {text}");
    }

    /// <summary>
    /// For exception filters: logs the fault and lets the frame go on, except in a strict world.
    /// Broken content always ends the run: going on would leave a half-built scene and bury the cause under later faults.
    /// </summary>
    public static bool Survives(Exception fault, object where)
    {
        if (fault is ContentException) return false;
        OnWritten.Raise(new(Level.Error, $"In {where} (seed {World.Current.Seed}, frame {Time.Frame}): {fault}"));
        return !World.Current.Strict;
    }
}

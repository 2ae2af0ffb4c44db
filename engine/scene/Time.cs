namespace Blueline.Engine;

/// <summary>The clocks of the running world, in seconds.</summary>
public static class Time
{
    internal const float UsualFrame = 1 / 60f, LongestFrame = 0.1f;
    const int MostPhysicsSteps = 6;

    static double now, realNow, sinceStart;
    static float scaled, smoothScaled, smoothReal, owedToPhysics;

    /// <summary>Game seconds a real second; a change counts from the next frame.</summary>
    public static float Scale { get; set; } = 1;
    public static float PhysicsDelta { get; set; } = UsualFrame;
    public static float Delta => InPhysicsStep ? PhysicsDelta : scaled;
    public static float SmoothDelta => InPhysicsStep ? PhysicsDelta : smoothScaled;
    public static float UnscaledDelta { get; private set; }

    /// <summary>Game time: the sum of all scaled frame times.</summary>
    public static float Now => (float)now;
    public static float RealNow => (float)realNow;

    /// <summary>Real time as a clock on the wall shows it: a frame that took very long counts whole here, and only here.</summary>
    public static float SinceStart => (float)sinceStart;
    public static int Frame { get; private set; }
    public static int RenderedFrames { get; internal set; }
    public static bool InPhysicsStep { get; internal set; }

    /// <summary>Game time that has passed and that physics has not yet simulated.</summary>
    public static float OwedToPhysics => owedToPhysics;

    internal static void Reset()
    {
        now = 0;
        realNow = 0;
        sinceStart = 0;
        scaled = 0;
        smoothScaled = 0;
        owedToPhysics = 0;
        UnscaledDelta = 0;
        Frame = 0;
        RenderedFrames = 0;
        Scale = 1;
        PhysicsDelta = UsualFrame;
        smoothReal = UsualFrame;
        InPhysicsStep = false;
    }

    /// <summary>What the frame takes longer than the game is ready to play in one.</summary>
    internal static void PassUnplayed(float seconds) => sinceStart += seconds;

    internal static void BeginFrame(float measured)
    {
        sinceStart += MathF.Max(measured, 0);
        float real = Maths.Clamp(measured, 0, LongestFrame);
        smoothReal += (real - smoothReal) * 0.2f;
        UnscaledDelta = real;
        scaled = real * Scale;
        smoothScaled = smoothReal * Scale;
        now += scaled;
        realNow += real;
        owedToPhysics = MathF.Min(owedToPhysics + scaled, MostPhysicsSteps * PhysicsDelta);
        Frame++;
    }

    internal static bool TakePhysicsStep()
    {
        if (owedToPhysics < PhysicsDelta * 0.999f) return false;
        owedToPhysics = MathF.Max(0, owedToPhysics - PhysicsDelta);
        return true;
    }
}

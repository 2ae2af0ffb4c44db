namespace Blueline.Engine;

// The order of a frame. Whatever happens in one, happens here.
public sealed partial class World
{
    /// <summary>
    /// Lets so much real time pass until the next picture. While <see cref="StepsEvenly"/>, the long frame of a slow computer is
    /// several steps of the usual length, so that all computers play alike; only the last step is drawn.
    /// </summary>
    public void Advance(float seconds)
    {
        float played = MathF.Min(seconds, Time.LongestFrame);
        Time.PassUnplayed(seconds - played);
        int steps = StepsEvenly ? Math.Max(1, Maths.RoundToInt(played / Time.UsualFrame)) : 1;
        for (int left = steps; left > 0 && !HasQuit; left--) Step(played / steps, isSeen: left == 1);
    }

    /// <summary>Runs one frame that took <paramref name="seconds"/> of real time; the same with and without a window.</summary>
    public void Step(float seconds = 1 / 60f) => Step(seconds, isSeen: true);

    void Step(float seconds, bool isSeen)
    {
        Time.BeginFrame(seconds);
        Input.BeginFrame();

        Scenes.FinishLoads();
        Components.StartNewcomers();
        while (Time.TakePhysicsStep()) StepPhysics();

        UiInput.Current.Dispatch();

        Components.StartNewcomers();
        Components.Steps.Run();
        Repeating.CallDue();
        Routines.Resume(Wait.Reason.Frame);
        TimelinePlayer.AdvanceAll();
        animators.StepFrame();

        // What was switched on since then is drawn in this frame, and its late step is what makes it fit to be seen.
        Components.StartNewcomers();
        Components.LateSteps.Run();
        DestroyDoomed();

        Ui.Current.LayOut();

        ParticleSystem.AdvanceAll();
        Trail.AdvanceAll();

        AudioSource.AdvanceAll();
        if (isSeen) ShowFrame();
        Routines.Resume(Wait.Reason.EndOfFrame);
    }

    void ShowFrame()
    {
        Draw?.Invoke();
        Time.RenderedFrames++;
        OnRendered.Raise();
    }

    void StepPhysics()
    {
        Time.InPhysicsStep = true;
        Components.PhysicsSteps.Run();
        animators.StepPhysics();
        Physics.Simulate(Time.PhysicsDelta);
        Routines.Resume(Wait.Reason.PhysicsStep);
        Time.InPhysicsStep = false;
    }
}

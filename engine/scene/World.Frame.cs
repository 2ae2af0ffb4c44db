namespace Blueline.Engine;

// The order of a frame. Whatever happens in one, happens here.
public sealed partial class World
{
    /// <summary>Runs one frame that took <paramref name="seconds"/> of real time; the same with and without a window.</summary>
    public void Step(float seconds = 1 / 60f)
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

        Components.LateSteps.Run();
        DestroyDoomed();

        Ui.Current.LayOut();

        ParticleSystem.AdvanceAll();
        Trail.AdvanceAll();

        AudioSource.AdvanceAll();
        Draw?.Invoke();
        Time.RenderedFrames++;
        OnRendered.Raise();
        Routines.Resume(Wait.Reason.EndOfFrame);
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

namespace Blueline.Engine;

/// <summary>The state machines' share of a frame.</summary>
sealed class Animators
{
    readonly List<Animator> running = new(256);

    public void StepPhysics() => Step(inPhysics: true);

    public void StepFrame()
    {
        Step(inPhysics: false);
        foreach (var bones in World.Running<SpringBones>()) bones.Simulate(Time.Delta);
    }

    void Step(bool inPhysics)
    {
        // A copy, because a state's behaviour may switch any machine on or off.
        running.Clear();
        running.AddRange(World.Running<Animator>());
        for (var role = MachineRole.Behaviour; role <= MachineRole.Interface; role++)
            foreach (var animator in running)
            {
                if (animator.Graph.Role != role || !animator.HasStarted) continue;
                if (animator.UpdateMode == AnimatorUpdateMode.Physics != inPhysics) continue;
                float seconds = animator.UpdateMode == AnimatorUpdateMode.Unscaled ? Time.UnscaledDelta : Time.Delta;
                if (seconds > 0) animator.Evaluate(seconds);
            }
    }
}

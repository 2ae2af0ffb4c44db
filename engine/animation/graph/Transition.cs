/*
 * Tests whether a way is open and holds where it leads; Link must run first, since named
 * conditions get their parameters only there.
 */
namespace Blueline.Engine;

/// <summary>A way to a state or sub-machine, open while all its conditions hold.</summary>
sealed class Transition(GraphNode? target, string? targetName, Condition[] conditions)
{
    public GraphNode Target = target!;
    public float BlendSeconds;
    public bool Again;

    public void Link(Parameters parameters, GraphNode owner)
    {
        Target ??= owner.Resolve(targetName!);
        for (int i = 0; i < conditions.Length; i++) conditions[i] = conditions[i].Linked(parameters, owner);
    }

    public bool IsOpen(in Playback playing)
    {
        // Without conditions nothing refuses, so the way is open.
        foreach (ref readonly var condition in conditions.AsSpan())
            if (!condition.Holds(playing)) return false;
        return true;
    }

    public void UseTriggers()
    {
        // Kept apart from IsOpen, so that testing alone leaves triggers set.
        foreach (var condition in conditions) condition.UseTrigger();
    }
}

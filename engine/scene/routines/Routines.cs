/*
 * Starts routines and resumes those that are due; a stopped one stays in the list until a Resume
 * has ended its loop, so the indices hold while routines stop each other.
 */
namespace Blueline.Engine;

/// <summary>All routines of a world, resumed in order of starting.</summary>
sealed class Routines
{
    readonly List<Routine> running = [];

    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.IsDestroyed || !owner.Owner.ActiveInHierarchy)
        {
            Log.Warning($"A routine was not started because {owner} is inactive.");
            routine.Stop();
            return routine;
        }
        running.Add(routine);
        routine.ResumeIfDue(Wait.Reason.Nested);
        return routine;
    }

    public void StopAll(Component owner)
    {
        foreach (var routine in running)
            if (routine.Owner == owner) routine.Stop();
    }

    public void Resume(Wait.Reason moment)
    {
        // The count is taken first, so a routine started meanwhile isn't resumed by the same
        // moment that it has just begun to wait for.
        for (int i = 0, count = running.Count; i < count; i++) running[i].ResumeIfDue(moment);
        running.RemoveAll(static routine => !routine.IsRunning);
    }
}

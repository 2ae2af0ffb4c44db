namespace Blueline.Tools;

/// <summary>
/// Disturbs a joint in runs that all begin with the same profile, and holds each against the undisturbed one. Afterwards the
/// player has to own the same, to have had every lesson, and to find his next match.
/// </summary>
sealed class JointTrial : IDisposable
{
    readonly Joint joint;
    readonly Action<string> newWorld;
    readonly DirectoryInfo prepared = Directory.CreateTempSubdirectory("blueline-joint");
    readonly Dictionary<string, string> owned;
    readonly List<string?> lessons;

    /// <param name="newWorld">Starts the program with a data folder.</param>
    public JointTrial(Joint joint, Action<string> newWorld)
    {
        this.joint = joint;
        this.newWorld = newWorld;
        new Crossing(joint, prepared.FullName, newWorld).Prepare();
        (owned, lessons) = Cross(0, null);
    }

    /// <summary>How long the undisturbed way takes.</summary>
    public int Tenths => lessons.Count / Crossing.FramesATenth;

    /// <summary>What the player has lost by it, or why he can't go on. None if all is well.</summary>
    public string? FindFault(int tenths, Action<Crossing> disturb)
    {
        try
        {
            var (stillOwned, taught) = Cross(tenths, disturb);
            var missed = lessons.Skip(tenths * Crossing.FramesATenth).Except(taught).Select(lesson => $"{lesson} is missed");
            string[] faults = [.. Holdings.Differences(owned, stillOwned), .. missed];
            return faults is [] ? null : string.Join("; ", faults);
        }
        catch (Exception fault)
        {
            return fault.Message;
        }
    }

    public void Dispose() => prepared.Delete(recursive: true);

    (Dictionary<string, string> Owned, List<string?> Lessons) Cross(int tenths, Action<Crossing>? disturb)
    {
        var folder = Directory.CreateTempSubdirectory("blueline-joint");
        foreach (var file in prepared.GetFiles()) file.CopyTo(Path.Combine(folder.FullName, file.Name));
        var crossing = new Crossing(joint, folder.FullName, newWorld);
        try
        {
            var ownedNow = crossing.Go(tenths, disturb);
            List<string?> taught = [.. crossing.Taught];
            if (!crossing.HurryToMatch()) throw new TimeoutException("No key leads to his next match.");
            return (ownedNow, taught);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}

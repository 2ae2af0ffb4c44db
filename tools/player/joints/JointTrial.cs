namespace Blueline.Tools;

/// <summary>
/// Disturbs a joint in runs that all begin with the same profile, and holds each against the undisturbed one. Afterwards the
/// player has to own the same, to have had every lesson, and to find his next match.
/// </summary>
sealed class JointTrial : IDisposable
{
    readonly Joint joint;
    readonly Action<string> newWorld;
    readonly TemporaryFolder prepared = new();
    readonly Crossing.Result undisturbed;

    /// <param name="newWorld">Starts the program with a data folder.</param>
    public JointTrial(Joint joint, Action<string> newWorld)
    {
        this.joint = joint;
        this.newWorld = newWorld;
        new Crossing(joint, prepared.Path, newWorld).Prepare();
        undisturbed = Cross(0, null);
    }

    /// <summary>How long the undisturbed way takes.</summary>
    public int Tenths => undisturbed.Taught.Count / Crossing.FramesATenth;

    /// <summary>The tenths that are worth a try: each so many, and those right before and after a change.</summary>
    public IEnumerable<int> Moments(int every) => Enumerable.Range(0, Tenths)
        .Where(tenth => tenth % every == 0 || undisturbed.Changes.Overlaps([tenth - 1, tenth]));

    /// <summary>What the player has lost by it, or why he can't go on. None if all is well.</summary>
    public string? FindFault(int tenths, Action<Crossing> disturb)
    {
        try
        {
            var result = Cross(tenths, disturb);
            var missed = undisturbed.Taught.Skip(tenths * Crossing.FramesATenth).Except(result.Taught)
                .Select(lesson => $"{lesson} is missed");
            string[] faults = [.. Holdings.Differences(undisturbed.Owned, result.Owned), .. missed];
            return faults is [] ? null : string.Join("; ", faults);
        }
        catch (Exception fault)
        {
            return fault.Message;
        }
    }

    public void Dispose() => prepared.Dispose();

    Crossing.Result Cross(int tenths, Action<Crossing>? disturb)
    {
        using var folder = new TemporaryFolder();
        foreach (string file in Directory.GetFiles(prepared.Path))
            File.Copy(file, Path.Combine(folder.Path, Path.GetFileName(file)));
        var crossing = new Crossing(joint, folder.Path, newWorld);
        var result = crossing.Go(tenths, disturb);
        return crossing.HurryToMatch() ? result : throw new TimeoutException("No key leads to his next match.");
    }
}

namespace Blueline.Bench;

/// <summary>Where a clearance goes: up the rink, back to the own end, or into the own net.</summary>
static class Clearances
{
    public static void Print()
    {
        var all = HandsReport.Gather<TriedClearance>(HandsReport.Part.Clearances);
        Figure.Print("CLEAR that does nothing", all.Count(one => !one.Comes), $"of {all.Count} presses");
        var struck = all.FindAll(one => one.Comes);
        foreach (var facing in struck.GroupBy(one => one.Facing))
            Figure.Print($"goes back to the own end from who faces {facing.Key}° from up the rink",
                facing.Count(one => one.GoesBack), $"of {facing.Count()} clearances");
        foreach (var net in struck.GroupBy(one => one.NetIsEmpty))
            Figure.Print($"goes into the own net, which {(net.Key ? "is empty" : "is guarded")}",
                net.Count(one => one.OwnGoal), $"of {net.Count()} clearances");
    }

    public static IEnumerable<TriedClearance> Try(int worker)
    {
        var trials = new ClearanceTrials();
        return HandsReport.ShareOf(worker, ClearanceTrials.Places()).SelectMany(trials.From);
    }
}

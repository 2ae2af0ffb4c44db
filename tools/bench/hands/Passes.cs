namespace Blueline.Bench;

/// <summary>A pass that he has played towards a mate.</summary>
/// <param name="Metres">To the mate whom the line on the ice promised, or else to whom he meant.</param>
/// <param name="To">Whom it was played to, and who got it.</param>
sealed record PlayedPass(float Metres, bool WasPromised, Taker To, Taker By);

enum Taker { Nobody, Wanted, OtherMate, Opponent }

/// <summary>Whether passes in whole matches go to the mate to whom the line on the ice leads.</summary>
static class Passes
{
    const int Matches = 16;
    const float Near = 8;

    public static void Print()
    {
        var all = HandsReport.Gather<PlayedPass>(HandsReport.Part.Passes);
        if (all.Count == 0) throw new InvalidOperationException("Nobody has played a pass.");
        Print($"passes to a mate within {Near} m", all.FindAll(pass => pass.Metres < Near));
        Print("passes to a mate farther off", all.FindAll(pass => pass.Metres >= Near));
    }

    public static IEnumerable<PlayedPass> Play(int worker) =>
        HandsReport.ShareOf(worker, Enumerable.Range(1, Matches)).SelectMany(seed => new PassMatch(seed).Play());

    static void Print(string name, List<PlayedPass> passes)
    {
        var astray = passes.FindAll(pass => pass.To != Taker.Wanted);
        Figure.Print($"{name} that aren't played to him", astray.Count,
            $"of {passes.Count}: {astray.Count(pass => pass.WasPromised)} though the line led to him, "
            + $"{astray.Count(pass => pass.To == Taker.OtherMate)} to the other mate; "
            + $"opponents take {passes.Count(pass => pass.By == Taker.Opponent)} of all");
    }
}

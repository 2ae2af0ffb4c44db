namespace ZazovaZido;

/// <summary>Who keeps winning meets ever stronger rivals, and who keeps losing ever milder ones.</summary>
/// <param name="DefeatTakes">So many wins.</param>
/// <param name="WinsToStrongest">A win more changes nothing.</param>
/// <param name="DefeatsToMildest">A defeat more changes nothing.</param>
/// <param name="Strongest">Its scale is a share of the usual rivals', as that of the next.</param>
/// <param name="PointsOfAWin">
/// A win over rivals who are rated so much higher counts as two, and so on. So who doesn't improve his team wins ever less often,
/// whatever his skill.
/// </param>
public sealed record RivalForm(int DefeatTakes, int WinsToStrongest, int DefeatsToMildest,
    TeamDifficultySettings Strongest, TeamDifficultySettings Mildest, float PointsOfAWin = float.PositiveInfinity)
{
    int Worst => -DefeatTakes * DefeatsToMildest;

    /// <param name="form">In wins; below 0 the user has lost more.</param>
    /// <param name="behind">How much higher the losers are rated than the winners. Only a win counts it.</param>
    public int After(int form, bool won, float behind = 0)
    {
        int wins = 1 + (int)Math.Max(behind / PointsOfAWin, 0);
        return Math.Clamp(form + (won ? wins : -DefeatTakes), Worst, WinsToStrongest);
    }

    /// <param name="usual">What who is new there meets.</param>
    public TeamDifficultySettings RivalsAt(int form, TeamDifficultySettings usual)
    {
        var (extreme, share) = form > 0 ? (Strongest, (float)form / WinsToStrongest) : (Mildest, (float)form / Worst);
        var rivals = usual.Copy();
        rivals.Approach(extreme, share);
        return rivals;
    }
}

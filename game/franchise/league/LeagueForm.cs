namespace ZazovaZido;

/// <summary>Who keeps winning in the league meets ever stronger rivals, and who keeps losing ever milder ones.</summary>
/// <param name="DefeatTakes">So many wins.</param>
/// <param name="WinsToStrongest">A win more changes nothing.</param>
/// <param name="DefeatsToMildest">A defeat more changes nothing.</param>
/// <param name="Strongest">For each tier, as the next.</param>
public sealed record LeagueForm(int DefeatTakes, int WinsToStrongest, int DefeatsToMildest,
    TeamDifficultySettings[] Strongest, TeamDifficultySettings[] Mildest)
{
    int Worst => -DefeatTakes * DefeatsToMildest;

    /// <param name="form">In wins; below 0 the club has lost more.</param>
    public int After(int form, bool won) => Math.Clamp(form + (won ? 1 : -DefeatTakes), Worst, WinsToStrongest);

    /// <param name="usual">What a new club meets in that tier.</param>
    public TeamDifficultySettings RivalsAt(int form, TeamDifficultySettings usual, int tier)
    {
        var rivals = usual.Copy();
        if (form > 0) rivals.Approach(Strongest[tier], (float)form / WinsToStrongest);
        if (form < 0) rivals.Approach(Mildest[tier], (float)form / Worst);
        return rivals;
    }
}

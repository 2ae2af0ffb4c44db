namespace ZazovaZido;

/// <summary>Who keeps winning in a season meets ever stronger rivals, and who keeps losing ever milder ones.</summary>
/// <param name="DefeatTakes">So many wins.</param>
/// <param name="WinsToStrongest">A win more changes nothing.</param>
/// <param name="DefeatsToMildest">A defeat more changes nothing.</param>
/// <param name="Strongest">For each tier, as the next.</param>
public sealed record LeagueForm(int DefeatTakes, int WinsToStrongest, int DefeatsToMildest,
    TeamDifficultySettings[] Strongest, TeamDifficultySettings[] Mildest)
{
    /// <param name="usual">What the tier begins with.</param>
    /// <param name="results">Whether the club has won, match by match.</param>
    public TeamDifficultySettings RivalsAfter(IEnumerable<bool> results, TeamDifficultySettings usual, int tier)
    {
        int worst = -DefeatTakes * DefeatsToMildest;
        int form = results.Aggregate(0, (form, won) => Math.Clamp(form + (won ? 1 : -DefeatTakes), worst, WinsToStrongest));
        var rivals = usual.Copy();
        if (form > 0) rivals.Approach(Strongest[tier], (float)form / WinsToStrongest);
        if (form < 0) rivals.Approach(Mildest[tier], (float)form / worst);
        return rivals;
    }
}

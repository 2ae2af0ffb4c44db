namespace ZazovaZido;

/// <summary>Shows the league's text once the league has been loaded.</summary>
public sealed class LeagueTest : Component
{
    public required TestDisplay Display;

    protected override void Step()
    {
        if (FranchiseLeague.Active is not null) Display.Owner.SetActive(true);
    }
}

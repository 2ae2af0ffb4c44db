namespace ZazovaZido;

/// <summary>A button of the club's hub that sums up what it leads to.</summary>
public abstract class HubButton : Component
{
    protected static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();
    protected static FranchiseLeague? League => FranchiseLeague.Active;

    public abstract void Refresh();
}

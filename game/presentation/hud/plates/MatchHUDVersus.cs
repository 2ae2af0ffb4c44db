namespace ZazovaZido;

/// <summary>Introduces both teams during the intro.</summary>
public sealed class MatchHUDVersus : MatchHUDPanel
{
    public required TeamBadge HomeTeam, AwayTeam;

    protected override void Connect()
    {
        HomeTeam.Show(Match.HomeTeam);
        AwayTeam.Show(Match.AwayTeam);
        FollowCutScenes("TeamAtTeam");
    }
}

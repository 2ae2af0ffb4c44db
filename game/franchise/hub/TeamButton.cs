namespace ZazovaZido;

/// <summary>Shows how good the club's squad is.</summary>
public sealed class TeamButton : HubButton
{
    public required Text TeamOverall;
    public Text? Line1Overall;
    public required Image Line1Bar, TeamShirt;

    public override void Refresh()
    {
        var averages = Club.Squad.TeamAttributes;
        var kit = FranchiseTeamManager.Instance!.GetTeamData().HomeKit!;
        TeamOverall.Set(Maths.RoundToInt(averages.Overall));
        Line1Overall?.Set(Maths.RoundToInt(averages.LineOverall[0]));
        Line1Bar.FillAmount = averages.GetNormalisedLineOverall(0);
        TeamShirt.Sprite = kit.GetKit2DSprite();
        TeamShirt.Recolouring = kit.GetKit2DMaterial();
    }
}

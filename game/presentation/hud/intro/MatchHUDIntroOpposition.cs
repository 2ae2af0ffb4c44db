/*
 * Fills the away team's name, shirt, rating and colours once, on connecting, so later changes to
 * the team data do not reach the panel. The base call makes it follow its event.
 */
namespace ZazovaZido;

/// <summary>Introduces the visitors, in the colours of their first kit whichever they wear today.</summary>
public sealed class MatchHUDIntroOpposition : MatchHUDIntroBase
{
    public required Text AwayTeamName, AwayTeamOverall;
    public required Image AwayTeamShirt, Background, Pattern, Image;

    public override string PresenterEventName => PanelEvents.IntroOpposition;

    protected override void Connect()
    {
        base.Connect();
        var visitors = Match.AwayTeam.teamData;
        AwayTeamName.Value = visitors.TeamName;
        TeamBadge.ShowShirt(AwayTeamShirt, visitors);
        AwayTeamOverall.Value = Overall(visitors);

        var kit = visitors.Kits[0];
        // Alpha is forced to 1, whatever transparency the kit's colour carries.
        Background.Color = kit.BaseColour with { A = 1 };
        Pattern.Color = kit.SecondColour with { A = 1 };
        Image.Color = Pattern.Color;
    }
}

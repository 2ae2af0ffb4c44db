/*
 * Fills whichever team widgets a screen has assigned and skips those left null. A match team is
 * shown in its active kit, which the shorter Show passes to the longer one; ShowShirt is static,
 * so panels without a badge use it too.
 */
namespace ZazovaZido;

/// <summary>The pieces that stand for one team on a screen; a screen sets those it has.</summary>
public class TeamBadge
{
    public Text? TeamName, TeamScore;
    public Image? TeamBackground, TeamCrest, TeamShirtImage;
    public bool UseShortName;

    public static void ShowShirt(Image image, TeamData team)
    {
        image.Sprite = team.GetKit2DSprite();
        image.Recolouring = team.GetKit2DMaterial();
    }

    public void Show(Team team) => Show(team.teamData, team.teamData.ActiveKit!);

    public void Show(TeamData team, KitData kit)
    {
        TeamName?.Value = UseShortName ? team.Abbreviation : team.TeamName;
        TeamCrest?.Sprite = kit.CrestName == "" ? null : new(kit.CrestName);
        if (TeamShirtImage is not null) ShowShirt(TeamShirtImage, team);
        TeamBackground?.Color = kit.BaseColour;
        // A quarter of the way to black: a channel of 0.8 becomes 0.6.
        TeamBackground?.LowerColor = Color.Lerp(kit.BaseColour, Color.Black, 0.25f);
    }
}

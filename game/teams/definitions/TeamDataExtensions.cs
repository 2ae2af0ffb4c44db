namespace ZazovaZido;

/// <summary>The shirt that a team is shown in.</summary>
public static class TeamDataExtensions
{
    public static Sprite GetCrest(this TeamData team) => new(team.HomeKit!.CrestName);
    public static Sprite GetKit2DSprite(this TeamData team) => team.WornKit.GetKit2DSprite();
    public static Recolouring GetKit2DMaterial(this TeamData team) => team.WornKit.GetKit2DMaterial();
    public static Recolouring GetCircleMaterial(this TeamData team) => team.HomeKit!.GetKit2DMaterial();

    extension(TeamData team)
    {
        /// <summary>Outside a match a team is shown in its home kit.</summary>
        KitData WornKit => team.ActiveKit ?? team.HomeKit!;
    }
}

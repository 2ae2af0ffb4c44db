namespace ZazovaZido;

/// <summary>A team's shirt as a flat picture, and the colours to paint it with.</summary>
public static class TeamDataExtensions
{
    public const string kDirectory = "Kits2D", kFilenamePrefix = "shirt_";
    public const int kSuffixLength = 3;

    public static Sprite GetKit2DSprite(this TeamData team) => team.WornKit.GetKit2DSprite();

    public static Sprite GetKit2DSprite(this KitData kit) =>
        new($"{kDirectory}/{kFilenamePrefix}{kit.KitTextureName[^kSuffixLength..]}");

    public static Recolouring GetKit2DMaterial(this TeamData team) => Colours(team.WornKit);
    public static Recolouring GetCircleMaterial(this TeamData team) => Colours(team.HomeKit!);

    static Recolouring Colours(KitData kit) => new(kit.BaseColour, kit.SecondColour);

    extension(TeamData team)
    {
        /// <summary>Outside a match a team is shown in its home kit.</summary>
        KitData WornKit => team.ActiveKit ?? team.HomeKit!;
    }
}

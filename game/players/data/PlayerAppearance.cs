namespace ZazovaZido;

/// <summary>What kind of person a player is, for his character and his voice.</summary>
public sealed record PlayerAppearance
{
    public enum Sex { Male, Female }

    /// <summary>The name of his character, such as "bruiser_2".</summary>
    public string PlayerType = "";
    public Sex PlayerSex;

    /// <summary>What his skin mirrors in place of the menu's, or the stadium's, surroundings.</summary>
    public Texture? OverrideMenuCubemap, OverrideStadiumCubemap;
}

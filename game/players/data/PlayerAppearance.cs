namespace ZazovaZido;

/// <summary>What kind of person a player is, for his figure and his voice.</summary>
public sealed record PlayerAppearance
{
    public enum Sex { Male, Female }

    /// <summary>The name of his figure, such as "bruiser_2".</summary>
    public string PlayerType = "";
    public Sex PlayerSex;
}

namespace ZazovaZido;

/// <summary>A player's standing in the arcade game; a level of 0 or less means that he is locked.</summary>
[Serializable]
public sealed record ArcadeAttributes
{
    public int Level;
    public HockeyConstants.RarityType Rarity;
    public int Atk;
    public int Def;
    public int MaxHP;
    public string? BioTerm;
    public HockeyConstants.OriginType Origin;
    public HockeyConstants.PersonalityType Personality;
}

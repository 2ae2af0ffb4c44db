namespace ZazovaZido;

/// <summary>The panels of the human controls, as the controls switch them on and off.</summary>
public static class PanelNames
{
    public const string PossessionShot = "PossessionShot";
    public const string PossessionClearance = "PossessionClearance";
    public const string PossessionShootout = "PossessionShootout";
    public const string PossessionShotOnly = "PossessionShotOnly";
    public const string PossessionPassOnly = "PossessionPassOnly";
    public const string PossessionDummy = "PossessionDummy";
    public const string NonPossession = "NonPossession";
    public const string NonPossessionPokeOnly = "NonPossessionPokeOnly";
    public const string NonPossessionBodyOnly = "NonPossessionBodyOnly";
    public const string NonPossessionDummy = "NonPossessionDummy";
    public const string Nothing = "Nothing";
    public const string Sprint = "Sprint";
    public const string Strategy = "Strategy";
    public const string Flow = "Flow";
    public const string Replay = "Replay";
    public const string Anywhere = "Anywhere";
    public const string Faceoff = "Faceoff";
    public const string SpecialAbility = "SpecialAbility";
    public const string Movement = "Movement";
}

namespace ZazovaZido;

/// <summary>What the buttons of the human controls ask for.</summary>
public static class ActionNames
{
    public const string ShortPass = "ShortPass";
    public const string LongPass = "LongPass";
    public const string WristShot = "WristShot";
    public const string SlapShotStart = "SlapShotStart";
    public const string SlapShotEnd = "SlapShotEnd";
    public const string HoldsShot = "HoldsShot";
    public const string SoftClearance = "SoftClearance";
    public const string HardClearance = "HardClearance";
    public const string SelectPlayer = "SelectPlayer";
    public const string BodyCheckChaseStart = "BodyCheckChaseStart";
    public const string BodyCheckChaseEnd = "BodyCheckChaseEnd";
    public const string PokeCheckChaseStart = "PokeCheckChaseStart";
    public const string PokeCheckChaseEnd = "PokeCheckChaseEnd";
    public const string Sprint = "Sprint";
    public const string PullGoalie = "PullGoalie";
    public const string SpecialPress = "SpecialPress";
    public const string SpecialRelease = "SpecialRelease";
    public const string FaceoffTakePuck = "FaceoffTakePuck";
    public const string Skip = "Skip";
    public const string ReplaySkip = "ReplaySkip";
    public const string ReplaySwitchCamera = "ReplaySwitchCamera";
}

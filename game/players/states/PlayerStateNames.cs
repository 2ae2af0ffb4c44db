namespace ZazovaZido;

/// <summary>The states of the behaviour graphs by which rules know what a player is doing. An ability's state has its name.</summary>
public static class PlayerStateNames
{
    public const string Idle = "Idle";
    public const string GoToSetup = "Go To Setup";
    public const string JoinCelebration = "Join Celebration";
    public const string Deject = "Deject";

    public const string Pass = "Pass";
    public const string WristShot = "Wrist Shot";
    public const string SlapShot = "Slap Shot";
    public const string SlapShotRelease = "Slap Shot Release";
    public const string FloatClearance = "Float Clearance";
    public const string HardClearance = "Hard Clearance";

    // Of goalies alone
    public const string HoldToChest = "HoldToChest";
    public const string Smother = "Smother";
}

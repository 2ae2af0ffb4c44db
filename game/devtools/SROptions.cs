namespace ZazovaZido;

/// <summary>The switches that developers can throw while the game runs.</summary>
public sealed class SROptions
{
    public bool AIAlwaysFailPokeChecks, HumanAlwaysWinPokeChecks;

    /// <summary>Goalies start no saves.</summary>
    public bool DisableSaving;

    /// <summary>No ability needs to cool down.</summary>
    public bool HumanInstantRecharge;

    public static SROptions Current => World.Shared<SROptions>();
}

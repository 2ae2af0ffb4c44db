namespace ZazovaZido;

/// <summary>The scenes that are no stadiums.</summary>
public static class SceneNames
{
    /// <summary>The splash screen, with which the game starts.</summary>
    public const string PreFrontEnd = "PreFrontEnd";

    /// <summary>All menus.</summary>
    public const string FrontEnd = "FrontEnd";

    /// <summary>The form on which any two teams are put on the ice, without a game mode.</summary>
    public const string GeneratorTest = "GeneratorTest";

    /// <summary>A league without matches, whose results are entered with buttons.</summary>
    public const string SampleLeague = "SampleLeague";

    // Each tries out one thing for developers; the program's help says which.
    public const string LeagueTest = "LeagueTest", TouchTest = "TouchTest", PuckTest = "PuckTest", CrowdTest = "CrowdTest";
    public const string SkaterTest = "SkaterTest", PortraitTest = "PortraitTest", ButtonTest = "ButtonTest";
    public const string PictureTest = "PictureTest";
}

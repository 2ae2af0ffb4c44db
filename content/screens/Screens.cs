namespace Blueline.Content;

/// <summary>Registers the title screen and the HUD.</summary>
public static class Screens
{
    public const string FrontEnd = "FrontEnd";

    public static void Register()
    {
        Assets.AddScene(FrontEnd, FrontScene.Build);
        Assets.AddTemplate("MatchHUD", HudTemplate.Build);
        TrophyLayout.Register();
    }
}

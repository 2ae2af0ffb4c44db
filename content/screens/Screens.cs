/*
 * Fills the asset registry with the menu scenes, the HUD template and the flag lookup, then lets
 * other classes register theirs.
 */
namespace Blueline.Content;

/// <summary>Registers the scenes of the menus, and the HUD.</summary>
public static class Screens
{
    public static void Register()
    {
        Assets.AddScene(SceneNames.PreFrontEnd, LoadingScreen.Splash);
        Assets.AddScene(SceneNames.FrontEnd, FrontEnd.Build);
        TestScenes.Register();
        Assets.AddTemplate("MatchHUD", HudTemplate.Build);
        Assets.Add(nameof(FlagLookup), Flags);
        MenuAssets.Register();
        TrophyLayout.Register();
    }

    /// <summary>
    /// Pairs each country but None with its enum name as text, so renaming a member changes its
    /// pair too.
    /// </summary>
    static FlagLookup Flags() => new()
    {
        Flags =
        [
            .. Enum.GetValues<HockeyConstants.Country>().Where(country => country != HockeyConstants.Country.None)
                .Select(country => new FlagLookup.FlagPair(country, $"{country}")),
        ],
    };
}

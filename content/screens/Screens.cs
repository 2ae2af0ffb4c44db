namespace Blueline.Content;

/// <summary>Registers the title screen and the HUD.</summary>
public static class Screens
{
    public const string FrontEnd = "FrontEnd";

    public static void Register()
    {
        Assets.AddScene(FrontEnd, FrontScene.Build);
        Assets.AddTemplate("MatchHUD", HudTemplate.Build);
        Assets.Add(nameof(FlagLookup), Flags);
        TrophyLayout.Register();
    }

    static FlagLookup Flags() => new()
    {
        Flags =
        [
            .. Enum.GetValues<HockeyConstants.Country>().Where(country => country != HockeyConstants.Country.None)
                .Select(country => new FlagLookup.FlagPair(country, $"{country}")),
        ],
    };
}

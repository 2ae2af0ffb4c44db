using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A form for a match of any two teams in any stadium.</summary>
static class GeneratorTestScene
{
    const float PlayWidth = 360;

    public static IEnumerable<SceneObject> Build()
    {
        var loader = TestLoaderTemplate.Loader();
        var home = Side("HOME", out var homeTeam, out var homeDifficulty, out var homeHuman);
        var away = Side("AWAY", out var awayTeam, out var awayDifficulty, out var awayHuman);
        homeHuman.Set(true, notify: false);
        var match = Panel("Match", Row(Gap.Huge,
            TestPages.Choice("Stadium", out var stadium).Growing(),
            TestPages.Choice("Periods", out var time).Growing()).Padded(Gap.Large));
        var test = new GeneratorTest
        {
            Loader = loader, StadiumScene = stadium, TimeProfile = time,
            HomeTeam = homeTeam, HomeTeamDifficulty = homeDifficulty, HomeTeamHuman = homeHuman,
            AwayTeam = awayTeam, AwayTeamDifficulty = awayDifficulty, AwayTeamHuman = awayHuman,
        };
        var play = PushButton("PLAY", Gold, test.Play);
        var page = MenuPage("ANY MATCH", back: null,
            Column(Gap.Large, Row(Gap.Large, home, away), match, Row(Gap.None, Spacer(), play.Sized(PlayWidth, 80), Spacer())))
            .StartingAt(play.Get<Button>()!);
        loader.MainCanvas = Screen("Page", ScreenOrder.Menus, Backdrop("menu_backdrop"), page);
        loader.LoadingCanvas = LoadingScreen.Page("Loading", out _).Inactive();
        return [loader.MainCanvas, loader.LoadingCanvas, New("Loader", loader, test)];
    }

    static SceneObject Side(string name, out Chooser team, out Chooser difficulty, out Toggle human) => Panel(name,
        Column(Gap.Medium, Headline(name, color: Sky), TestPages.Choice("Team", out team),
            TestPages.Choice("Difficulty", out difficulty), TestPages.Switch("Human", out human)).Padded(Gap.Large)).Growing();
}

namespace Blueline.Content;

/// <summary>All scenes for developers, which <c>./play --scene NAME</c> opens.</summary>
public static class TestScenes
{
    public static readonly TestScene[] All =
    [
        new(SceneNames.GeneratorTest, "any two teams on the ice of any stadium", GeneratorTestScene.Build),
        new(SceneNames.SampleLeague, "a league without matches: buttons enter its results", SampleLeagueScene.Build),
        new(SceneNames.LeagueTest, "your club's league as text", LeagueTestScene.Build),
        new(SceneNames.SkaterTest, "a match with a skater who goes where you click", SkaterTestScene.Build),
        new(SceneNames.PuckTest, "a puck to drag and throw", PuckTestScene.Build),
        new(SceneNames.TouchTest, "all that the game hears of the mouse and of fingers", TouchTestScene.Build),
        new(SceneNames.CrowdTest, "a thousand people in one draw, and a load to slow the frames", CrowdTestScene.Build),
        new(SceneNames.ButtonTest, "a button that forces the question for a rating, and a record as text", ButtonTestScene.Build),
        new(SceneNames.PortraitTest, "the portraits of a team, taken anew", PortraitTestScene.Build),
        new(SceneNames.PictureTest, "your profile picture, and those of others on this computer", PictureTestScene.Build),
    ];

    public static void Register()
    {
        foreach (var scene in All) Assets.AddScene(scene.Name, scene.Build);
    }
}

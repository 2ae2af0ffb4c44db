using ZazovaZido;

namespace Blueline.Content;

/// <summary>All scenes for developers, which <c>./play --scene NAME</c> opens.</summary>
public static class TestScenes
{
    public static readonly TestScene[] All =
    [
        new(SceneNames.GeneratorTest, "any two teams on the ice of any stadium", SingleMatchScene.Build),
        new(SceneNames.SampleLeague, "a league without matches, whose results are entered with buttons", SampleLeagueScene.Build),
    ];

    public static void Register()
    {
        foreach (var scene in All) Assets.AddScene(scene.Name, scene.Build);
    }
}

namespace Blueline.Content;

/// <summary>What every stadium needs for a match and none of which is seen; a stadium adds its looks to this.</summary>
static class StadiumTemplate
{
    public static Stadium Build()
    {
        var root = New("Stadium", RinkColliders.Build());
        var camera = StadiumCamera.Build();
        var glass = RinkGlass.Build();
        root.With(camera.Owner, glass.Owner);

        return root.Add(new Stadium
        {
            teamObjects = [End(root, forward: 1), End(root, forward: -1)],
            rinkOutOfBoundsObjects = [.. root.AllBelow<RinkOutOfBounds>()],
            glassWobble = glass,
            matchTimelines = root.Add(CutScenes.Build()).Get<MatchTimelines>()!,
            camera = camera,
        });
    }

    static Stadium.TeamObjectCollection End(SceneObject root, float forward) => new()
    {
        forwardZValue = forward,
        goal = root.Add(GoalTemplate.Build(forward)).Get<Goal>()!,
        regularBench = Benches.TeamBench(root, -6 * forward),
        sinBinBench = Benches.SinBin(root, -6 * forward),
    };
}

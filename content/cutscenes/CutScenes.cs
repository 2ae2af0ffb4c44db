namespace Blueline.Content;

/// <summary>The cut-scenes of every stadium, and the camera that they share.</summary>
static class CutScenes
{
    public static SceneObject Build()
    {
        var camera = new PlayableGameCamera();
        var cutScenes = New("CutScenes", New("CutScene camera", camera).Inactive());
        var intro = Shelve(new TimelineControlIntro { Script = IntroCutScene.Script, Timeline = new(), Camera = camera });
        return cutScenes.With(new MatchTimelines
        {
            NormalIntro = intro,
            TutorialIntro = intro,
            BossIntro = intro,
            PostGoalCelebrations =
                [Shelve(new TimelineControlCelebrationGoal { Script = GoalCutScene.Script, Timeline = new(), Camera = camera })],
            PostMatchCelebrations = [OfWinners(VictoryCutScenes.BehindTheResult), OfWinners(VictoryCutScenes.ImportantWin)],
        });

        TimelineControlBase OfWinners(Func<CutSceneSet, Timeline> script) =>
            Shelve(new TimelineControlCelebrationMatch { Script = script, Timeline = new(), Camera = camera });

        TimelineControlBase Shelve(TimelineControlBase cutScene)
        {
            cutScenes.Add(New("CutScene", cutScene, cutScene.Timeline));
            return cutScene;
        }
    }

    /// <summary>Starts at full speed and comes softly to rest, so that a cut-scene's last picture doesn't freeze.</summary>
    public static Curve Settling => new(new(0, 0, OutTangent: 1.5f), new(1, 1));

    /// <summary>Puts a player down facing this way.</summary>
    public static PlayerClip Stand(
        this CutSceneSet set, Player? player, float at, Vector2 place, Vector2 facing, int? cheer = null) =>
        new(set, player, at) { Mark = (place, facing), Cheer = cheer };

    /// <summary>Puts a player down at the first point of a way, already at speed.</summary>
    public static PlayerClip Skate(this CutSceneSet set, Player? player, float at, float speed, Vector2[] way,
        Vector2 thenFacing) =>
        new(set, player, at) { Mark = (way[0], way[1] - way[0]), Speed = speed, Path = way[1..], EndHeading = thenFacing };

    public static PlayerClip Cheer(this CutSceneSet set, Player? player, float at, int cheer) =>
        new(set, player, at) { Cheer = cheer };

    /// <summary>Takes these players out of the picture, to the stars' own end.</summary>
    public static TimelineClip[] Aside(this CutSceneSet set, IEnumerable<Player> players) =>
        [.. players.Select((player, i) => set.Stand(player, 0, new(2 * i - 3, -22), Vector2.UnitY))];
}

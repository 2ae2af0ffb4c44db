namespace Blueline.Pictures;

/// <summary>Strips of the cut-scenes: a sheet for each, with rows for each variation of its camera.</summary>
public sealed class CutScenesScenario : Scenario
{
    const int Columns = 6;

    public override string About =>
        "intro|tutorial|boss|goal0|goal1|goal2|result|win...: every variation of these; use --size 480x270";

    /// <summary>A match of two computers in the first frame of its intro.</summary>
    public static Match StartIntro(Studio studio)
    {
        studio.Load(MatchContent.BareFrontScene);
        World.Find<TestLoader>()!.Play(new() { AwayTeam = 1 });
        studio.Until(() => World.Find<Match>()?.StateManager.State(StatePaths.Intro).Active == true);
        return World.Find<Match>()!;
    }

    public override void Play(Studio studio, string[] arguments)
    {
        var match = StartIntro(studio);
        var all = match.Stadium.matchTimelines;
        all.Intro.Stop();
        match.StateManager.Enabled = false;
        foreach (string name in arguments)
        {
            var (cutScene, pictures) = name switch
            {
                "intro" => ((TimelineControlBase)all.NormalIntro, 18),
                "tutorial" => (all.TutorialIntro, 12),
                "boss" => (all.BossIntro, 12),
                "result" => (all.PostMatchCelebrations[0], 6),
                "win" => (all.PostMatchCelebrations[1], 12),
                _ => (all.PostGoalCelebrations[int.Parse(name["goal".Length..])], 12),
            };
            var cameras = cutScene.Timeline.Asset.Outputs.Where(output => output.SourceTrack is CameraPlayableTrack).ToList();
            studio.Save($"cutscenes-{name}", Picture.Sheet([.. cameras.SelectMany(Strip)], Columns));

            IEnumerable<Picture> Strip(TimelineOutput chosen)
            {
                if (cutScene is TimelineControlIntro) cutScene.Setup(match);
                cutScene.Play();
                foreach (var camera in cameras)
                    cutScene.Timeline.SetBinding(camera.SourceTrack, camera == chosen ? cutScene.Camera : null);
                for (int i = 0; i < pictures; i++)
                {
                    studio.Until(() => cutScene.Timeline.Position >= cutScene.Timeline.Duration * (i + 0.5f) / pictures);
                    yield return studio.Photograph();
                }
                cutScene.Stop();

                // A celebration's other camera is for the other end.
                if (cutScene is not TimelineControlIntro) match.StateManager.DoActionOnTeams(teamAI => teamAI.team.SwapEnds());
            }
        }
    }
}

/*
 * Plays the cut-scenes of one stadium by hand and saves a sheet for each one named. The intro is
 * stopped and the state manager disabled first, so that the match does not run its own course
 * meanwhile. A cut-scene is then played once for each of its camera tracks, with only that track
 * bound to the camera, and photographed at even distances.
 */
namespace Blueline.Pictures;

/// <summary>Strips of the cut-scenes: a sheet for each, with rows for each variation of its camera.</summary>
public sealed class CutScenesScenario : Scenario
{
    const int Columns = 6;
    const float OpeningSeconds = 8.4f;

    public override string About =>
        "[stadium number] intro|opening|tutorial|boss|goal0|goal1|goal2|result|win...: all variations; use --size 400x225";

    public override void Play(Studio studio, string[] arguments)
    {
        // The first word made of digits is the stadium, counted from 1, and 1 is taken if there is
        // none. WatchMatch is given the same number counted from 0.
        int stadium = arguments.Where(IsNumber).Select(int.Parse).FirstOrDefault(1);
        var match = studio.WatchMatch(stadium - 1);
        var all = match.Stadium.matchTimelines;
        all.Intro.Stop();
        match.StateManager.Enabled = false;
        foreach (string name in arguments.Where(word => !IsNumber(word)))
        {
            // Picks the cut-scene and the pictures for each camera. The counts are multiples of
            // the six columns, so each camera starts a new row: 18 pictures fill three. Any word
            // not listed loses its first four letters and the rest is the index, so "goal2" gives
            // PostGoalCelebrations[2].
            var (cutScene, pictures) = name switch
            {
                "intro" => ((TimelineControlBase)all.NormalIntro, 18),
                "opening" => (all.NormalIntro, 6),
                "tutorial" => (all.TutorialIntro, 12),
                "boss" => (all.BossIntro, 12),
                "result" => (all.PostMatchCelebrations[0], 6),
                "win" => (all.PostMatchCelebrations[1], 12),
                _ => (all.PostGoalCelebrations[int.Parse(name["goal".Length..])], 12),
            };
            var cameras = cutScene.Timeline.Asset.Outputs.Where(output => output.SourceTrack is CameraPlayableTrack).ToList();
            // The opening is the normal intro cut off at 8.4 seconds, so its six pictures lie
            // closer together.
            float seconds = name == "opening" ? OpeningSeconds : cutScene.Timeline.Duration;
            studio.Save($"cutscenes-{stadium}-{name}", Picture.Sheet([.. cameras.SelectMany(Strip)], Columns));

            IEnumerable<Picture> Strip(TimelineOutput chosen)
            {
                if (cutScene is TimelineControlIntro) cutScene.Setup(match);
                cutScene.Play();
                // The other tracks are bound to null, which leaves the chosen one alone in moving
                // the camera.
                foreach (var camera in cameras)
                    cutScene.Timeline.SetBinding(camera.SourceTrack, camera == chosen ? cutScene.Camera : null);
                for (int i = 0; i < pictures; i++)
                {
                    // Aims at the middle of equal slices of the time. The opening's 8.4 seconds in
                    // six slices give 0.7, 2.1, 3.5 and so on up to 7.7, which avoids the very
                    // first and last instants.
                    studio.Until(() => cutScene.Timeline.Position >= seconds * (i + 0.5f) / pictures);
                    yield return studio.Photograph();
                }
                cutScene.Stop();

                // A celebration's other camera is for the other end.
                if (cutScene is not TimelineControlIntro) match.StateManager.DoActionOnTeams(teamAI => teamAI.team.SwapEnds());
            }
        }
    }

    static bool IsNumber(string word) => word.All(char.IsDigit);
}

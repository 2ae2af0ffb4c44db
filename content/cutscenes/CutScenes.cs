/*
 * Builds the scene object that holds the cut-scene camera and a MatchTimelines with the intros,
 * goal celebrations and endings. Each script is written first, then staged into a new control with
 * a timeline of its own. The controls share one camera and one root, so both are made before any
 * script is staged.
 */
namespace Blueline.Content;

/// <summary>The cut-scenes of every stadium, with their camera and all the markers that it rides between.</summary>
static class CutScenes
{
    public static SceneObject Build()
    {
        var camera = new PlayableGameCamera();
        var root = New("Cut-scenes", New("Cut-scene camera", camera).Inactive());
        return root.With(new MatchTimelines
        {
            NormalIntro = Intro(NormalIntro.Write()),
            TutorialIntro = Intro(TutorialIntro.Write()),
            BossIntro = Intro(BossIntro.Write()),
            PostGoalCelebrations =
                [Goal(GoalCelebrations.KneeSlide()), Goal(GoalCelebrations.Band()), Goal(GoalCelebrations.Canoe())],
            PostMatchCelebrations = [Ending(Endings.BehindTheResult()), Ending(Endings.ImportantWin())],
        });

        TimelineControlIntro Intro(Script script) =>
            script.Stage(root, new TimelineControlIntro { Timeline = new(), Camera = camera });

        TimelineControlCelebrationGoal Goal(Script script) =>
            script.Stage(root, new TimelineControlCelebrationGoal { Timeline = new(), Camera = camera });

        // Creates the match kind of control but returns it as the goal kind.
        TimelineControlCelebrationGoal Ending(Script script) =>
            script.Stage(root, new TimelineControlCelebrationMatch { Timeline = new(), Camera = camera });
    }
}

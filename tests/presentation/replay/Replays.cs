namespace Blueline.Tests;

/// <summary>Matches in which goals are shown again, and what is seen in them.</summary>
static class Replays
{
    /// <summary>
    /// A human's match that has been going for so long; the computer's skaters are kept from scoring meanwhile.
    /// </summary>
    public static Match After(float seconds, int seed = 1)
    {
        var match = Play.InPlay(seed, Hands.HumanAtHome, generator => generator.ReplayEnabled = true);
        var until = Time.Now + seconds;
        return match.Until(() =>
        {
            if (MathF.Abs(match.Puck.Position.Z) > RinkConstants.kBlueLineOffset) match.Launch(new(3, 0.1f, 0), new(4, 0, 0));
            return Time.Now >= until;
        });
    }

    extension(Match match)
    {
        public MatchStateReplay Replay => (MatchStateReplay)match.StateManager.State(StatePaths.Replay);
        public GameCamera ShownCamera => match.Presenter.Mixer.GameCameraMixes.Single().Camera;

        /// <summary>For one that was started without them. They follow their goals without a cut-scene.</summary>
        public Match ShowReplays()
        {
            match.Generator.ReplayEnabled = true;
            match.StateManager.StateMachine.GetState<MatchStateComposite>(StatePaths.StopPlayGoal)!
                .GetCompositeState<MatchStateGoalScore>()!.DisableTimelineCelebrations = true;
            return match;
        }

        /// <summary>A goal for the home team, up to the first frame of its replay.</summary>
        public Match ToTheReplay() => match.Score(match.HomeTeam.players[1]).UntilState(StatePaths.Replay);

        /// <summary>Where the puck and every bone of every player are in the world.</summary>
        public Vector3[] Scene() =>
        [
            match.Puck.Owner.Position,
            .. match.Players.SelectMany(player => player.Motion.Model.PosedBones()).Select(bone => bone.Position),
        ];
    }
}

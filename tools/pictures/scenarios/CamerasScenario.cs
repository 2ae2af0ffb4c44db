/*
 * Starts one match and saves a sheet for each argument. Reach lets the match run until a state is
 * active, and Strip then takes evenly spaced pictures. The subjects share that match, which plays
 * on from one to the next without a restart, so the order of the arguments decides which
 * occurrence of a state is caught.
 */
namespace Blueline.Pictures;

/// <summary>Picture strips through the match's own cameras.</summary>
public sealed class CamerasScenario : Scenario
{
    public override string About =>
        "Medium|Low|High|faceoff|intro|celebration|win: a strip of that camera or moment; goal: one picture of a scorer";

    public override void Play(Studio studio, string[] arguments)
    {
        studio.Load();
        var match = studio.Start(new() { AwayTeam = 1, HomeTeamHuman = arguments.Contains("win") });
        foreach (string subject in arguments)
            studio.Save(subject, Picture.Sheet([.. Photograph(subject)], columns: subject == "goal" ? 1 : 3));

        IEnumerable<Picture> Photograph(string subject)
        {
            switch (subject)
            {
                case "intro":
                    Reach(StatePaths.Intro);
                    return Strip(12, every: 0.62f);
                case "faceoff":
                    Reach(StatePaths.PrepareFaceoff);
                    var overview = Strip(2, every: 1.2f);
                    Reach(StatePaths.Faceoff);
                    return [.. overview, .. Strip(4, every: 0.35f)];
                case "celebration":
                    Reach(StatePaths.StopPlayGoal);
                    var goal = Strip(3, every: 0.7f);
                    Reach(StatePaths.PostGoalTimelineCelebration);
                    return [.. goal, .. Strip(9, every: 0.5f)];
                case "goal":
                    Reach(StatePaths.PostGoalTimelineCelebration);
                    return Strip(1, every: 1.7f);
                case "win":
                    // EndPeriod comes after earlier periods too, so the second condition holds out
                    // for the one that leaves no period to play.
                    studio.Until(() => match.StateManager.State(StatePaths.EndPeriod).Active
                        && !match.StateManager.timeKeeping.MorePeriodsToPlay(), mostSeconds: 1200);
                    return Strip(15, every: 0.9f);
                default:
                    // A word that is none of the cases above must be the exact name of a
                    // FollowType, since Enum.Parse throws on others and minds upper and lower
                    // case.
                    match.Presenter.SetFollowCamera(Enum.Parse<MatchPresenter.FollowType>(subject));
                    // The query is lazy and runs while the sheet collects its pictures. Each
                    // picture comes 1.5 seconds after the last one, then waits for open play, then
                    // 0.5 seconds more, so stoppages are mostly kept out of the strip.
                    return Enumerable.Range(0, 12).Select(_ =>
                    {
                        studio.Seconds(1.5f);
                        Reach(StatePaths.InPlay);
                        return Strip(1, every: 0.5f)[0];
                    });
            }
        }

        void Reach(string state) => studio.Until(() => match.StateManager.State(state).Active, mostSeconds: 600);

        // Waits before each picture, not after it: 12 at 0.62 seconds cover 7.44 seconds, the
        // first 0.62 after the state began. The result is an array so that the pictures are taken
        // at once; a lazy sequence would let the next Reach run before them.
        Picture[] Strip(int count, float every) => [.. Enumerable.Range(0, count).Select(_ =>
        {
            studio.Seconds(every);
            return studio.Photograph();
        })];
    }
}

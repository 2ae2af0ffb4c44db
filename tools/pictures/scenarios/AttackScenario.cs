using Blueline.Desktop;

namespace Blueline.Pictures;

/// <summary>
/// Watches two computers play until the home team scores straight from a faceoff, and shows that attack as a strip.
/// </summary>
public sealed class AttackScenario : Scenario
{
    const int Pictures = 12, FramesBetween = 20, FramesAfterRelease = 6, LongestAttackFrames = 60 * 12, LeastPasses = 2;
    const int MostFaceoffs = 400;

    readonly List<Moment> moments = [];

    public override string About => "twelve pictures of one attack, from faceoff to goal; use --size 640x360";

    public override void Play(Studio studio, string[] arguments)
    {
        // Pictures are slow and such attacks rare: find one without them, then play the same seed again up to its faceoff.
        int faceoffs = 0;
        for (Restart(studio); !FollowNextAttack(studio, NextFaceoff(studio), photograph: false); faceoffs++)
            if (faceoffs == MostFaceoffs) throw new TimeoutException("No such attack came; try another --seed.");
        for (Restart(studio); faceoffs >= 0; faceoffs--) FollowNextAttack(studio, NextFaceoff(studio), photograph: faceoffs == 0);

        // Of the pictures in between, those that stand closest to their neighbours go first.
        while (moments.Count > Pictures)
            moments.RemoveAt(Enumerable.Range(1, moments.Count - 2)
                .MinBy(i => (moments[i].IsEvent, moments[i + 1].Frame - moments[i - 1].Frame)));
        studio.Save("attack", Picture.Sheet([.. moments.Select(moment => moment.Picture!)], columns: 3));
    }

    static void Restart(Studio studio)
    {
        _ = new Launch(studio.Window, World.Current.Seed);
        studio.Load();
    }

    /// <summary>When one match is over, the next begins.</summary>
    static Match NextFaceoff(Studio studio)
    {
        while (true)
        {
            var match = World.Find<Match>() ?? studio.Start(new() { AwayTeam = 1 });
            studio.Until(() => match.IsDestroyed || match.StateManager.State(StatePaths.Faceoff).Active,
                mostSeconds: 600);
            if (!match.IsDestroyed) return match;
        }
    }

    bool FollowNextAttack(Studio studio, Match match, bool photograph)
    {
        moments.Clear();
        var states = match.StateManager;
        void Keep(bool isEvent) => moments.Add(new(Time.Frame, isEvent, photograph ? studio.Photograph() : null));

        studio.Seconds(1);
        Keep(isEvent: true);
        studio.Until(() => states.timeKeeping.inPlay);

        int start = Time.Frame, passes = 0, due = 0;
        bool homeHasHadIt = false;
        while (states.timeKeeping.inPlay && Time.Frame - start < LongestAttackFrames)
        {
            var carrier = match.PossessionPlayer;
            if (carrier?.team == match.HomeTeam) homeHasHadIt = true;
            else if (carrier is not null && homeHasHadIt) return false;

            // A counter-attack would be two attacks in one strip.
            if (match.Puck.Position.Z * match.HomeTeam.forwardZValue < -RinkConstants.kBlueLineOffset) return false;
            studio.Frames(1);
            if (carrier is not null && match.PossessionPlayer is null)
            {
                due = Time.Frame + FramesAfterRelease;
                if (carrier.Motion.CurrentAnimationState == AnimationState.Pass) passes++;
            }
            if (Time.Frame == due || Time.Frame - moments[^1].Frame >= FramesBetween) Keep(isEvent: Time.Frame == due);
        }
        if (!homeHasHadIt || passes < LeastPasses || !states.State(StatePaths.StopPlayGoal).Active) return false;
        studio.Seconds(0.35f);
        Keep(isEvent: true);
        float scored = Time.Now;
        studio.Until(() => Time.Now > scored + 1.9f);
        Keep(isEvent: true);
        return true;
    }

    sealed record Moment(int Frame, bool IsEvent, Picture? Picture);
}

/*
 * Plays matches and checks what the metrics observer counts and what reaches the analytics
 * journal. The tests raise puck and control events by hand, let the match run for a set time, then
 * read either the observer's counters or the journal's text lines. Each test has to set the match
 * field first, because the properties look everything up through it.
 */
using Nimbar.Analytics;

namespace Blueline.Tests;

public class MatchMetricsTests
{
    Match match = null!;

    MetricsMatchObserver Counts => match.Observers.OfType<MetricsMatchObserver>().Single();
    Player Skater => match.HumanTeam!.GetActivePlayer(PlayerPosition.Center)!;
    Player TheirGoalie => match.AITeam.GetActivePlayer(PlayerPosition.GoalieOrExtra)!;

    /// <summary>
    /// A case lists what happens after the shot, then the outcome that should be counted. In "post
    /// wide" the later miss replaces the hit frame, but in "save wide" the save stands. In "wait
    /// wide" the puck goes wide too late, so nothing is counted.
    /// </summary>
    [Theory]
    [InlineData("post wide", "Miss"), InlineData("block save", "Save"), InlineData("save wide", "Save")]
    [InlineData("post", "HitFrame"), InlineData("goalie", "Save"), InlineData("wait wide", "")]
    public void AShotCountsAsTheLastThingThatCameOfItInTime(string happenings, string outcome)
    {
        match = Play.InPlay(options: Hands.HumanAtHome);
        match.PossessionPlayer = Skater;
        match.Puck.OnShot.Raise(null);
        foreach (string happening in happenings.Split(' '))
        {
            if (happening == "post") match.Puck.OnHitFrame.Raise(default, default);
            if (happening == "wide") match.Puck.OnEnterBehindGoalLineOutsideGoal.Raise();
            if (happening == "block") match.Puck.OnHitPlayer.Raise(Skater.PuckBone, default);
            if (happening == "goalie") match.Puck.OnHitPlayer.Raise(TheirGoalie.PuckBone, default);
            if (happening == "save") match.OnShotSaved.Raise(TheirGoalie, default);
            if (happening != "wait") continue;
            match.StateManager.StopPlayManual();
            match.For(2.1f);
        }

        (string Name, int Count)[] counted =
        [
            ("Miss", Counts.UserShotOutcomeMissCount), ("Save", Counts.UserShotOutcomeSaveCount),
            ("Block", Counts.UserShotOutcomeBlockCount), ("HitFrame", Counts.UserShotOutcomeHitFrameCount),
        ];
        // Each name is repeated as often as it was counted, so a double count reads "SaveSave" and
        // fails just as a wrong outcome does.
        Assert.Equal(outcome, string.Concat(counted.SelectMany(entry => Enumerable.Repeat(entry.Name, entry.Count))));
    }

    [Fact]
    public void GoalsPeriodsAndTheMatchAreReportedWithWhatTheHumanDid()
    {
        Front.Start();
        Beaconry.Enabled = true;
        Beaconry.DataSendInterval = TimeSpan.FromSeconds(1);
        match = Front.PlayLadder().UntilState(StatePaths.InPlay, within: 60);
        var controls = match.Observers.OfType<HumanGameControls>().Single();
        // Both presses count as pressed but just one as held, so the limit for holding lies
        // between these two times.
        foreach (float held in (float[])[0.2f, 0.5f])
        {
            controls.OnActionTriggeredPokeCheckChaseStart.Raise();
            match.For(held);
            controls.OnActionTriggeredPokeCheckChaseEnd.Raise();
        }
        match.PossessionPlayer = match.AITeam.GetActivePlayer(PlayerPosition.Center);
        // The puck goes into the AI team's net, which gives the human the 1-0 that all three
        // reports must carry.
        match.PutInNet(match.AITeam).UntilState(StatePaths.StopPlayGoal).StateManager.StateMachine.SetState(StatePaths.PostMatch);
        match.Clock.onEndPeriod.Raise();
        Front.Leave(match.For(1));
        Front.Settle(2);

        foreach (string name in (string[])["GOAL_SCORED", "PERIOD_END", "PLAYED_GAME"])
            Assert.Matches("userscore=1 aiscore=0 .* pokepressed=2 pokeheld=1 .* faceofflostlate=1 ", Report(name));
        Assert.Contains("userscored=1", Report("GOAL_SCORED"));
        Assert.Contains("period=1", Report("PERIOD_END"));
    }

    [Fact]
    public void TwoTapsFarFromThePuckBringTheTipToHold()
    {
        const string Tip = "Stop steering and hold it to chase and poke";
        match = Play.InPlay(options: Hands.HumanAtHome);
        for (int tap = 0; tap < 2; tap++)
        {
            Assert.DoesNotContain(Tip, Hands.Shown);
            // The puck is put back at the same spot before each tap, so that play in between can't
            // bring it near.
            match.Launch(new(11, 0.02f, 20), Vector3.Zero).For(0.1f);
            Hands.Tap(Key.L);
            match.For(0.1f);
        }
        Assert.Contains(Tip, Hands.Shown);
        match.For(2.5f);
        Assert.DoesNotContain(Tip, Hands.Shown);
    }

    /// <summary>
    /// Single makes a missing report fail here, and a repeated one too.
    /// </summary>
    static string Report(string name) => Composition.Platform.Analytics.Journal.Lines.Select(line => line.Text)
        .Single(line => line.StartsWith($"event {name}"));
}

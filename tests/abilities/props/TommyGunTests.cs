using Blueline.Tools;

namespace Blueline.Tests;

public class TommyGunTests
{
    readonly Power power = new("MyLittleFriend");
    readonly List<(Puck Puck, float At)> fired = [];

    public TommyGunTests()
    {
        power.Match.OnPuckTommyGunFired.Add(this, (puck, _) => fired.Add((puck, Time.Now)));
        power.Match.OnTommyGunFinalPuckShot.Add(this, _ => fired.Add((power.Match.Puck, Time.Now)));
        foreach (var opponent in power.Opponent.team.ActiveRinkPlayers.Where(player => player.IsOutfield))
            AbilityScripts.Place(opponent, opponent.RinkPosition with { Y = 0 });
    }

    [Fact]
    public void FivePucksLeaveInOneBurstAndTheLastIsTheMatchsOwn()
    {
        power.OpposingGoalie.playerData.HP = 10_000;
        power.OpposingGoalie.energy.SetEnergy(10_000, null, true);
        power.Fire().UntilFinish();

        Assert.Equal([true, true, true, true, false], fired.Select(shot => shot.Puck is PuckTommyGun));
        Assert.All(fired.Zip(fired.Skip(1)), pair => Assert.Equal(0.07f, pair.Second.At - pair.First.At, 0.02f));
        Assert.True(power.Match.Puck.Shot is { ShotType: PuckShot.ShotTypes.Special, InProgress: true });
        Assert.True(power.Caster.Stick!.ActiveSelf && !power.Effect.Active);
        Assert.True(power.OpposingGoalie.Energy < 9_950);
        power.Match.Until(() => PropScenes.Shown<PuckTommyGun>() is [], within: 3);
    }

    [Fact]
    public void AnExtraPuckHurtsEvenATeamMateAndGlancesBackUpTheRink()
    {
        var mate = power.Caster.team.GetActivePlayer(PlayerPosition.LeftWing)!;
        power.Fire().UntilAction().Match.Until(() => fired is not [], within: 0.1f);
        var puck = fired[0].Puck;
        float speed = puck.GetVelocity().Length(), before = mate.Energy;
        AbilityScripts.Place(mate, puck.RinkPosition + puck.GetRinkVelocity().Normalized() * 3);

        power.Match.Until(() => mate.Energy < before, within: 2);
        Assert.Equal(speed / 3, puck.GetVelocity().Length(), 0.5f);
        float hitAt = MathF.Abs(puck.Position.Z);
        float hitTime = Time.Now;
        power.Match.Until(() => Time.Now > hitTime + 0.3f);
        Assert.True(MathF.Abs(puck.Position.Z) < hitAt - 0.5f);
        Assert.Equal(power.Caster.energy.ScaledHP, power.Caster.Energy);
    }

    [Fact]
    public void AnExtraPuckInTheNetBecomesTheMatchsPuckAndScoresOnce()
    {
        power.OpposingGoalie.energy.SubtractEnergy(10_000, 1, null, false);
        power.OpposingGoalie.stateManager.StartSmashChecked(null);
        int goals = 0, buzzers = 0;
        foreach (var end in power.Match.Stadium.teamObjects) end.goal.onPuckEnteredGoal.Add(this, (_, _) => buzzers++);
        power.Match.StateManager.goalKeeping.OnGoalScored.Add(this, _ => goals++);
        power.Match.For(0.1f);
        AbilityScripts.Place(power.OpposingGoalie, new(8, 20));
        power.Fire().Match.UntilState(StatePaths.StopPlayGoal, within: 6);
        Assert.InRange(MathF.Abs(power.Match.Puck.Position.Z), RinkConstants.kGoalLineOffset, 28.3f);
        power.Match.For(1);

        var shot = power.Match.MatchStats.ScoringShotsOf(power.Caster.team).Single();
        Assert.Equal((power.Caster, PuckShot.ShotTypes.Special), (shot.ScoringPlayer, shot.ShotType));
        Assert.Equal(1, goals);
        Assert.Equal(1, buzzers);
        Assert.DoesNotContain(fired, shot => shot.Puck == power.Match.Puck);
    }

    [Fact]
    public void AGoalAfterTheBurstPutsTheMatchsPuckIntoTheNetToo()
    {
        power.Fire().UntilFinish().Match.Launch(new(5, 0, 0), Vector3.Zero);
        var late = (PuckTommyGun)fired[3].Puck;
        late.Enable();
        late.ResetPuck(power.Opponent.team.CurrentTeamObjects.goal.Owner.TransformPoint(new(0, 0.1f, -0.5f)));

        power.Match.UntilState(StatePaths.StopPlayGoal, within: 0.1f);

        Assert.InRange(MathF.Abs(power.Match.Puck.Position.Z), RinkConstants.kGoalLineOffset, 28.3f);
    }

    [Fact]
    public void EachReplayShowsTheExtraPucksAsTheyFlewAndLeavesNoneBehind()
    {
        var match = power.Match.ShowReplays();
        var recorder = match.RecorderManager;
        for (int burst = 0; burst < 2; burst++)
        {
            power.Again();
            AbilityScripts.Place(power.OpposingGoalie, new(8, 20));
            power.Fire().UntilAction();

            // In slow motion several frames count as one moment, of which the first is recorded.
            Dictionary<float, List<Vector3>> seen = [];
            match.Until(() =>
            {
                seen.TryAdd(recorder.Duration, Flying());
                return recorder.RecordMode == Mode.Stop;
            });
            Assert.Contains(seen.Values, pucks => pucks.Count > 1);

            match.UntilState(StatePaths.Replay).Until(() => Flying() is not []);
            Assert.False(power.Caster.Stick!.ActiveSelf);
            foreach (var (moment, pucks) in seen)
            {
                recorder.PlaybackTime = moment + 0.001f;
                var shown = Flying();
                Assert.Equal(pucks.Count, shown.Count);
                Assert.All(pucks.Zip(shown, Vector3.Distance), distance => Assert.InRange(distance, 0, 0.1f));
            }

            recorder.PlaybackTime = seen.Last(frame => frame.Value is not []).Key;
            match.StateManager.Skip(canTransition: false);
            Assert.Empty(Flying());
            Assert.True(power.Caster.Stick.ActiveSelf);
        }
        Assert.Equal(2, power.Caster.team.score);

        static List<Vector3> Flying() => [.. PropScenes.Shown<PuckTommyGun>().Select(puck => puck.Owner.Position)];
    }

    [Fact]
    public void APokeCheckEndsTheBurst()
    {
        power.Fire().Match.Until(() => fired.Count == 2, within: 6);
        power.Match.OnPokeCheckHitInRange.Raise(power.Opponent, power.Caster);
        power.Match.For(0.7f);
        Assert.Equal(2, fired.Count);
        Assert.False(power.Caster.stateManager.SpecialAbilityInProgress);
    }
}

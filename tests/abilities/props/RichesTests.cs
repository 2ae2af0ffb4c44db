using Blueline.Tools;

namespace Blueline.Tests;

public class RichesTests
{
    [Fact]
    public void HeapsAreDroppedThreeMetresApartAndOutlastTheEffectByTheirOwnTime()
    {
        var power = new Power("RichesBeyondCompare").Fire().UntilFinish().StandStill();
        power.Match.Launch(new(-11, 0, -20), Vector3.Zero).For(2);
        var first = Assert.Single(PropScenes.Shown<HeapOfCoins>());
        Assert.Equal(power.Caster.team.teamData.ActiveKit!.BaseColour, first.ObjectHighlighter.tint);

        power.Drive(power.Caster, new(9, -12), 8, seconds: 2);
        Assert.InRange(PropScenes.Shown<HeapOfCoins>().Count, 4, 6);

        power.StandStill().Match.Until(() => !power.Effect.Active, within: 7);
        Assert.NotEmpty(PropScenes.Shown<HeapOfCoins>());
        power.Match.Until(() => PropScenes.Shown<HeapOfCoins>() is [], within: first.Duration + 0.5f);
    }

    [Theory, InlineData(100, AnimationState.BodyCheckedLose), InlineData(10, AnimationState.SmashChecked)]
    public void AnOpponentFallsOverAHeapAndLosesThePuckWhereATeamMateSkatesThrough(float energy, AnimationState fall)
    {
        var power = new Power("RichesBeyondCompare").Fire().UntilFinish();
        power.Match.Launch(new(-11, 0, -20), Vector3.Zero).For(0.3f);
        var heap = PropScenes.Shown<HeapOfCoins>()[0];
        var runUp = heap.Owner.Position.WorldToRinkVector() - new Vector2(0, 3);
        AbilityScripts.Place(power.Caster, new(10, -10));

        var mate = power.Caster.team.GetActivePlayer(PlayerPosition.LeftWing)!;
        power.Drive(mate, runUp, 10, seconds: 0.5f);
        Assert.Equal((AnimationState.Skate, heap.FullSizeScale), (mate.Motion.CurrentAnimationState, heap.Scale));

        AbilityScripts.Place(mate, new(-10, -10));
        power.Opponent.energy.SetEnergy(energy, null, true);
        power.Match.PossessionPlayer = power.Opponent;
        power.Drive(power.Opponent, runUp, 10, seconds: 0.5f);
        power.Match.For(0.1f);
        Assert.Equal(fall, power.Opponent.Motion.CurrentAnimationState);
        Assert.Equal(MathF.Max(energy - heap.EffectDamage, 0), power.Opponent.Energy, 3f);
        Assert.NotEqual(power.Opponent, power.Match.Puck.PossessionPlayer);
        power.Match.Until(() => !heap.Owner.ActiveSelf, within: 0.3f);
    }
    [Fact]
    public void ThePuckOfAFaceoffIsNotDroppedOnCoins()
    {
        var power = new Power("RichesBeyondCompare").Fire().UntilFinish();
        power.Drive(power.Caster, new(9, -12), 8, seconds: 2);
        var heaps = PropScenes.Shown<HeapOfCoins>();
        heaps.ForEach(heap => heap.Duration = 1000);
        heaps[0].Owner.Position = new(0.3f, 0, -0.3f);

        power.Match.SoundHorn().UntilState(StatePaths.Faceoff, within: 60).For(0.5f);
        Assert.Equal(heaps[1..], PropScenes.Shown<HeapOfCoins>());
    }
}

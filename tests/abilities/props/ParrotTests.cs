namespace Blueline.Tests;

public class ParrotTests
{
    const string Polly = "PrettyPollyStrikesAgain";

    [Fact]
    public void TheParrotTakesThePuckOffAnOpponentsStickAndBringsItToItsOwner()
    {
        var power = new Power(Polly).Fire();
        var (match, puck) = (power.Match, power.Match.Puck);
        var lay = puck.Position;
        var parrot = PropScenes.Shown<Parrot>().Single().Owner;
        Assert.Equal(lay.X - 3 * Maths.Sign(lay.X), parrot.Position.X, 0.3f);

        match.For(1.4f);
        Assert.Equal(power.Opponent, puck.PossessionPlayer);
        match.For(1.1f);
        Assert.True(puck.Position.Y > 0.6f && Vector3.Distance(puck.Position, parrot.Position) < 0.3f);

        var carried = puck.Position;
        match.Until(() =>
        {
            Assert.InRange(Vector3.Distance(carried, puck.Position), 0, 0.5f);
            carried = puck.Position;
            return match.PossessionPlayer is not null;
        }, within: 0.6f).For(0.3f);
        Assert.Equal(power.Caster, puck.PossessionPlayer);
        Assert.True(!puck.Frozen && puck.Position.Y < 0.1f && Vector3.Distance(puck.Position, power.Caster.Position) < 2);
    }

    [Theory, InlineData(1.3f), InlineData(2.5f)]
    public void APirateKnockedOutOfHerCallLeavesThePuckOnTheIce(float after)
    {
        var power = new Power(Polly);
        var puck = power.Match.Launch(power.Caster.Position + new Vector3(5, 0, -3), Vector3.Zero).Puck;
        power.Fire().Match.For(after);
        power.Caster.stateManager.StartSmashChecked(null);
        power.Match.For(0.1f);
        power.StandStill().Match.For(0.6f);

        Assert.Empty(PropScenes.Shown<Parrot>());
        Assert.True(puck is { Frozen: false, PossessionPlayer: null, Position.Y: < 0.1f, Owner.ActiveInHierarchy: true });
    }

    [Fact]
    public void ThePuckMustComeWellIntoRangeAndMayThenDriftOutALittle()
    {
        var power = new Power(Polly);
        bool OfferedAt(float metres)
        {
            power.Match.Puck.Position = power.Caster.Position - Vector3.UnitZ * metres;
            return power.Effect.IsPossibleDueToSpecificAbilityCriteria;
        }
        Assert.Equal([false, false, true, true, false], ((float[])[12, 8.7f, 8.5f, 9.4f, 9.5f]).Select(OfferedAt));
    }

    [Fact]
    public void TheParrotJoinsItsOwnersTauntAndNobodyElses()
    {
        var power = new Power(Polly);
        power.Match.OnTaunt.Raise(power.Opponent);
        Assert.Empty(PropScenes.Shown<Parrot>());
        power.Match.OnTaunt.Raise(power.Caster);
        Assert.Equal(power.Caster.Owner, PropScenes.Shown<Parrot>().Single().Owner.Parent);
        power.Match.OnTauntFinish.Raise(power.Caster);
        Assert.Empty(PropScenes.Shown<Parrot>());
    }
}

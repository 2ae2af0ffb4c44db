namespace Blueline.Tests;

public class AbilityCourseTests
{
    public static TheoryData<string> Performed =>
        [.. Abilities.Definitions.Where(one => one.State is not null).Select(one => one.Name)];

    [Theory, MemberData(nameof(Performed))]
    public void TimeFreezesAtTheStartAndTheCooldownWaitsForIt(string ability)
    {
        var power = new Power(ability).Fire();
        float cooldown = power.Ability.CooldownDuration;
        Assert.All(power.Match.StateManager.ActiveRinkPlayers, player => Assert.Equal(player != power.Caster, player.Frozen));

        power.Match.For(0.3f);
        Assert.True(power.TimeFrozen);
        Assert.Equal(cooldown, power.Ability.CooldownTimeRemaining);

        power.UntilAction().UntilUnfrozen().UntilFinish();
        Assert.Equal(["start", "action"], power.Moments[..2]);
        Assert.DoesNotContain(power.Match.Players, player => player.Frozen);
        Assert.False(power.Ability.IsTriggerable);
    }
}

/*
 * Exercises what the abilities have in common: their tables, cooldowns, the button and keys that
 * fire them, the computer's use of them and the camera. The first two tests read content without
 * playing. Most of the others build a Power, which stages a match with one equipped home skater,
 * the caster, and then let simulated time run through Match.For or the Until methods before
 * reading the state. Nothing happens between two such calls, so the order of setting a value,
 * running time and asserting decides what a test proves.
 */
using System.Text.RegularExpressions;
using Blueline.Tools;

namespace Blueline.Tests;

public class FrameworkTests
{
    /// <summary>
    /// Each row gives a regular expression, the text that replaces its matches and a part of the
    /// message expected. The first one cuts the leading number out of a cooldown list, so that four
    /// are left where five levels need one each. The row on "group" writes the key twice, which has
    /// to be reported with its line.
    /// </summary>
    [Theory]
    [InlineData("\"cooldown\": \\[\\d+, ", "\"cooldown\": [", "RocketSkates: \"cooldown\" needs a number for each of the 5")]
    [InlineData("\"effectDuration\": \\[[\\d.]+", "\"effectDuration\": [999", "ShinobiSkills: \"effectDuration\" must be below")]
    [InlineData("\"buffAmount\": \\[", "\"buffAmount\": [-", "RocketSkates: \"buffAmount\" must not be below 0")]
    [InlineData("initialEnergyBoost", "boost", "MightyShout: \"initialEnergyBoost\" is missing")]
    [InlineData("\"levels\": \\{", "\"levels\": { \"luck\": [],", "RocketSkates: \"luck\" is unknown")]
    [InlineData("\"WithPuck\", ", "", "RocketSkates: \"available\"")]
    [InlineData("Mover", "Shaker", "$.RocketSkates.group")]
    [InlineData("\"group\"", "\"group\": \"Mover\", \"group\"", "$.RocketSkates.group (line 3): Duplicate")]
    [InlineData("MightyShout", "MightyWhisper", "MightyWhisper: this family has no such ability")]
    public void AFaultInAnAbilityTableNamesItsPlace(string pattern, string wrong, string complaint)
    {
        // The loader itself is not kept; the call is here only for what it sets up before the
        // table is parsed by hand.
        Play.NewLoader();
        // Replace changes all matches, not just the first, so several abilities can be damaged at
        // once while the message is checked for one place. A pattern that no longer matches would
        // leave the table intact, and a valid table fails the test at Assert.Throws.
        string json = Regex.Replace(File.ReadAllText($"{Assets.ContentFolder}/tables/abilities/Boosts.json"), pattern, wrong);
        // Throws accepts exactly ContentException; another exception escaping from the parser
        // fails the test.
        string message = Assert.Throws<ContentException>(() => Abilities.Parse("Boosts", json)).Message;
        Assert.Contains("content/tables/abilities/Boosts.json", message);
        Assert.Contains(complaint, message);
    }

    [Fact]
    public void EveryPowerHasItsIconAndTextsAndATeamToTryItWith()
    {
        var loader = Play.NewLoader(abilities: true);
        Assert.Equal(Abilities.Definitions.Count, Abilities.All.Count);
        Assert.Throws<ContentException>(() => Abilities.Named("Juggling"));
        Assert.All(Abilities.All.Values, ability =>
        {
            Assets.RequireFile<Texture>($"Sprites/{ability.IconName}");
            Assert.NotNull(Localisation.Find(ability.I2NameTerm));
            string description = Localisation.Find(ability.I2DescTerm)!;
            // A placeholder in the text needs a number to fill it. GetEffectAmount and its two
            // siblings return null where an ability has no such value, and level index 0 is asked
            // for all of them.
            Assert.False(description.Contains("{EffectAmount}") && ability.GetEffectAmount(0) is null);
            Assert.False(description.Contains("{EffectDuration}") && ability.GetEffectDuration(0) is null);
            Assert.False(description.Contains("{EffectMultiplier}") && ability.GetEffectMultiplier(0) is null);
            // Equality checks both directions: an ability with a state to perform must mention its
            // cooldown, and one without a state must not.
            Assert.Equal(SpecialAbilityLookup.GetStateType(ability.GetType()) is not null, description.Contains("{Cooldown}"));
        });

        // Players without an ability yield null here, which does no harm because the sequence is
        // only subtracted from the lookup's keys below.
        var onTeams = loader.Teams.teams.SelectMany(team => team.PlayerData).Select(player => player.SpecialAbility?.GetType());
        int performed = Abilities.Definitions.Count(definition => definition.State is not null);
        Assert.Equal(performed, SpecialAbilityLookup.DataToStateLookup.Count);
        // What remains after the subtraction are abilities that can be performed but that no
        // player on a team has, so none may remain.
        Assert.Empty(SpecialAbilityLookup.DataToStateLookup.Keys.Except(onTeams));
    }

    [Fact]
    public void TheMusicOfAnAbilityEndsWhenItIsBrokenOffBeforeItsAction()
    {
        var power = new Power("RocketSkates").Fire();
        var music = power.Caster.Owner.Below<PlayerAudio>()!.AudioSourcePlayerMusic;
        Assert.NotEmpty(music.Voices);

        // One millisecond is left, so the period runs out while the ability is still between its
        // start and its action. That Moments holds only "start" afterwards proves the break came
        // early enough, and that no finish was announced either.
        power.Match.Clock.remainingTime = 0.001f;
        power.Match.For(0.5f);

        Assert.Equal(["start"], power.Moments);
        Assert.Empty(music.Voices);
    }

    [Fact]
    public void ALoosePuckStandsStillAndFliesOnAfterwards()
    {
        var power = new Power("HealingWave");
        power.Match.Launch(new(0, 0.05f, 0), new(8, 0, 0));
        power.Fire();
        // Taken after Fire, when time is already frozen, because the puck may still slide until
        // then.
        var held = power.Match.Puck.Position;
        power.UntilAction();
        Assert.Equal(held, power.Match.Puck.Position);
        // At a speed of 8 along X the puck can cover about 1.6 in 0.2 seconds. The range from 1 to
        // 2 leaves room for friction and for a step more or less.
        power.UntilUnfrozen().Match.For(0.2f);
        Assert.InRange(power.Match.Puck.Position.X - held.X, 1, 2);
    }

    /// <summary>Or the computer, which leaves a new carrier alone at first, would fall upon him as soon as it can move.</summary>
    [Fact]
    public void ACarriersTimeWithThePuckStandsStillTooWhileTimeIsFrozen()
    {
        var power = new Power("RocketSkates").Fire();
        var possession = power.Match.StateManager.possessionKeeping;
        float held = possession.PossessionPlayerRealtime;
        power.UntilUnfrozen();
        // The tolerance of 0.04 is a little more than two steps of 1/60 second, enough for the
        // steps in which the freeze begins and ends but far less than the whole freeze.
        Assert.Equal(held, possession.PossessionPlayerRealtime, 0.04f);
        power.Match.For(0.2f);
        Assert.Equal(held + 0.2f, possession.PossessionPlayerRealtime, 0.04f);
    }

    [Fact]
    public void TheCooldownRunsOnlyInPlayAndAnnouncesItsEndOnce()
    {
        var power = new Power("HealingWave").Fire().UntilFinish();
        int finishes = 0;
        power.Match.OnSpecialCooldownFinish.Add(this, _ => finishes++);
        // One second is short enough to run out within either of the two-second waits below, so
        // only the stoppage can keep it from ending in the first.
        power.Ability.CooldownTimeRemaining = 1;
        power.Match.PutInNet(power.Caster.team);
        // Read after the goal, since scoring it may itself take some time off the cooldown. From
        // here on the value must not change at all.
        float left = power.Ability.CooldownTimeRemaining;
        power.Match.For(2);
        Assert.Equal(left, power.Ability.CooldownTimeRemaining);
        power.UntilPlay().Match.For(2);
        // The second wait lasts longer than what was left, so the end must have been announced,
        // and the count of 1 shows that it was not repeated in later steps.
        Assert.Equal((1, true), (finishes, power.Ability.IsCooldownFinished));
    }

    [Fact]
    public void ACooldownOfNoLengthIsOverAndTheTutorialCanRestoreTheRealOne()
    {
        var ability = new Power("Howitzer").Ability;
        // The call returns the duration that was in force before, which is the only way the test
        // gets hold of the real one. With a duration of 0 the normalised remainder must come out
        // as 0 and not as the result of a division by zero.
        float real = ability.SetTutorialCooldownOverrides(remaining: 1, duration: 0);
        Assert.Equal((true, 0), (ability.IsTriggerable, ability.CooldownTimeRemainingNormalised));
        // The remaining time is given as a share of the duration: 0.5 of the real cooldown leaves
        // real / 2 seconds, and the ability is blocked again.
        ability.SetTutorialCooldownOverrides(remaining: 0.5f, real);
        Assert.Equal((false, real / 2), (ability.IsTriggerable, ability.CooldownTimeRemaining));
    }

    /// <summary>
    /// The Howitzer rows change one condition at a time: it is offered 12 metres before the goal
    /// with the puck, but not from 35 metres and not without the puck. RocketSkates has no such
    /// limit at 35 metres, and HealingWave is offered while the opponent has the puck.
    /// </summary>
    [Theory]
    [InlineData("Howitzer", 12, true, true), InlineData("Howitzer", 35, true, false), InlineData("Howitzer", 12, false, false)]
    [InlineData("RocketSkates", 35, true, true), InlineData("HealingWave", 35, false, true)]
    [InlineData("Zimbus3000", 12, true, false)]
    public void AnAbilityIsOfferedWhereAndWhenItsTableSays(string name, float metresBeforeGoal, bool withPuck, bool offered)
    {
        var power = new Power(name);
        AbilityScripts.Stage(power.Caster, metresBeforeGoal);
        if (!withPuck) power.Match.PossessionPlayer = power.Opponent;
        Assert.Equal(offered, power.Ability.IsTriggerable);
    }

    [Fact]
    public void AKnockOutBetweenButtonAndStateBlocksNobody()
    {
        var power = new Power("Howitzer");
        power.Ability.Release();
        // No time passes between Release and this line, so his energy is gone before the ability's
        // state can begin. The press must then lapse without a start and without leaving the
        // immunity or the block on other abilities behind.
        power.Caster.energy.SetEnergy(0, null, fromRegen: false);
        power.Match.For(0.5f);
        Assert.Empty(power.Moments);
        Assert.False(power.Caster.immuneToChecks || power.Match.SpecialAbilityManager.BlockOtherSpecialAbilities);
    }

    /// <summary>
    /// Null stands for a click with the mouse on the button.
    /// </summary>
    [Theory, InlineData(Key.I), InlineData(Key.PadNorth), InlineData(null)]
    public void TheHumanFiresByKeyPadOrMouseAndTheButtonGreysHisPortrait(Key? key)
    {
        var power = new Power("RocketSkates", options: Hands.HumanAtHome);
        var button = World.Find<SpecialButton>()!;
        // Inactive objects are included so that the ring is found whether or not it is lit at this
        // moment.
        var ring = power.Ability.Owner.Below<ObjectHighlighter>(includeInactive: true)!.Owner;
        power.Match.For(0.1f);
        Assert.True(ring.ActiveSelf && button.PlayerImage.Sprite is not null);

        if (key is { } pressed) Hands.Tap(pressed);
        else Hands.Click(button.FillImage.Rect.ScreenCenter);
        // Fire is not used, because the press has to come from the input above. Moments is still
        // empty from the constructor, so UntilAction cannot be satisfied by an earlier use.
        power.UntilAction().UntilFinish().Match.For(0.1f);
        Assert.False(ring.ActiveSelf);
        Assert.Equal(ArcadeCharacterCard.Greyed, button.PlayerImage.Color);
    }

    [Theory, InlineData(Key.I), InlineData(Key.PadNorth), InlineData(null)]
    public void WhileTheOwnGoalieHoldsThePuckNoButtonShowsAPowerAndNoKeyFiresOne(Key? key)
    {
        var power = new Power("HealingWave", options: Hands.HumanAtHome);
        var match = power.Match;
        // The spot is remembered while the button still shows the caster, so that the later click
        // lands where a player would have aimed.
        var place = World.Find<SpecialButton>()!.FillImage.Rect.ScreenCenter;
        Assert.Same(power.Caster, World.Find<SpecialButton>()!.Player);
        match.PuckGoesLoose();
        match.PossessionPlayer = power.Caster.team.GetActivePlayer(PlayerPosition.Goalie)!;
        match.For(0.1f);
        // The ability itself would still accept a press. Without this check the empty Moments
        // below could come from the ability's own conditions instead of from the button and keys.
        Assert.True(power.Ability.IsTriggerable);

        if (key is { } pressed) Hands.Tap(pressed);
        else Hands.Click(place);
        match.For(0.3f);
        Assert.Empty(power.Moments);
    }

    [Fact]
    public void TheButtonShowsAPowerThatARewindHasGivenBackAndThatWasReadyBeforeAStop()
    {
        var power = new Power("RocketSkates", options: Hands.HumanAtHome);
        var button = World.Find<SpecialButton>()!;
        power.Fire().UntilFinish().Match.For(0.1f);
        Assert.Equal("Cooling", button.Animator.CurrentPath());

        // The order matters: the power has been used once, the rewind gives it back, and the
        // manual stop then meets a power that is already ready. It is not fired again in between.
        foreach (Action stop in (Action[])[power.Match.StateManager.StopPlayRewind, power.Match.StateManager.StopPlayManual])
        {
            stop();
            power.Match.UntilState(StatePaths.Faceoff, within: 10);
            power.UntilPlay();
            // The faceoff has moved the skaters, so the caster is put back where his ability is on
            // offer.
            AbilityScripts.Stage(power.Caster);
            power.Match.For(0.1f);
            Assert.Equal("Ready", button.Animator.CurrentPath());
        }
    }

    [Fact]
    public void TheComputerUsesItsAbilitiesAndTheMatchComesToItsEnd()
    {
        // A power that waits for its chance may find none in a single match.
        HashSet<string> users = [];
        for (int seed = 1; seed <= 2; seed++)
        {
            var match = Play.NewLoader(abilities: true, seed: seed).Start();
            match.OnSpecialAbilityStart.Add(this, start => users.Add(start.Player.playerData.FullName));
            match.ToTheEnd();
        }
        // Names are collected over both matches, and the set counts a player once however often he
        // uses his ability.
        Assert.Equal(6, users.Count);
    }

    [Theory]
    [InlineData("Howitzer", true, 1), InlineData("Howitzer", true, 2), InlineData("SuperPowerShot", true, 2)]
    [InlineData("Howitzer", false, 1), InlineData("Howitzer", false, 2)]
    public void ASpecialShotIsWatchedInSlowMotionAtTheEndThatIsAttacked(string ability, bool human, int period)
    {
        var power = new Power(ability, options: human ? Hands.HumanAtHome : Play.Even);
        // The horn ends the first period, after which the teams change ends. Again sets the period
        // number back to 1 but leaves the ends as they are, which the check of forwardZValue
        // confirms.
        if (period == 2) power.Match.SoundHorn();
        power.Again().Fire().Match.For(0.7f);
        var view = power.Match.Stadium.camera!.Owner;
        // The sign of Z towards which the camera has to look: with the human at home it looks the
        // way the caster attacks, otherwise it faces him. In period 1 without a human, forward is
        // 1 and looks is -1.
        float forward = power.Caster.team.forwardZValue, looks = human ? forward : -forward;
        Assert.Equal(period == 1 ? 1 : -1, forward);
        // Multiplying by looks folds both directions into one test: the camera points almost
        // straight along the rink, and the caster is in front of it and not behind.
        Assert.True(view.Forward.Z * looks > 0.8f && (power.Caster.Position.Z - view.Position.Z) * looks > 0);

        power.UntilAction().Match.For(0.6f);
        Assert.Equal(MatchPresenter.kSlowMotionSpeedScale, Time.Scale);
        Assert.True(view.Forward.Z * looks > 0.7f && (power.Match.Puck.Position.Z - view.Position.Z) * looks > 0);
    }
}

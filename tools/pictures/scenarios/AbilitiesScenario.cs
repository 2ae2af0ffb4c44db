using Blueline.Tools;

namespace Blueline.Pictures;

/// <summary>Each ability in a match of its own, through the game's cameras: a row of four moments, or a strip of many.</summary>
public sealed class AbilitiesScenario : Scenario
{
    const string Strip = "strip", Computer = "computer", SecondPeriod = "second";
    const int Columns = 4, RowsPerSheet = 7, StripPictures = 16;
    const float StripInterval = 0.25f;

    public override string About =>
        $"[{Strip}] [{Computer}] [{SecondPeriod}] [name]...: four moments of each ability (use --size 480x270)";

    public override void Play(Studio studio, string[] arguments)
    {
        string[] names = [.. arguments.Except([Strip, Computer, SecondPeriod])];
        if (names is [])
            names = [.. Abilities.Definitions.Where(ability => ability.State is not null).Select(ability => ability.Name)];
        studio.Load();

        if (arguments.Contains(Strip))
            foreach (string name in names) studio.Save($"ability-{name}", Picture.Sheet(Take(name), Columns));
        else
            foreach (var (index, sheet) in names.Chunk(RowsPerSheet).Index())
                studio.Save($"abilities-{index + 1}", Picture.Sheet([.. sheet.SelectMany(Take)], Columns));

        List<Picture> Take(string name)
        {
            var plan = AbilityMoments.Of(name);
            var match = Begin(studio, name, human: !arguments.Contains(Computer), second: arguments.Contains(SecondPeriod));
            var caster = AbilityScripts.CasterOf(match);
            Caption(match, name);
            AbilityScripts.Stage(caster, plan.MetresBeforeGoal);
            match.Presenter.CurrentFollowCamera.ForceReset();
            studio.Frames(1);
            caster.specialAbility!.Release();
            if (!caster.stateManager.SpecialAbilityInProgress)
                throw new InvalidOperationException(
                    $"{name} did not start in {match.StateManager.StateMachine.CurrentPath}, "
                    + $"from {caster.stateManager.Animator.CurrentPath()}.");
            studio.Hold(Key.W, plan.SkatesOn);

            var pictures = arguments.Contains(Strip) ? TakeStrip(studio) : TakeMoments(studio, match, plan);
            studio.Hold(Key.W, false);
            match.OnExitRequest.Raise();
            studio.Until(() => match.IsDestroyed);
            return pictures;
        }
    }

    static Match Begin(Studio studio, string ability, bool human, bool second)
    {
        var match = studio.Start(new() { AwayTeam = 1, HomeTeamHuman = human }, loader =>
        {
            AbilityScripts.Equip(loader.Teams.teams[0], ability, level: 2);
            loader.Generator.Rules = Rulebooks.Arcade;
        });
        AbilityScripts.ForbidComputer(match);
        SkipToPlay();
        if (second)
        {
            match.StateManager.timeKeeping.remainingTime = 0.01f;
            studio.Seconds(1);
            SkipToPlay();
        }
        studio.Seconds(0.5f);
        return match;

        void SkipToPlay() => studio.Until(() =>
        {
            var states = match.StateManager;
            if (states.State(StatePaths.Intro).Active || states.State(StatePaths.Interval).Active) states.StateMachine.Skip();
            return states.timeKeeping.inPlay;
        });
    }

    /// <summary>The ability's name takes the place of the HUD, which would cover much of so small a picture.</summary>
    static void Caption(Match match, string ability)
    {
        foreach (var canvas in World.FindAll<Canvas>(includeInactive: true)) canvas.Enabled = false;
        var name = Style.Headline(Style.Term(Abilities.Named(ability).I2NameTerm), 56, Palette.Gold);
        match.Owner.Add(UiBuilding.Screen("Caption", ScreenOrder.Controls, name.Place(Anchor.Bottom, 0, 10, 900, 80)));
    }

    static List<Picture> TakeMoments(Studio studio, Match match, AbilityMoments plan)
    {
        bool acted = false;
        match.OnSpecialAbilityAction.Add(plan, _ => acted = true);
        var pictures = TakeAt(studio, plan.AfterStart);
        studio.Until(() => acted, mostSeconds: 10);
        return [.. pictures, .. TakeAt(studio, plan.AfterAction)];
    }

    static List<Picture> TakeStrip(Studio studio) =>
        TakeAt(studio, [.. Enumerable.Range(1, StripPictures).Select(index => index * StripInterval)]);

    static List<Picture> TakeAt(Studio studio, float[] seconds)
    {
        List<Picture> pictures = [];
        foreach (var (moment, before) in seconds.Zip([0, .. seconds]))
        {
            studio.Seconds(moment - before);
            pictures.Add(studio.Photograph());
        }
        return pictures;
    }
}

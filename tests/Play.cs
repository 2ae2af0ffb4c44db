using System.Runtime.CompilerServices;
using Blueline.Tools;

namespace Blueline.Tests;

/// <summary>A match without a window in a fresh, strict world: <c>var match = Play.Match(seed: 7); match.Until(…)</c>.</summary>
public static class Play
{
    /// <summary>The two equal teams at the same difficulty, both played by the computer.</summary>
    public static MatchOptions Even => new() { AwayTeam = 1 };

    /// <summary>For scenes that are staged by hand, which no referee would allow.</summary>
    public static void WithoutCalls(MatchGenerator generator) => generator.Rules = Rulebooks.Arcade.WithoutCalls;

    /// <summary>A generated match that stands in its intro.</summary>
    public static Match Match(int seed = 1, MatchOptions? options = null, Action<MatchGenerator>? prepare = null)
    {
        var loader = NewLoader(seed);
        prepare?.Invoke(loader.Generator);
        return loader.Start(options);
    }

    /// <summary>A match whose first faceoff has just been won.</summary>
    public static Match InPlay(int seed = 1, MatchOptions? options = null, Action<MatchGenerator>? prepare = null) =>
        Match(seed, options, prepare).UntilState(StatePaths.InPlay);

    /// <summary>A strict world with all content, and no scene yet.</summary>
    public static void NewWorld(int seed = 1, string? dataFolder = null)
    {
        new World(seed) { Strict = true, DataFolder = dataFolder }.OnLogged.Add(typeof(Play), line =>
        {
            if (line.Level != Log.Level.Info) Console.WriteLine($"{line.Level}: {line.Text}");
        });
        Catalog.Register();
    }

    /// <summary>A new world in which only the loader stands. Nobody has his ability unless that is asked for.</summary>
    public static TestLoader NewLoader(int seed = 1, bool abilities = false)
    {
        NewWorld(seed);
        if (!abilities) AbilityScripts.Disarm(TeamContent.Teams.teams);
        World.Current.Scenes.Load(MatchContent.BareLoaderScene);
        return Loader();
    }

    /// <summary>
    /// Waits for the loader, which comes back after every match. Replays wait for a key, so a test has to ask for them.
    /// </summary>
    public static TestLoader Loader()
    {
        Until(() => World.Find<TestLoader>() is not null, 1);
        var loader = World.Find<TestLoader>()!;
        loader.Generator.ReplayEnabled = false;
        return loader;
    }

    public static Match Start(this TestLoader loader, MatchOptions? options = null)
    {
        bool generated = false;
        loader.Generator.OnMatchGenerated.Add(loader, () => generated = true);
        loader.Play(options ?? Even);
        Until(() => generated, 5);
        loader.Generator.OnMatchGenerated.Remove(loader);
        return loader.Generator.GeneratedMatch!;
    }

    /// <summary>Steps until the condition holds, and fails when that takes longer than so many real seconds.</summary>
    public static void Until(Func<bool> condition, float within, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (int frames = 0; !condition(); frames++)
        {
            if (frames > within * 60)
                Assert.Fail(
                    $"Seed {World.Current.Seed}: not within {within} s: {what} (in {World.Find<Match>()?.Path ?? "no match"})");
            World.Current.Step();
        }
    }

    extension(Match match)
    {
        /// <summary>The dotted path of the present state, such as "Period.OutOfPlay.Faceoff".</summary>
        public string Path => match.StateManager.StateMachine.CurrentPath;

        public TimeKeeping Clock => match.StateManager.timeKeeping;
        public List<Player> Players => match.StateManager.AllPlayers;

        public Match Until(Func<bool> condition, float within = 60,
            [CallerArgumentExpression(nameof(condition))] string what = "")
        {
            Play.Until(condition, within, what);
            return match;
        }

        public Match UntilState(string path, float within = 30) => match.Until(() => match.Path == path, within, path);

        /// <summary>Plays to the teardown, calling back after every frame of the living match.</summary>
        public Match ToTheEnd(Action? eachFrame = null, float within = 1200) => match.Until(() =>
        {
            if (!match.IsDestroyed) eachFrame?.Invoke();
            return match.IsDestroyed;
        }, within, "the end of the match");

        public Match For(float seconds)
        {
            for (int frames = (int)MathF.Round(seconds * 60); frames > 0; frames--) World.Current.Step();
            return match;
        }

        /// <summary>Takes the puck from whoever has it and sets it flying.</summary>
        public Match Launch(Vector3 from, Vector3 velocity)
        {
            match.PuckGoesLoose();
            match.Puck.ResetPuck(from);
            match.Puck.SetVelocity(velocity);
            return match;
        }

        /// <summary>A goal by this player: he has the puck last, and it lands in the net that he attacks.</summary>
        public Match Score(Player scorer)
        {
            match.PossessionPlayer = scorer;
            return match.PutInNet(scorer.team.OpposingTeam);
        }

        public Match PutInNet(Team defenders)
        {
            MatchScripts.DropPuckIntoNet(defenders);
            return match.UntilState(StatePaths.StopPlayGoal, within: 0.1f);
        }

        /// <summary>Lets the clock of the running period run out.</summary>
        public Match SoundHorn()
        {
            match.UntilState(StatePaths.InPlay).Clock.remainingTime = 0.01f;
            return match.UntilState(StatePaths.EndPeriod, within: 0.1f);
        }
    }
}

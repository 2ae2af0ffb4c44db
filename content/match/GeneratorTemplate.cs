namespace Blueline.Content;

/// <summary>The generator, with all that it puts into a match.</summary>
static class GeneratorTemplate
{
    static readonly string[] Observers = ["MatchHUD", "HumanControls", "CelebrateParticles"];

    public static SceneObject Build()
    {
        var match = MatchGenerator();
        match.TeamGenerator.BuildSubstitutes = Benches.Substitutes;
        return New("Match generator", match, match.TeamGenerator, match.NormalPlayerGenerator, match.GoaliePlayerGenerator);
    }

    static MatchGenerator MatchGenerator() => new()
    {
        TeamGenerator = Generators.ForTeams(),
        NormalPlayerGenerator = PlayerTemplates.SkaterGenerator(),
        GoaliePlayerGenerator = PlayerTemplates.GoalieGenerator(),
        MatchPrefab = new(MatchTemplate.Build),
        PuckPrefab = new(PuckTemplate.Build),
        PlayerEnabledStateRecorderPrefab = new(() => New("On the ice", new PlayerEnabledStateRecorder())),
        AudioPrefab = Assets.Require<Template>("MatchAudio"),
        Rules = Rulebooks.League,

        // One attack. It is also as much as a rewind can show.
        ReplayDuration = 6,
        OtherObserverPrefabs =
            [.. Observers.Select(Assets.Load<Template>).OfType<Template>(), new(GlassShockwaves), new(Counting)],
        AwayTeamSetup = { ForwardZValue = -1 },
    };

    static SceneObject Counting() => New("Metrics", new MetricsMatchObserver());
    static SceneObject GlassShockwaves() => New("Glass shockwaves", new GlassShockwaveMatchObserver());
}

namespace Blueline.Content;

/// <summary>The generator, with all that it puts into a match.</summary>
static class GeneratorTemplate
{
    static readonly string[] Observers = ["MatchHUD", "HumanControls", "CelebrateParticles"];

    public static SceneObject Build() => New("Match generator", new MatchGenerator
    {
        TeamGenerator = Assets.Require<TeamGenerator>("TeamGenerator"),
        NormalPlayerGenerator = Assets.Require<PlayerGenerator>("SkaterGenerator"),
        GoaliePlayerGenerator = Assets.Require<PlayerGenerator>("GoalieGenerator"),
        MatchPrefab = new(MatchTemplate.Build),
        PuckPrefab = new(PuckTemplate.Build),
        PlayerEnabledStateRecorderPrefab = new(() => New("On the ice", new PlayerEnabledStateRecorder())),
        AudioPrefab = Assets.Require<Template>("MatchAudio"),
        Rules = Rulebooks.League,
        OtherObserverPrefabs = [.. Observers.Select(Assets.Load<Template>).OfType<Template>(), new(GlassShockwaves)],
        AwayTeamSetup = { ForwardZValue = -1 },
    });

    static SceneObject GlassShockwaves() => New("Glass shockwaves", new GlassShockwaveMatchObserver());
}

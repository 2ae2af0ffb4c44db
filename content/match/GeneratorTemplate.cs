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
        OtherObserverPrefabs = [.. Observers.Select(Assets.Load<Template>).OfType<Template>()],
        Rules = Rulebooks.League,
        AwayTeamSetup = { ForwardZValue = -1 },
    });
}

namespace ZazovaZido;

/// <summary>
/// Starts a match of any two teams, which counts for nothing, and brings its own scene back when the match is gone.
/// </summary>
public sealed class TestLoader : Component
{
    public required Template MatchGeneratorPrefab;
    public required IReadOnlyList<string> StadiumScenes;
    public required TeamList Teams;
    public required IReadOnlyList<TeamDifficultySettings> TeamDifficultySettings;
    public required IReadOnlyList<TimeProfile> TimeProfiles;

    /// <summary>The form, and what is shown in its place while the match is built.</summary>
    public SceneObject? MainCanvas, LoadingCanvas;

    /// <summary>The one generator, which outlasts every scene.</summary>
    public MatchGenerator Generator { get; private set; } = null!;

    public void Play(MatchOptions options)
    {
        MainCanvas?.SetActive(false);
        LoadingCanvas?.KeepAcrossScenes();
        LoadingCanvas?.SetActive(true);
        MixerController.Instance?.SetInTransition();
        Choose(Generator.HomeTeamSetup, options.HomeTeam, options.HomeTeamDifficulty, options.HomeTeamHuman);
        Choose(Generator.AwayTeamSetup, options.AwayTeam, options.AwayTeamDifficulty, options.AwayTeamHuman);
        Generator.StadiumSceneName = StadiumScenes[options.StadiumScene];
        Generator.TimeProfile = TimeProfiles[options.TimeProfile];
        Generator.GenerateMatch(unloadActiveSceneFirst: false, loadAdditively: false);
    }

    protected override void Created()
    {
        Generator = World.Find<MatchGenerator>() ?? MatchGeneratorPrefab.Copy().Get<MatchGenerator>()!;
        Generator.Owner.KeepAcrossScenes();
        LoadingCanvas?.SetActive(false);

        // This loader goes with its scene before the match is there, so its listeners stay until the next one replaces them.
        var loaders = typeof(TestLoader);
        var ownScene = Owner.Scene!.Name;
        Generator.OnMatchGenerated.Remove(loaders);
        Generator.OnMatchDestroyed.Remove(loaders);
        Generator.OnMatchGenerated.Add(loaders, () =>
        {
            LoadingCanvas?.DestroyNow();
            Loading.OnLoadingScreenHide.Raise();
            MixerController.Instance?.SetInGame();
        });
        Generator.OnMatchDestroyed.Add(loaders, () =>
        {
            LoadingCanvas?.DestroyNow();
            World.Current.Scenes.Load(ownScene);
        });
    }

    void Choose(MatchGenerator.TeamSetup setup, int team, int difficulty, bool human)
    {
        setup.Team = Teams.teams[team];
        setup.TeamDifficulty = TeamDifficultySettings[difficulty];
        setup.IsHuman = human;
        setup.Score = 0;
    }
}

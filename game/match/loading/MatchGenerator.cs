namespace ZazovaZido;

/// <summary>Builds a match over several frames and tears it down again, both as a queue of routines.</summary>
public sealed partial class MatchGenerator : Component
{
    /// <summary>One side as the loader has chosen it.</summary>
    public sealed class TeamSetup
    {
        public TeamData Team = null!;
        public TeamDifficultySettings TeamDifficulty = null!;

        /// <summary>The direction along z in which the team attacks at first.</summary>
        public float ForwardZValue = 1;
        public bool IsHuman;
        public int Score;
    }

    public required TeamGenerator TeamGenerator;
    public required PlayerGenerator NormalPlayerGenerator, GoaliePlayerGenerator;
    public required Template MatchPrefab, PuckPrefab, PlayerEnabledStateRecorderPrefab;
    public Template? AudioPrefab;
    public List<Template> OtherObserverPrefabs = [];

    /// <summary>Without a name the match is played in the scenes that are loaded.</summary>
    public string StadiumSceneName = "";
    public Rulebook Rules = new();
    public TimeProfile? TimeProfile;
    public TeamSetup HomeTeamSetup = new(), AwayTeamSetup = new();
    public string InitialMatchState = "";
    public bool ImportantHumanWin, UseTutorialIntro, UseBossIntro;
    public int ExpectedFramerate = 60, ReplayDuration = 10;
    public bool RecordingEnabled = true, ReplayEnabled = true;

    public readonly Event OnMatchGenerated = new(), OnMatchDestroyed = new();

    /// <summary>Raised while the match still stands; there is none when it was quit before it was generated.</summary>
    public readonly Event<Match?, Match.MatchEndReason> OnMatchEnded = new();

    readonly Queue<IEnumerator<Wait>> steps = [];
    Routine? processing;
    Event? whenDone;
    Match? underConstruction;
    Scene? stadiumScene;

    public Match? GeneratedMatch { get; private set; }

    public void GenerateMatch(bool unloadActiveSceneFirst, bool loadAdditively)
    {
        if (unloadActiveSceneFirst) steps.Enqueue(UnloadActiveScene());
        steps.Enqueue(LoadStadium(loadAdditively));
        steps.Enqueue(CreateMatch());
        Process(OnMatchGenerated);
    }

    /// <summary>Unless the scene is to be unloaded, the match is gone when this returns.</summary>
    public void EndMatch(Match.MatchEndReason reason, bool unloadScene)
    {
        if (whenDone == OnMatchGenerated)
        {
            processing?.Stop();
            steps.Clear();
        }
        if (GeneratedMatch is null) Log.Info("Match is null. Result will (probably) be simulated.");
        OnMatchEnded.Raise(GeneratedMatch, reason);

        steps.Enqueue(DestroyMatch());
        if (unloadScene) steps.Enqueue(UnloadStadium());
        Process(OnMatchDestroyed);
    }

    void Process(Event done)
    {
        whenDone = done;
        if (processing is { IsRunning: true }) return;
        // A queue that drains at once may have had a new one started by a listener.
        if (Run(TakeSteps()) is { IsRunning: true } started) processing = started;
    }

    IEnumerator<Wait> TakeSteps()
    {
        while (steps.TryDequeue(out var step)) yield return Wait.For(step);
        var done = whenDone;
        whenDone = null;
        processing = null;
        done?.Raise();
    }

    static IEnumerator<Wait> UnloadActiveScene()
    {
        yield return Wait.For(World.Current.Scenes.Unload(World.ActiveScene));
        yield return Wait.For(ReleaseUnused());
        yield return Wait.NextFrame;
    }

    IEnumerator<Wait> LoadStadium(bool additively)
    {
        if (StadiumSceneName != "")
        {
            var scenes = World.Current.Scenes;
            yield return Wait.For(scenes.Load(StadiumSceneName, additively));
            scenes.Active = stadiumScene = scenes.Loaded.Last(scene => scene.Name == StadiumSceneName);
            if (MixerController.Instance is { } mixer) AudioListener.Instance.Volume = mixer.NonMixerVolume;
            World.DecodePictures();
        }
        yield return Wait.NextFrame;
        yield return Wait.For(ReleaseUnused());
    }

    IEnumerator<Wait> DestroyMatch()
    {
        var match = GeneratedMatch ?? underConstruction;
        GeneratedMatch = null;
        underConstruction = null;
        World.Current.StepsEvenly = false;
        if (match is null) yield break;
        // Observers stand outside the match, but must not take a step without it.
        foreach (var observer in match.Observers) observer.Owner.DestroyNow();
        DisconnectGoals(match);
        match.Owner.DestroyNow();
        TeamGenerator.DestroyObjects();
        MeshPool.DestroyPooledMeshes();
    }

    IEnumerator<Wait> UnloadStadium()
    {
        yield return stadiumScene is null ? Wait.NextFrame : Wait.For(World.Current.Scenes.Unload(stadiumScene));
        stadiumScene = null;
    }

    /// <summary>Collecting now, behind the loading screen, spares play the pause.</summary>
    static IEnumerator<Wait> ReleaseUnused()
    {
        yield return Wait.For(Assets.ReleaseUnused());
        GC.Collect();
    }
}

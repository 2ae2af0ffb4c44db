namespace ZazovaZido;

/// <summary>Binds the tracks of one cut-scene, which are named by role, to the things of a match; plays and skips it.</summary>
public abstract partial class TimelineControlBase : Component
{
    public required TimelinePlayer Timeline;
    public required PlayableGameCamera Camera;

    /// <summary>A part of the name of every camera track, and of every player track.</summary>
    public string CameraTrackName = "", PlayerTrackName = "";

    /// <summary>The whole names of these two tracks.</summary>
    public string SkipTrackName = "", UIEventTrackName = "";

    public List<SkipEntry> SkipEntries = [];

    /// <summary>Set while the skip entries are being written anew: setting up throws the old ones away.</summary>
    public bool RecordingSkips;

    readonly List<PlayerPlayableTrack> playerTracks = [];
    readonly OrderedDictionary<string, float> skipTimes = [];

    public Match Match
    {
        get => field ?? throw new InvalidOperationException($"{this} has not been set up for a match.");
        private set;
    }

    public bool Playing { get; set; }

    protected override LateOrder LateOrder => LateOrder.CutSceneView;

    public abstract void Setup(Match match, Timeline? replacement = null);

    public virtual void Play()
    {
        Timeline.RebuildGraph();
        PlayFromTheStart();
    }

    public void Pause()
    {
        Timeline.Pause();
        Playing = false;
    }

    public void Resume()
    {
        Timeline.Resume();
        Playing = Timeline.Playing;
    }

    public void Stop()
    {
        Timeline.Stop();
        Playing = false;
    }

    /// <summary>Jumps to the next skip point; false when none lies ahead.</summary>
    public bool SkipNext()
    {
        var ahead = skipTimes.Where(point => point.Value > Timeline.Position).ToList();
        if (ahead.Count == 0) return false;
        Skip(ahead.MinBy(point => point.Value).Key);
        return true;
    }

    public void Skip(string skipName)
    {
        if (!skipTimes.TryGetValue(skipName, out float time)) return;
        Timeline.Position = time;
        foreach (var entry in SkipEntries.Where(entry => entry.SkipName == skipName))
            foreach (var (track, data) in playerTracks.Zip(entry.SkipData))
                if (Timeline.GetBinding(track) is Player player) DoSkipForPlayer(player, data);
    }

    /// <summary>Adds the player as he is now to the entry of this skip point.</summary>
    public static void RecordSkipForPlayer(Player player, string skipName, SkipEntry entry)
    {
        var motion = player.Motion;
        entry.SkipName = skipName;
        entry.SkipData.Add(new(player.movementAI.RinkPosition, motion.CurrentHeadingAngle, motion.CurrentForwardVelocity,
            motion.CurrentRightVelocity, motion.CurrentTurnFactor, motion.CurrentAnimationState));
    }

    public static void DoSkipForPlayer(Player player, SkipPlayerData data)
    {
        player.movementAI.RinkPosition = data.Position;
        player.Motion.ForceCurrentState(data.HeadingAngle, data.ForwardVelocity, data.RightVelocity, data.TurnFactor, data.State);
    }

    protected override void Created() => Listen(Timeline.OnStopped, () => Playing = false);

    /// <summary>The stadium outlasts a match that is quit, and its cut-scene must not order the departed about.</summary>
    protected override void Step()
    {
        if (Playing && Match.IsDestroyed) Stop();
    }

    /// <summary>The mixer had its turn before the timeline, and a cut must come with the players placed for it.</summary>
    protected override void LateStep()
    {
        if (Playing) Match.Presenter.Mixer.DoUpdate(0);
    }

    protected void PlayFromTheStart()
    {
        Timeline.InitialTime = 0;
        Timeline.Position = 0;
        Timeline.Play();
        Playing = true;
        Match.Presenter.Mixer.CutToCamera(Camera);
    }
}

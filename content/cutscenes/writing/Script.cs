namespace Blueline.Content;

/// <summary>
/// The words in which a cut-scene is written, and from which its tracks, markers and skip entries are made.
/// All places are those of a match in which the "Home" side attacks towards +z.
/// </summary>
sealed class Script(string name, float end)
{
    const string CameraTracks = "Camera", PlayerTracks = "Player", SkipTrack = "Skips", PanelTrack = "Panels";
    const float CryFade = 0.4f, Moment = 0.1f;

    readonly List<Actor> actors = [];
    readonly List<(string Name, Shot[] Shots)> cameras = [];
    readonly List<UIEventPlayableClip> panels = [];
    readonly List<CrowdPlayableExcitementClip> moods = [];
    readonly List<CrowdAudioPlayableTriggerClip> cries = [];
    readonly List<SkipPlayableClip> skipPoints = [];

    /// <summary>In an intro the position chooses the player; in a celebration they are taken in their order.</summary>
    public Actor Home(PlayerPosition position, int? variation = null) => Cast(Match.TeamType.Home, position, variation);
    public Actor Away(PlayerPosition position, int? variation = null) => Cast(Match.TeamType.Away, position, variation);

    /// <summary>One more variation of an intro's camera.</summary>
    public void Camera(params Shot[] shots) => cameras.Add((TimelineControlBase.GetVariationName(cameras.Count), shots));

    /// <summary>A celebration is shot in one way at each end of the rink.</summary>
    public void Cameras(Shot[] oneEnd, Shot[] otherEnd)
    {
        cameras.Add((nameof(Match.TeamType.Home), oneEnd));
        cameras.Add((nameof(Match.TeamType.Away), [.. otherEnd.Select(shot => shot.HalfTurned())]));
    }

    public void Panel(float from, float to, string eventName) =>
        panels.Add(new() { Start = from, End = to, Template = { EventName = eventName } });

    public void Mood(float at, float excitement) =>
        moods.Add(new() { Start = at, End = at + Moment, Template = { Excitement = excitement } });

    public void Cry(float from, float to, CrowdAudio.AudioTrigger trigger) =>
        cries.Add(new() { Start = from, End = to, EaseOut = CryFade, Template = { Trigger = trigger } });

    /// <summary>Belongs on a cut at which every actor is put on a mark.</summary>
    public void SkipPoint(float at, string skipName) =>
        skipPoints.Add(new() { Start = at, End = at + Moment, SkipName = skipName });

    /// <summary>Makes the timeline and hangs it, with its control and its markers, below a stadium's object.</summary>
    public T Stage<T>(SceneObject parent, T control) where T : TimelineControlBase
    {
        parent.Add(New(name, control, control.Timeline));
        control.CameraTrackName = CameraTracks;
        control.PlayerTrackName = PlayerTracks;
        control.SkipTrackName = SkipTrack;
        control.UIEventTrackName = PanelTrack;
        control.SkipEntries = [.. skipPoints.Select(EntryFor)];
        control.Timeline.Asset = new Timeline(
        [
            .. actors.Select(actor => actor.Track(end)),
            .. cameras.Select(camera => CameraTrack(camera.Name, camera.Shots, control.Timeline)),
            new CrowdPlayableTrack("Crowd", moods),
            new CrowdAudioPlayableTrack("Cries", cries),
            new UIEventPlayableTrack(PanelTrack, panels),
            new SkipPlayableTrack(SkipTrack, skipPoints),
        ]);
        return control;
    }

    Actor Cast(Match.TeamType side, PlayerPosition position, int? variation)
    {
        string role = position == PlayerPosition.Goalie ? nameof(PlayerPosition.Goalie) : position.ToString();
        string suffix = variation is { } number ? $" {TimelineControlBase.GetVariationName(number)}" : "";
        var actor = new Actor($"{PlayerTracks} {side} {role}{suffix}", side) { IsUnderstudy = variation > 0 };
        actors.Add(actor);
        return actor;
    }

    static CameraPlayableTrack CameraTrack(string variation, Shot[] shots, TimelinePlayer player) =>
        new($"{CameraTracks} {variation}", shots.Select((shot, i) => shot.Clip($"{variation} shot {i + 1}", player)));

    SkipEntry EntryFor(SkipPlayableClip point) => new()
    {
        SkipName = point.SkipName,
        SkipData = [.. actors.Where(actor => !actor.IsUnderstudy).Select(actor => actor.MarkAt(point.Start))],
    };
}

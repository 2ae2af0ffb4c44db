/*
 * Ties a timeline's tracks to the match: camera, players, crowd, HUD and skip points, recognised
 * by stream name or target type. A set-up calls TakeOver first, which swaps the asset and clears
 * what the last set-up gathered, then SetupVariationCounts, whose counts bound the random choice
 * of variations, and then the Setup methods for each output. Those return without effect on tracks
 * that aren't theirs, so an output can be passed to one after another.
 */
namespace ZazovaZido;

// The steps from which each kind of cut-scene puts its set-up together.
public abstract partial class TimelineControlBase
{
    protected static readonly bool kDebugOutput = false;

    protected int CameraVariationCount { get; private set; }
    protected int GoalieVariationCount { get; private set; }
    protected IReadOnlyList<TimelineOutput> Outputs => Timeline.Asset.Outputs;

    public static string GetVariationName(int variation) => $"Variation{variation}";

    /// <summary>
    /// The asset must be replaced before anything reads Outputs, which come from it. Skip entries
    /// are kept unless a recording is on, while skip times and player tracks are gathered afresh
    /// each time.
    /// </summary>
    protected void TakeOver(Match match, Timeline? replacement)
    {
        Match = match;
        if (replacement is not null) Timeline.Asset = replacement;
        if (RecordingSkips) SkipEntries.Clear();
        skipTimes.Clear();
        ForgetPlayerTracks();
    }

    /// <summary>A timeline has one camera track for each variation of the camera, and one home goalie for each of his.</summary>
    protected void SetupVariationCounts(IReadOnlyList<TimelineOutput> outputs)
    {
        CameraVariationCount = outputs.Count(IsCameraTrack);
        // Only home goalies are counted, so the away side needs as many variations:
        // TimelineControl draws both goalies from this one number.
        GoalieVariationCount = outputs.Count(output =>
            IsPlayerTrack(output, Match.TeamType.Home) && GetPlayerPositionType(output) == PlayerPosition.GoalieOrExtra);
        Trace($"_cameraVariationCount == {CameraVariationCount}    _goalieVariationCount == {GoalieVariationCount}");
    }

    protected void SetupSkips(TimelineOutput output)
    {
        if (output.StreamName != SkipTrackName) return;
        // If a name is repeated, the start of its last clip counts.
        foreach (var clip in output.SourceTrack.Clips.OfType<SkipPlayableClip>()) skipTimes[clip.SkipName] = clip.Start;
    }

    protected void SetupUIEvents(TimelineOutput output)
    {
        if (output.StreamName == UIEventTrackName) Bind(output, Match.Presenter);
    }

    /// <summary>Only the chosen variation's track drives the camera.</summary>
    protected virtual void SetupCameras(TimelineOutput output, int variation)
    {
        if (!IsCameraTrack(output)) return;
        GiveMatchToShots(output);
        // Null takes the camera off the tracks that weren't chosen, so that a binding from an
        // earlier choice doesn't linger.
        Bind(output, IsVariation(output, variation) ? Camera : null);
    }

    protected void SetupCrowd(TimelineOutput output)
    {
        if (output.TargetType == typeof(Crowd)) Bind(output, Match.Stadium.crowd);
        else SetupCrowdAudio(output);
    }

    protected void SetupCrowdAudio(TimelineOutput output)
    {
        if (output.TargetType == typeof(CrowdAudio)) Bind(output, Match.Stadium.crowd?.AudioSystem);
    }

    /// <summary>Binds a track of this side to whoever plays the position that it names.</summary>
    protected void SetupPlayers(TimelineOutput output, Match.TeamType side, int goalieVariation)
    {
        if (!IsPlayerTrack(output, side)) return;
        var position = GetPlayerPositionType(output);
        bool isGoalie = position == PlayerPosition.GoalieOrExtra;
        // A goalie has a track for each variation, so those of the other variations are passed
        // over; for other positions the variation isn't looked at.
        if (position == PlayerPosition.None || isGoalie && !IsVariation(output, goalieVariation)) return;
        // The search goes on after a match, so if two players held the position, the later one
        // would be bound last. Without a match the track gets no binding here.
        foreach (var (index, player) in GetActiveRinkPlayers(side).Index())
        {
            if (PositionOf(player, index) != position) continue;
            BindPlayer(output, player);
            if (isGoalie) Trace($"Setup {side} goalie: {GetVariationName(goalieVariation)}");
        }
    }

    protected virtual PlayerPosition PositionOf(Player player, int activePlayersIndex) => player.linePosition;

    /// <summary>The first position whose name the track's name contains.</summary>
    protected virtual PlayerPosition GetPlayerPositionType(TimelineOutput output) =>
        Enum.GetNames<PlayerPosition>().FirstOrDefault(output.StreamName.Contains) is { } name
            ? Enum.Parse<PlayerPosition>(name)
            : PlayerPosition.None;

    protected static PlayerPosition GetPlayerPositionTypeFromImplicitOrder(int activePlayersIndex)
    {
        // The index itself serves as the position's value, so index 2 gives the position whose
        // value is 2. Beyond GoalieOrExtra the result is None, and SetupPlayers binds no track to
        // such a player.
        if (activePlayersIndex is >= 0 and <= (int)PlayerPosition.GoalieOrExtra) return (PlayerPosition)activePlayersIndex;
        Log.Info("activePlayersIndex out of range!");
        return PlayerPosition.None;
    }

    protected List<Player> GetActiveRinkPlayers(Match.TeamType side) =>
        (side == Match.TeamType.Home ? Match.HomeTeam : Match.AwayTeam).ActiveRinkPlayers;

    protected bool IsCameraTrack(TimelineOutput output) => output.StreamName.Contains(CameraTrackName);

    protected bool IsPlayerTrack(TimelineOutput output, Match.TeamType side) =>
        output.StreamName.Contains(PlayerTrackName) && output.StreamName.Contains(side.ToString());

    protected static bool IsVariation(TimelineOutput output, int variation) =>
        output.StreamName.Contains(GetVariationName(variation));

    protected void Bind(TimelineOutput output, object? target) => Timeline.SetBinding(output.SourceTrack, target);

    protected void BindPlayer(TimelineOutput output, Player player)
    {
        // Tracks are gathered in the order of binding, which is also the order of the players in a
        // SkipEntry, so changing the order of calls changes who gets which entry.
        if (output.SourceTrack is PlayerPlayableTrack track) playerTracks.Add(track);
        Bind(output, player);
    }

    protected void ForgetPlayerTracks() => playerTracks.Clear();

    protected void GiveMatchToShots(TimelineOutput output)
    {
        // Shots find the match through a named reference on the timeline; one without an exposed
        // name is passed over.
        foreach (var shot in output.SourceTrack.Clips.OfType<CameraPlayableClip>())
            if (shot.Match.ExposedName is { } name) Timeline.SetReferenceValue(name, Match);
    }

    protected static void Trace(string line)
    {
        if (kDebugOutput) Log.Info(line);
    }
}

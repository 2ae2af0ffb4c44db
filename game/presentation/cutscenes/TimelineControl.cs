namespace ZazovaZido;

/// <summary>
/// A cut-scene that stands alone: it counts its variations from 1, casts players by their order on the ice,
/// leaves the crowd alone and plays the graph that it has.
/// </summary>
public sealed class TimelineControl : TimelineControlBase
{
    public static string GetTeamTypeName(bool home) => home ? nameof(Match.TeamType.Home) : nameof(Match.TeamType.Away);

    public override void Setup(Match match, Timeline? replacement = null)
    {
        TakeOver(match, replacement);
        SetupVariationCounts(Outputs);

        int camera = Rng.Range(1, CameraVariationCount + 1);
        int homeGoalie = Rng.Range(1, GoalieVariationCount + 1);
        int awayGoalie = Rng.Range(1, GoalieVariationCount + 1);
        foreach (var output in Outputs)
        {
            SetupSkips(output);
            SetupUIEvents(output);
            SetupCameras(output, camera);
            SetupPlayers(output, Match.TeamType.Home, homeGoalie);
            SetupPlayers(output, Match.TeamType.Away, awayGoalie);
        }
    }

    public override void Play() => PlayFromTheStart();

    protected override void SetupCameras(TimelineOutput output, int variation)
    {
        if (!IsCameraTrack(output) || !IsVariation(output, variation)) return;
        base.SetupCameras(output, variation);
        Trace($"Setup intro camera: {GetVariationName(variation)}");
    }

    protected override PlayerPosition PositionOf(Player player, int activePlayersIndex) =>
        GetPlayerPositionTypeFromImplicitOrder(activePlayersIndex);

    /// <summary>Here the goalie's short name doesn't count.</summary>
    protected override PlayerPosition GetPlayerPositionType(TimelineOutput output)
    {
        var names = Enum.GetNames<PlayerPosition>().Where(name => name != nameof(PlayerPosition.Goalie));
        if (names.FirstOrDefault(output.StreamName.Contains) is { } found) return Enum.Parse<PlayerPosition>(found);
        Log.Info("Player position type name not found in input!");
        return PlayerPosition.None;
    }
}

using IcingZone = ZazovaZido.RinkConstants.IcingZone;

namespace ZazovaZido;

/// <summary>
/// Calls icing: the puck goes from a team's own half over the far goal line, and an opposing skater is the first to touch it.
/// </summary>
public sealed class IcingKeeping : RuleKeeper
{
    public readonly Event<IcingInfo> OnIcing = new();

    // Where the puck was last carried, and the zones that it has been through since.
    Vector2 markerPosition;
    IcingZone icingZoneMinimum, icingZoneMaximum;

    IcingZone PuckZone => RinkConstants.GetIcingZone(Match.Puck.RinkPosition);

    public void ResetTrackingToCurrentPosition()
    {
        markerPosition = Match.Puck.RinkPosition;
        icingZoneMinimum = PuckZone;
        icingZoneMaximum = PuckZone;
    }

    public void OnPlayerStartPossession(Player player)
    {
        if (!IsWatching || !Match.Rulebook.icingRule) return;
        var sender = Match.StateManager.possessionKeeping.GetNonNullPersistentPreviousPossessionPlayer(true);

        // A short-handed team may ice the puck.
        if (sender is null || sender.team == player.team || player.IsGoalieOrExtra || player.team.HasPowerPlay) return;
        if (WentOverGoalLineOf(player.team)) OnIcing.Raise(new(sender, markerPosition));
    }

    protected override void Started()
    {
        Listen(Match.StateManager.possessionKeeping.onPlayerStartPossession, OnPlayerStartPossession);
        Listen(Match.StateManager.State(StatePaths.Faceoff).OnEnterState, ResetTrackingToCurrentPosition);
    }

    protected override void Step()
    {
        if (!Clock.inPlay) return;
        if (Match.Puck.PossessionPlayer is not null) ResetTrackingToCurrentPosition();
        else if (PuckZone < icingZoneMinimum) icingZoneMinimum = PuckZone;
        else if (PuckZone > icingZoneMaximum) icingZoneMaximum = PuckZone;
    }

    bool WentOverGoalLineOf(Team defenders)
    {
        bool fromTheOtherHalf = icingZoneMaximum - icingZoneMinimum > 1;
        bool overTheLine = defenders.IsHomeDirection
            ? icingZoneMinimum == IcingZone.HomeBehindGoal
            : icingZoneMaximum == IcingZone.AwayBehindGoal;
        bool beyondMarker = Match.Puck.RinkPosition.Y < markerPosition.Y == defenders.IsHomeDirection;
        return fromTheOtherHalf && overTheLine && beyondMarker;
    }
}

/// <summary>An icing: who last carried the puck, and where.</summary>
public readonly record struct IcingInfo(Player CommittingPlayer, Vector2 MarkerPosition);

/*
 * Follows a player's crossings of the attacking blue line and his charging time. Player.Step calls
 * both update methods; in between, two match events can set the offside flag, which then stands
 * until the next crossing decides it anew. CleanUp takes the handlers off those events when the
 * player is destroyed.
 */
namespace ZazovaZido;

/// <summary>
/// What the referees measure of a player: how he entered the attacking zone, and for how long he has been charging.
/// </summary>
public sealed class PlayerMetrics
{
    readonly Player player;
    readonly Event[] rearmingEvents;
    bool wasPastBlueLine;

    public PlayerMetrics(Player player)
    {
        this.player = player;
        var states = player.Match.StateManager;
        rearmingEvents =
            [states.offsideKeeping.OnPuckEnterNeutralZone, states.StateMachine[StatePaths.Faceoff]!.OnEnterState];
        foreach (var rearming in rearmingEvents) rearming.Add(this, () => OffsideOnEnteringOffensiveZone = true);
    }

    public bool OffsideOnEnteringOffensiveZone { get; private set; }
    public float BodyCheckMoveTimer { get; private set; }

    public void UpdateOffside()
    {
        var match = player.Match;
        bool isPastBlueLine = player.IsPastBlueLine;
        if (isPastBlueLine && !wasPastBlueLine)
        {
            // Judged only in the step in which he crosses: he is clear if the puck is already in
            // the zone or he carries it himself.
            OffsideOnEnteringOffensiveZone =
                !match.StateManager.offsideKeeping.IsPuckInOffensiveZone(player.team.forwardZValue)
                && match.PossessionPlayer != player;
        }
        wasPastBlueLine = isPastBlueLine;
    }

    public void UpdateBodyCheckMoveTimer()
    {
        bool charging =
            player.Motion.CurrentVelocityVector.Length() >= PlayerConstants.FORWARD_VELOCITY_SPRINT_RANGE.BestMaximum / 2;
        // Rises and falls at the same rate, so half a second of charging takes another half second
        // to fade.
        BodyCheckMoveTimer =
            Maths.MoveTowards(BodyCheckMoveTimer, charging ? BodyCheckKeeping.CHECK_BODY_TIMER_LIMIT : 0, Time.Delta);
    }

    public void CleanUp()
    {
        foreach (var rearming in rearmingEvents) rearming.Remove(this);
    }
}

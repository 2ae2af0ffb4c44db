namespace ZazovaZido;

/// <summary>Follows the puck over the blue lines, and calls offside when an attacker was in the zone ahead of it.</summary>
public sealed class OffsideKeeping : RuleKeeper
{
    // The puck has changed zones only when it is wholly over the line.
    const float Clear = RinkConstants.kBlueLineHalfThickness + RinkConstants.kPuckRadius;
    const float LeastPace = 3;

    public readonly Event<OffsideInfo> OnOffside = new();
    public readonly Event OnPuckEnterNeutralZone = new();

    float previousPuckY;
    bool puckInNeutralZone;

    // The last time that the puck left the neutral zone: who sent or carried it, and from where.
    Player? responsiblePlayer;
    Vector2 lastPossessedPosition;
    bool offsideCheckProcessed;

    float PuckY => Match.Puck.RinkPosition.Y;

    /// <summary>The responsible player, if it was his team's attacking zone that the puck went into.</summary>
    Player? Attacker => responsiblePlayer?.team == GetOffensiveZoneTeam(PuckY) ? responsiblePlayer : null;

    public static bool IsYPositionInNeutralZone(float y, bool travellingAwayFromCenter) =>
        MathF.Abs(y) + (travellingAwayFromCenter ? -Clear : Clear) < RinkConstants.kBlueLineOffset;

    public bool IsPuckInOffensiveZone(float forwardZ) => !puckInNeutralZone && Maths.Sign(PuckY) == Maths.Sign(forwardZ);

    /// <summary>0 while it is in there; infinite when it is not on its way.</summary>
    public float SecondsUntilPuckEnters(float forwardZ)
    {
        if (IsPuckInOffensiveZone(forwardZ)) return 0;
        float pace = (Match.PossessionPlayer?.Motion.CurrentVelocityVector ?? Match.Puck.GetRinkVelocity()).Y * forwardZ;
        return pace < LeastPace ? float.PositiveInfinity : (RinkConstants.kBlueLineOffset + Clear - PuckY * forwardZ) / pace;
    }

    public Team GetOffensiveZoneTeam(float rinkPositionY) =>
        Match.HomeTeam.IsHomeDirection == rinkPositionY >= 0 ? Match.HomeTeam : Match.AwayTeam;

    public bool IsPuckTravellingAwayFromCenter() => MathF.Abs(PuckY) > MathF.Abs(previousPuckY);
    public bool IsPuckCurrentInNeutralZone() => IsYPositionInNeutralZone(PuckY, IsPuckTravellingAwayFromCenter());
    public bool IsPuckPreviousInNeutralZone() => IsYPositionInNeutralZone(previousPuckY, IsPuckTravellingAwayFromCenter());
    public bool DidPuckEnterNeutralZone() => IsPuckCurrentInNeutralZone() && !IsPuckPreviousInNeutralZone();
    public bool DidPuckLeaveNeutralZone() => IsPuckPreviousInNeutralZone() && !IsPuckCurrentInNeutralZone();

    public void OnPlayerStartPossession(Player player)
    {
        if (CheckLooseCrossing() is { } sender && sender.team == player.team) Call(player);
    }

    public void OnPuckEnteredGoal(Puck puck, Goal goal)
    {
        if (CheckLooseCrossing() is { } sender) Call(sender);
    }

    public void OnInPlay()
    {
        responsiblePlayer = null;
        puckInNeutralZone = MathF.Abs(PuckY) < RinkConstants.kBlueLineOffset;

        // Being carried to the faceoff spot is no crossing.
        previousPuckY = PuckY;
    }

    protected override void Started()
    {
        Listen(Match.StateManager.possessionKeeping.onPlayerStartPossession, OnPlayerStartPossession);
        Listen(Match.StateManager.State(StatePaths.InPlay).OnEnterState, OnInPlay);
    }

    protected override void Step()
    {
        if (!Clock.inPlay) return;
        if (!puckInNeutralZone && DidPuckEnterNeutralZone())
        {
            puckInNeutralZone = true;
            OnPuckEnterNeutralZone.Raise();
        }
        if (puckInNeutralZone && DidPuckLeaveNeutralZone()) OnPuckLeftNeutralZone();
        previousPuckY = PuckY;
    }

    void OnPuckLeftNeutralZone()
    {
        var possession = Match.StateManager.possessionKeeping;
        puckInNeutralZone = false;
        responsiblePlayer = possession.GetNonNullPersistentPreviousPossessionPlayer(false);
        lastPossessedPosition = possession.PuckLastPossessedPosition;

        // A loose puck is judged by what becomes of it.
        offsideCheckProcessed = Match.Puck.PossessionPlayer is not null;
        if (offsideCheckProcessed && Attacker is { } carrier && carrier.team.HasPlayerInOffensiveZone(carrier, false))
            Call(carrier);
    }

    /// <summary>Who sent the puck in while a team-mate was ahead of it, if anybody did. A crossing is judged once.</summary>
    Player? CheckLooseCrossing()
    {
        if (!IsWatching || offsideCheckProcessed) return null;
        offsideCheckProcessed = true;
        return !puckInNeutralZone && Attacker is { } sender && sender.team.HasPlayerInOffensiveZone(null, true) ? sender : null;
    }

    void Call(Player offender)
    {
        if (Match.Rulebook.offsideRule) OnOffside.Raise(new(offender, lastPossessedPosition));
    }
}

/// <summary>An offside, and where the puck was last carried before it crossed the line.</summary>
public readonly record struct OffsideInfo(Player CommittingPlayer, Vector2 OffsidePosition);

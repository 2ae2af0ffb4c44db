namespace ZazovaZido;

// A button that is pressed a moment before he has the puck, or a moment after he has lost it, means what it does with the puck.
public sealed partial class HumanGameControls
{
    const float PressedEarly = 0.27f, Reaction = 0.2f, DoubleTap = 0.25f;

    /// <summary>So long after a faceoff, or after an opponent had the puck, one may still press what was meant for that.</summary>
    const float PressesOn = 0.5f;
    const float AMoment = 0.05f;

    /// <summary>With an opponent so near, CHECK means him, and not the puck.</summary>
    const float InReach = 3;
    const float AtThePuck = 4;

    Player? lastCarrier;
    float hadPuckAt = float.NegativeInfinity, passPressedAt = float.NegativeInfinity, puckIsFreeFrom;
    bool wantsToPassOn;

    bool HasUsualButtons => string.IsNullOrEmpty(PossessionOverrideLayout) && string.IsNullOrEmpty(NonPossessionOverrideLayout);

    /// <summary>SHOOT and CLEAR of so many last seconds were for the puck that he now has, and no check.</summary>
    float MeantForFreePuck => MathF.Min(PressedEarly, Time.Now - puckIsFreeFrom);

    /// <summary>In the frame in which he gets it, the key still counted for switching to another skater.</summary>
    bool AskedToPassOn => wantsToPassOn && Time.Now - passPressedAt < PressedEarly
        || ActionTriggered(ActionNames.SelectPlayer) && Time.Now > puckIsFreeFrom;

    /// <summary>An opponent has it, or it slides away from him who was knocked down.</summary>
    bool HasJustLostPuck => Time.Now - hadPuckAt < Reaction
        && (Match.PossessionPlayer is not null || lastCarrier is { CanChase: false, IsGoalieOrExtra: false });

    bool IsAboutToFetch(Player skater) =>
        Time.Now > puckIsFreeFrom && Vector2.Distance(skater.RinkPosition, Match.Puck.RinkPosition) < AtThePuck;

    void RememberPossession()
    {
        if (!HasUsualButtons) return;
        hadPuckAt = Time.Now;
        lastCarrier = Controlled;
    }

    /// <summary>As soon as he has the puck. The second of two quick taps belongs to the first.</summary>
    void AskToPassOn()
    {
        wantsToPassOn = HasUsualButtons && Time.Now - passPressedAt > DoubleTap;
        passPressedAt = Time.Now;
    }

    void FollowFreePuck()
    {
        if (PuckIsFree) return;
        bool opponentHasIt = Match.PossessionPlayer?.team == Team.OpposingTeam;
        puckIsFreeFrom = MathF.Max(puckIsFreeFrom, Time.Now + (opponentHasIt ? PressesOn : AMoment));
    }

    bool PuckIsFree => HasUsualButtons && Match.PossessionPlayer is null && !Team.OpposingTeam.teamAI.possession
        && Controlled is { } skater && !IsOpponentNear(skater);

    bool IsOpponentNear(Player skater)
    {
        foreach (var opponent in Team.OpposingTeam.ActiveRinkPlayers)
            if (Vector2.Distance(opponent.RinkPosition, skater.RinkPosition) < InReach) return true;
        return false;
    }
}

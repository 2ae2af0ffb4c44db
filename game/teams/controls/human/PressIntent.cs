namespace ZazovaZido;

/// <summary>
/// What somebody means who presses a button a moment before he has the puck, or a moment after he has lost it: what it does with
/// the puck. Where a tutorial offers its own buttons, each does what it says.
/// </summary>
sealed class PressIntent(HumanGameControls controls, Team team)
{
    const float PressedEarly = 0.27f, DoubleTap = 0.25f;

    /// <summary>Whoever taps SHOOT so soon after PASS, while the stick still swings, means the receiver's shot.</summary>
    const float PassSwings = 0.2f;

    /// <summary>So long after a faceoff, or after an opponent had the puck, one may still press what was meant for it.</summary>
    const float PressesOn = 0.5f;
    const float AMoment = 0.05f;

    /// <summary>From a press until the puck leaves the stick, at most.</summary>
    const float Swings = 0.2f;

    /// <summary>Somebody who is struck in mid-swing is back on his feet so soon after the press.</summary>
    const float StandsAgain = 0.75f;

    /// <summary>With an opponent so near, CHECK means him, and not the puck.</summary>
    const float InReach = 3;
    const float AtThePuck = 4;

    Player? lastCarrier, passesOn;
    float hadPuckAt = float.NegativeInfinity, passPressedAt = float.NegativeInfinity, shotPressedAt = float.NegativeInfinity;
    float puckIsFreeFrom, passesFrom;
    (string Action, float At) asked = ("", float.NegativeInfinity);
    bool isBrokenOff;

    /// <summary>
    /// SHOOT and CLEAR of so many last seconds were for the puck that he now has, and no check. Below 0 a mate has won it, and
    /// presses of so many seconds to come are still for the buttons of before: nobody has seen yet that he has another skater.
    /// </summary>
    public float MeantForPuck => controls.SteeredAsSeen.SecondsUntilSeen is > 0 and var unseen
        ? -unseen : Math.Clamp(Time.Now - puckIsFreeFrom, 0, PressedEarly);

    /// <summary>In the frame in which he gets it, the key still counted for switching to another skater.</summary>
    public bool AskedToPassOn => passesOn is not null && passesOn == Steered && Time.Now - passPressedAt < PressedEarly
        || controls.ActionTriggered(ActionNames.SelectPlayer) && controls.SteeredAsSeen.Meant == Steered
            && IsAboutToFetch(Steered);

    /// <summary>An opponent has it, or it slides away from him who was knocked down or stumbles.</summary>
    public bool HasJustLostPuck => Time.Now - hadPuckAt < SeenPlayer.Reaction
        && (Match.PossessionPlayer is not null || lastCarrier is { IsGoalieOrExtra: false }
            and ({ CanChase: false } or { Motion.CurrentAnimationState: AnimationState.PokeCheckedLose }));

    Match Match => team.match;
    Player? Steered => controls.HumanController.ControlledPlayer;
    bool HasUsualButtons =>
        string.IsNullOrEmpty(controls.PossessionOverrideLayout) && string.IsNullOrEmpty(controls.NonPossessionOverrideLayout);

    bool PuckIsFree => HasUsualButtons && Match.PossessionPlayer is null && !team.OpposingTeam.teamAI.possession
        && Steered is { } skater && !IsOpponentNear(skater);

    /// <summary>PASS then means the puck, and nobody else's turn.</summary>
    public bool IsAboutToFetch(Player? skater) => Time.Now > puckIsFreeFrom
        && skater is not null && Vector2.Distance(skater.RinkPosition, Match.Puck.RinkPosition) < AtThePuck;

    /// <summary>
    /// Whoever has kept the puck in a check or a blow does as soon as he stands what he was asked for while he stumbled, or just
    /// before: that has been broken off.
    /// </summary>
    /// <param name="letGo">This asks for it too if he stumbles: it would end a wind-up, which has been broken off.</param>
    public bool IsAsked(string action, string? letGo = null)
    {
        bool isPressed = controls.ActionTriggered(action) && (action != ActionNames.ShortPass || Time.Now > passesFrom);
        if (isPressed || letGo is not null && controls.ActionTriggered(letGo))
        {
            asked = (action, Time.Now);
            isBrokenOff = false;
        }
        if (asked.Action != action || Steered is not { } skater) return isPressed;
        if (skater.Motion.CurrentAnimationState.IsCheckReaction())
        {
            isBrokenOff |= Time.Now - asked.At < Swings;
            return false;
        }
        if (!isBrokenOff || !skater.stateManager.IsFreeAndSteady) return isPressed;
        isBrokenOff = false;
        return Time.Now - asked.At < StandsAgain;
    }

    /// <summary>The key that takes the puck at a faceoff is that of PASS, and few tap it only once.</summary>
    public void BeginPlay() => puckIsFreeFrom = passesFrom = Time.Now + PressesOn;

    /// <summary>Call it in every frame of play.</summary>
    public void FollowPuck()
    {
        if (PuckIsFree) return;
        bool opponentHasIt = Match.PossessionPlayer?.team == team.OpposingTeam;
        puckIsFreeFrom = MathF.Max(puckIsFreeFrom, Time.Now + (opponentHasIt ? PressesOn : AMoment));
    }

    /// <summary>The puck is his, or on its way to him.</summary>
    public void NotePossession()
    {
        if (!HasUsualButtons) return;
        hadPuckAt = Time.Now;
        lastCarrier = Steered;
    }

    /// <summary>As soon as he has the puck, and no mate. The second of two quick taps belongs to the first.</summary>
    public void AskToPassOn()
    {
        passesOn = HasUsualButtons && Time.Now - passPressedAt > DoubleTap ? Steered : null;
        passPressedAt = Time.Now;
    }

    public void NotePass()
    {
        passPressedAt = Time.Now;
        passesOn = null;
    }

    public void NoteShot()
    {
        if (Steered?.Motion.CurrentAnimationState == AnimationState.Pass) shotPressedAt = Time.Now;
    }

    /// <summary>Whether SHOOT was pressed for the receiver of the pass. It is told once.</summary>
    public bool TakeReceiversShot()
    {
        bool isAsked = Time.Now - shotPressedAt < PassSwings;
        shotPressedAt = float.NegativeInfinity;
        return isAsked;
    }

    bool IsOpponentNear(Player skater)
    {
        foreach (var opponent in team.OpposingTeam.ActiveRinkPlayers)
            if (Vector2.Distance(opponent.RinkPosition, skater.RinkPosition) < InReach) return true;
        return false;
    }
}

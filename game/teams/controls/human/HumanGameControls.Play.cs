namespace ZazovaZido;

// Live play: what the buttons do with the puck, while a pass is coming, and without it.
public sealed partial class HumanGameControls
{
    const float CoastBelow = 0.2f;
    const float StraightTurnFactor = 1.1f;

    /// <summary>Of a stick that asks for less, his states think that it is at rest.</summary>
    const float LeastAsked = 0.11f;

    /// <summary>
    /// One pass in eight comes a moment late. Buttons that changed meanwhile would forget what is held for the shot.
    /// </summary>
    const float PassMayBeLate = 0.2f;

    /// <summary>From when a shot is asked for until the puck leaves the stick.</summary>
    const float ShotSwings = 0.15f;

    Player? lastPossessionPlayer;
    (Player Receiver, float Until)? pass;

    /// <summary>Whoever shot last could hold SHOOT no longer.</summary>
    public bool HadNoTimeToCharge { get; private set; }

    Vector2 Stick => GameControls.ReadJoypad(PanelNames.Movement) * Team.forwardZValue;
    bool OwnShotInFlight => Match.Puck.Shot is { InProgress: true, ShootingPlayer: { } shooter } && shooter.team == Team;

    void UpdateInputModeInPlay()
    {
        EnableActions(PanelNames.SpecialAbility);
        ChooseAnewAgainstNewCarrier();
        if (OwnShotInFlight) UpdateOutOfPossessionIgnore();
        else if (Team.teamAI.possession) UpdateInPossession();
        else UpdateOutOfPossession();
        presses.FollowPuck();
        UpdateStrategy();
    }

    void ChooseAnewAgainstNewCarrier()
    {
        if (Team.teamAI.possession) lastPossessionPlayer = null;
        else if (Team.OpposingTeam.teamAI.possession && Match.PossessionPlayer is { } carrier && carrier != lastPossessionPlayer)
        {
            lastPossessionPlayer = carrier;
            SelectPlayer(chase.ChooseAnew(Controlled));
        }
    }

    /// <summary>Whoever holds SHOOT when his power ends winds up at once.</summary>
    void UpdateInPossessionIgnore()
    {
        if (!Clock.InShootout) OfferPossessionLayout(Match.Puck.GetCurrentRinkZone(Team.forwardZValue), shown: false);
        WithholdPower();
    }

    /// <summary>Whoever holds a check when the shot or his power ends chases at once.</summary>
    void UpdateOutOfPossessionIgnore()
    {
        OfferNonPossessionLayout(shown: false);
        ReadChases(tell: false);
        chase.Pause();
        WithholdPower();
    }

    /// <summary>But not the stick: else the skater would run on the way it last pointed.</summary>
    void WithholdPower()
    {
        DisableActions(PanelNames.SpecialAbility);
        readyAsSeen.Show(null);
        UpdateMovement();
    }

    void UpdateInPossession()
    {
        var carrier = Match.PossessionPlayer;
        if (Controlled is { stateManager.SpecialAbilityInProgress: true } && Controlled == carrier) UpdateInPossessionIgnore();
        else if (carrier is null && !Clock.InShootout && !Match.BossShootout) UpdatePuckOnItsWay();
        else UpdateCarrying(carrier);
    }

    void UpdatePuckOnItsWay()
    {
        if (Team.teamAI.ExpectedNextPossessionPlayer is { } next)
            pass = (next, Team.teamAI.ExpectedNextPossessionPlayerTime + PassMayBeLate);
        if (pass is var (receiver, until) && until >= Time.Now)
        {
            SelectPlayer(receiver);
            UpdateInPossessionReadyForPuck();
        }
        else UpdateOutOfPossession();
    }

    void UpdateCarrying(Player? carrier)
    {
        if (carrier?.team == Team) SelectPlayer(carrier);
        if (Controlled is null && Match.BossShootout) SelectPlayer(Team.GetActivePlayer(PlayerPosition.LeftWing));
        UpdateMovement();
        UpdateAim();
        UpdateSpecialAbility();
        if (!Clock.InShootout) OfferPossessionLayout(Match.Puck.GetCurrentRinkZone(Team.forwardZValue));

        if (presses.IsAsked(ActionNames.ShortPass) || ActionTriggered(ActionNames.LongPass) || presses.AskedToPassOn) Pass();
        else TurnPass();
        if (presses.IsAsked(ActionNames.SoftClearance)) HumanController.StartClearance(hardClearance: false);
        else if (presses.IsAsked(ActionNames.HardClearance)) HumanController.StartClearance(hardClearance: true);
        ReadShots();
        ReadSpecialButton();
        chase.End();
        presses.NotePossession();
    }

    void UpdateInPossessionReadyForPuck()
    {
        if (Controlled is { } receiver) OfferPossessionLayout(receiver.CurrentRinkZone);
        if (presses.TakeReceiversShot() || ActionTriggered(ActionNames.WristShot))
            HumanController.StartOneTimerShot(HumanController.AnyIntensity);
        if (presses.IsAsked(ActionNames.ShortPass)) presses.AskToPassOn();
        chase.End();
        presses.NotePossession();
        UpdateAim();
    }

    /// <summary>In the attacking half one shoots, in one's own one clears.</summary>
    void OfferPossessionLayout(RinkConstants.RinkZone zone, bool shown = true)
    {
        bool attacking = zone >= RinkConstants.RinkZone.NeutralOffensive;
        if (Match.BossShootout && (!attacking || Controlled != Match.PossessionPlayer))
        {
            EnableActions(PanelNames.Nothing);
            return;
        }
        var (usual, other) = attacking ? (PanelNames.PossessionShot, PanelNames.PossessionClearance)
            : (PanelNames.PossessionClearance, PanelNames.PossessionShot);
        string layout = Either(PossessionOverrideLayout, usual);

        // Who holds SHOOT for a pass or a boss's puck, or presses it just before he crosses the red line, means the shot.
        GameControls.ReplaceButtonPanel(PanelNames.Nothing, layout);
        if (layout == usual)
        {
            GameControls.ReplaceButtonPanel(other, layout);
            GameControls.ReplaceButtonPanel(PanelNames.NonPossession, layout, pressedWithin: presses.MeantForPuck);
        }
        Offer(layout, shown);
        SetEnabledActions(PanelNames.Sprint, UseSprintLayouts && (attacking || Controlled is not { IsGoalieOrExtra: true }));
    }

    /// <summary>Buttons that are out of sight do nothing, but a key that goes down then isn't a carry-over later.</summary>
    void Offer(string layout, bool shown)
    {
        EnableActions(layout);
        SetVisibleActions(layout, shown);
    }

    static string Either(string? chosen, string usual) => string.IsNullOrEmpty(chosen) ? usual : chosen;

    /// <summary>Whoever holds SHOOT there skates on round the goal, and winds up before it.</summary>
    bool IsBehindGoal => Match.Puck.GetCurrentRinkZone(Team.forwardZValue) == RinkConstants.RinkZone.OffensiveBehindGoal;

    void ReadShots()
    {
        // He glides on while SHOOT is held, also as he winds up. The game lets go for him before that costs him the shot.
        bool isLastMoment = Controlled is { } shooter && shooter == Match.PossessionPlayer && !IsBehindGoal
            && shooter.MustShootWithin(ShotSwings);
        if (presses.IsAsked(ActionNames.WristShot, letGo: ActionNames.SlapShotEnd)
            || isLastMoment && ActionTriggered(ActionNames.HoldsShot) && Controlled!.stateManager.IsAnimationStateSafe)
        {
            HumanController.StartWristShot(HumanController.AnyIntensity);
            presses.NoteShot();
            HadNoTimeToCharge = isLastMoment;
        }
        // When the window loses the focus in mid-hold, both come in one frame, and the release is the later.
        else if (ActionTriggered(ActionNames.SlapShotEnd)
            || isLastMoment && Controlled!.Motion.CurrentAnimationState == AnimationState.SlapShot)
        {
            HumanController.ReleaseSlapShot(HumanController.AnyIntensity);
            HadNoTimeToCharge = isLastMoment;
        }
        else if (ActionTriggered(ActionNames.SlapShotStart) && !IsBehindGoal) HumanController.StartSlapShot();
        else return;
        OnActionTriggeredShoot.Raise();
    }

    void UpdateOutOfPossession()
    {
        if (Controlled is { stateManager.SpecialAbilityInProgress: true })
        {
            UpdateOutOfPossessionIgnore();
            return;
        }
        SelectPlayer(chase.Follow(Controlled));
        UpdateMovement();
        UpdateSpecialAbility();
        OfferNonPossessionLayout(shown: true);
        SetEnabledActions(PanelNames.Sprint, UseSprintLayouts);

        if (ActionTriggered(ActionNames.SelectPlayer) && Controlled is { } skater && !presses.HasJustLostPuck)
        {
            if (presses.IsAboutToFetch(skater)) presses.AskToPassOn();
            else if (steeredAsSeen.Meant is { } seen) Switch(from: seen);
        }
        ReadChases();
        ReadSpecialButton();
        chase.Update();
    }

    void OfferNonPossessionLayout(bool shown) =>
        Offer(Either(NonPossessionOverrideLayout, PanelNames.NonPossession), shown);

    /// <param name="tell">While nobody can chase, a press is no check for the lessons and the statistics.</param>
    void ReadChases(bool tell = true)
    {
        ReadChase(ActionNames.PokeCheckChaseStart, ref chase.HoldsPokeCheck, true, OnActionTriggeredPokeCheckChaseStart, tell);
        ReadChase(ActionNames.PokeCheckChaseEnd, ref chase.HoldsPokeCheck, false, OnActionTriggeredPokeCheckChaseEnd, tell);
        if (!presses.HasJustLostPuck)
            ReadChase(ActionNames.BodyCheckChaseStart, ref chase.HoldsBodyCheck, true, OnActionTriggeredBodyCheckChaseStart, tell);
        ReadChase(ActionNames.BodyCheckChaseEnd, ref chase.HoldsBodyCheck, false, OnActionTriggeredBodyCheckChaseEnd, tell);
    }

    void ReadChase(string action, ref bool isHeld, bool pressed, Event triggered, bool tell)
    {
        if (!ActionTriggered(action) || isHeld && pressed) return;
        isHeld = pressed;
        if (tell) triggered.Raise();
    }

    /// <summary>Up is always towards the opponents' goal. The sharper the turn, the less he speeds up in it.</summary>
    void UpdateMovement()
    {
        var hand = HumanController;
        var stick = Stick;
        float sprint =
            DebugConstants.kAutosprintAlwaysOn
                || ActionTriggered(ActionNames.Sprint) ? 1 : GameControls.ReadJoypadSprint(PanelNames.Movement);
        float turnFactor = Maths.Clamp01(StraightTurnFactor - Vectors.Angle(hand.currentVelocity, stick) / 180);
        hand.desiredCoast = stick.Length() < CoastBelow;
        (hand.desiredVelocityIntensity, hand.desiredSprint) =
            hand.desiredCoast ? (Vector2.Zero, 0) : (stick * MathF.Max(turnFactor, LeastAsked / stick.Length()), sprint);
    }

    void UpdateStrategy()
    {
        SetEnabledActions(PanelNames.Strategy, Clock.InRegulation);
        if (ActionTriggered(ActionNames.PullGoalie) && !DebugConstants.kDisableHumanPullGoalieButton) Team.PullGoalie = true;
        GameControls.SetPropertyValue(ActionNames.PullGoalie, Team.PullGoalie);
    }
}

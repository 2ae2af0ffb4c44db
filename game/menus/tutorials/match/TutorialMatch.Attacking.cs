using TollmarkGameControls;
using static ZazovaZido.Metrics;
using static ZazovaZido.RinkConstants;

namespace ZazovaZido;

// The lessons of stage one: skating, passing, moving up, the two shots and the super power.
public sealed partial class TutorialMatch
{
    const float ShootingPatience = 8;

    /// <summary>The super power's shortened cooldown, of which about four seconds are left to watch.</summary>
    const float LessonCooldown = 10, CooldownShareLeft = 0.39999998f;

    /// <summary>The listener for what a single lesson waits for.</summary>
    readonly object lesson = new();
    bool _actionTriggeredPass, _actionTriggeredShoot, _actionTriggeredSpecial, _shotTaken;
    bool _normalShotTutorialCompleted, _specialAbilitySuccess;
    float _specialAbilityOriginalDuration, _originalGoalieRegenTime;

    bool IsSteering => Controls.GameControls.ReadJoypad(PanelNames.Movement) != Vector2.Zero;

    bool PuckIsBehindNet => GetRinkZone(Match.Puck.RinkPosition, Ours.forwardZValue) == RinkZone.OffensiveBehindGoal;

    void AllowSkating(bool allowed)
    {
        if (allowed) Controls.EnableJoypad(PanelNames.Movement);
        else Controls.GameControls.DisableJoypad(PanelNames.Movement);
    }

    void Applaud() => Match.Stadium.crowd?.AudioSystem.OnTrigger(CrowdAudio.AudioTrigger.GainPossession);

    /// <summary>A missing prompt counts as closed.</summary>
    bool IsAnswered(ActionButtonPanelTutorial? prompt, bool done) => !_matchPaused && (done || !IsShown(prompt));

    ActionButtonPanelTutorial? PromptCarrier(string triggerName) => WeHaveThePuck ? TriggerEvent(triggerName) : null;

    IEnumerator<Wait> UntilInPlay()
    {
        while (!Clock.inPlay) yield return Wait.NextFrame;
    }

    IEnumerator<Wait> MovementTutorial()
    {
        const float Settling = 0.02f, FreeSkating = 2;
        Match.Puck.Shot.DisableChargedShots = true;
        Controls.DisableAll();
        yield return Wait.Seconds(Settling);
        yield return Wait.Until(() => Match.PossessionPlayer is not null);

        Controls.PossessionOverrideLayout = PanelNames.PossessionDummy;
        AllowSkating(true);
        yield return Wait.NextFrame;
        var prompt = TriggerEvent(LessonPrompts.Movement);
        yield return Wait.RealSeconds(prompt?.DelayButtonsActive ?? 0);
        yield return Wait.Until(() => IsAnswered(prompt, IsSteering));

        if (IsSteering) Applaud();
        prompt?.Deactivate();
        yield return Wait.Seconds(FreeSkating);
    }

    IEnumerator<Wait> PassingTutorial()
    {
        const float PassArrives = 1.5f;
        yield return Wait.Until(() => WeHaveThePuck);
        var carrier = Match.PossessionPlayer!;
        var spot = carrier.RinkPosition;
        Controls.PossessionOverrideLayout = PanelNames.PossessionPassOnly;
        yield return Wait.NextFrame;

        var prompt = TriggerEvent(LessonPrompts.Passing);
        Controls.OnActionTriggeredPass.Add(lesson, () =>
        {
            _actionTriggeredPass = true;
            Applaud();
        });
        yield return Wait.For(UntilAnswered(() => IsAnswered(prompt, _actionTriggeredPass),
            meanwhile: () => carrier.RinkPosition = spot));

        Controls.OnActionTriggeredPass.Remove(lesson);
        prompt?.Deactivate();
        LogUsageGoal(UsageGoal.TutorialPassing);
        yield return Wait.Seconds(PassArrives);
    }

    IEnumerator<Wait> MoveUpTutorial()
    {
        const float ZoneFades = 0.4f;
        ActionButtonPanelTutorial? prompt = null;
        while (prompt is null)
        {
            yield return Wait.NextFrame;
            prompt = PromptCarrier(LessonPrompts.MoveUp);
        }
        ZoneHighlight.SetActive(true);
        ArrowHighlight.SetActive(true);
        yield return Wait.Until(() => WeHaveThePuck
            && GetRinkZone(Match.PossessionPlayer!.RinkPosition, Ours.forwardZValue) >= RinkZone.Offensive);

        prompt.Deactivate();
        ZoneHighlight.Get<Animator>()!.SetTrigger(FadeOutTrigger);
        Controls.PossessionOverrideLayout = PanelNames.PossessionDummy;
        yield return Wait.Seconds(ZoneFades);
    }

    IEnumerator<Wait> ShootingTutorial()
    {
        Controls.PossessionOverrideLayout = null;
        TheirGoalie.playerData.HP = kWeakenedGoalieHP;
        _originalGoalieRegenTime = TheirGoalie.energy.RegenTime;
        TheirGoalie.energy.RegenTime = kVeryLongRegenTime;
        yield return Wait.Until(() => WeHaveThePuck);

        Match.PossessionPlayer!.Motion.CurrentVelocityVector = Vector2.Zero;
        AskForShot();
        yield return Wait.NextFrame;
        var prompt = TriggerEvent(LessonPrompts.Shooting);
        var tap = TriggerEvent(LessonPrompts.ShootingTap);
        Run(PointWhileHeCanShoot(tap));
        for (float asked = Time.Now; !_shotTaken && Time.Now - asked < ShootingPatience;)
        {
            if (_actionTriggeredShoot) prompt?.Deactivate();
            yield return Wait.NextFrame;
        }

        Match.Puck.OnShot.Remove(lesson);
        Controls.OnActionTriggeredShoot.Remove(lesson);
        prompt?.Deactivate();
        AllowSkating(true);
        Controls.PossessionOverrideLayout = null;
        ActionButtonPanelTutorial? again = null;
        while (Ours.score == 0)
        {
            yield return Wait.NextFrame;
            again ??= PromptCarrier(LessonPrompts.ShootAgain);
        }

        GiveEnergy(TheirGoalie, kGoalieEnergy);
        again?.Deactivate();
        tap?.Deactivate();
        _normalShotTutorialCompleted = true;
        LogUsageGoal(UsageGoal.TutorialScoreGoal);
    }

    /// <summary>Leaves the newcomer nothing but the shot, and notes when he takes it.</summary>
    void AskForShot()
    {
        _actionTriggeredShoot = false;
        _shotTaken = false;
        AllowSkating(false);
        Controls.PossessionOverrideLayout = PanelNames.PossessionShotOnly;
        Match.Puck.OnShot.Add(lesson, _ => _shotTaken = true);
        Controls.OnActionTriggeredShoot.Add(lesson, () =>
        {
            // A wind-up is reported in every frame of the hold.
            if (!_actionTriggeredShoot) Applaud();
            _actionTriggeredShoot = true;
        });
    }

    IEnumerator<Wait> ChargeShotTutorial()
    {
        Match.Puck.Shot.DisableChargedShots = false;
        yield return Wait.For(UntilInPlay());

        AskForShot();
        ActionButtonPanelTutorial? prompt = null;
        while (prompt is null)
        {
            yield return Wait.NextFrame;
            prompt = PromptCarrier(LessonPrompts.ChargeShot);
        }
        var hold = TriggerEvent(LessonPrompts.ChargeShotHold);
        Run(PointWhileHeCanShoot(hold));
        yield return Wait.For(UntilAnswered(() => IsAnswered(prompt, _actionTriggeredShoot)));

        Controls.OnActionTriggeredShoot.Remove(lesson);
        prompt.Deactivate();
        AllowSkating(true);
        yield return Wait.For(UntilPowerGoal());

        hold?.Deactivate();
        Match.Puck.OnShot.Remove(lesson);
        Controls.PossessionOverrideLayout = null;
        GiveEnergy(TheirGoalie, kGoalieEnergy);
        LogUsageGoal(UsageGoal.TutorialScorePowerGoal);
    }

    /// <summary>He is told when he lets go too soon, and where to skate when he has the puck behind the net.</summary>
    IEnumerator<Wait> UntilPowerGoal()
    {
        const int GoalsAfterIt = 2;
        var shot = Match.Puck.Shot;
        bool wasUnderway = false, wasHeldLongEnough = false;
        ActionButtonPanelTutorial? wayBack = null;
        while (Ours.score < GoalsAfterIt)
        {
            // He did if it was charged, whatever comes of it, and also where there was no time to charge it.
            if (shot.InProgress && !wasUnderway) wasHeldLongEnough = Controls.HadNoTimeToCharge;
            wasHeldLongEnough |= shot.IsUnstoppable;
            wasUnderway = shot.InProgress;

            if (shot.InProgress) wayBack?.Deactivate();
            else if (PuckIsBehindNet && !IsShown(wayBack)) wayBack = PromptCarrier(LessonPrompts.ShootAgain);
            Controls.ShowChargeShotTip = _shotTaken && !wasHeldLongEnough && !IsShown(wayBack);
            yield return Wait.NextFrame;
        }
        wayBack?.Deactivate();
        Controls.ShowChargeShotTip = false;
    }

    IEnumerator<Wait> SpecialAbilityTutorialCharging()
    {
        yield return Wait.For(UntilInPlay());
        AllowSkating(false);
        Controls.PossessionOverrideLayout = PanelNames.PossessionDummy;
        Controls.DisableSpecialAbility = false;
        ActionButtonPanelTutorial? prompt = null;
        while (prompt is null)
        {
            yield return Wait.NextFrame;
            prompt = PromptCarrier(LessonPrompts.SpecialCharging);
        }

        Controls.SpecialButton.StartCooldown();
        var ability = Match.PossessionPlayer!.specialAbility;
        _specialAbilityOriginalDuration = ability?.SetTutorialCooldownOverrides(CooldownShareLeft, LessonCooldown) ?? 0;
        yield return Wait.Until(() => IsAnswered(prompt, ability is not { CooldownTimeRemainingNormalised: > 0 }));
        prompt.Deactivate();
    }

    IEnumerator<Wait> SpecialAbilityTutorial()
    {
        PlaceAtEveryRestart(ResetPlayersForStageTwo);
        Match.OnSpecialAbilityStart.Add(lesson, OnSpecialAbilityStart);
        Match.OnSpecialAbilityFinish.Add(lesson, finish => _specialAbilitySuccess |= finish.Player.team == Ours);
        Flow.goalKeeping.OnGoalScored.Add(lesson, goal => _specialAbilitySuccess |= goal.ScoringPlayer?.team == Ours);
        var prompt = TriggerEvent(LessonPrompts.Special);
        Controls.OnActionTriggeredSpecial.Add(lesson, () => _actionTriggeredSpecial = true);
        yield return Wait.For(UntilAnswered(() => IsAnswered(prompt, _actionTriggeredSpecial)));

        Controls.OnActionTriggeredSpecial.Remove(lesson);
        prompt?.Deactivate();
        // A press need not fire the power, and with no other button and no stick he could never go on.
        float pressed = Time.Now;
        yield return Wait.Until(() => _specialAbilitySuccess || !_actionTriggeredSpecial || Time.Now - pressed > CheckPatience);
        if (_specialAbilitySuccess && Clock.inPlay) yield return Wait.For(UsePower());

        Match.OnSpecialAbilityStart.Remove(lesson);
        Match.OnSpecialAbilityFinish.Remove(lesson);
        Flow.goalKeeping.OnGoalScored.Remove(lesson);
        Controls.PossessionOverrideLayout = null;
        if (Clock.inPlay) Flow.StopPlayManual();
    }

    /// <summary>Also while he winds up: no whistle takes a charged shot away.</summary>
    bool IsShooting => Match.Puck.Shot.InProgress || Match.PossessionPlayer?.Motion.CurrentAnimationState
        is AnimationState.SlapShot or AnimationState.SlapShotRelease or AnimationState.WristShot;

    /// <summary>What a power is worth shows in play: he has the stick, the puck and a shot for a while, or until he scores.</summary>
    IEnumerator<Wait> UsePower()
    {
        const float Longest = 7;
        Controls.DisableSpecialAbility = true;
        AllowSkating(true);
        Controls.PossessionOverrideLayout = PanelNames.PossessionShotOnly;
        yield return Wait.NextFrame;

        var prompt = TriggerEvent(LessonPrompts.SpecialInPlay);
        Run(PointWhileHeCanShoot(prompt));
        var giant = Controls.HumanController.ControlledPlayer;
        for (float began = Time.Now; Clock.inPlay && (Time.Now - began <= Longest || IsShooting);)
        {
            if (Controls.HumanController.ControlledPlayer != giant) prompt?.Deactivate();
            yield return Wait.NextFrame;
        }
        prompt?.Deactivate();
    }

    /// <summary>Without the puck, and with it in his own half, another button lies where the hand points.</summary>
    IEnumerator<Wait> PointWhileHeCanShoot(ActionButtonPanelTutorial? prompt)
    {
        var hand = prompt?.Owner.Named("Pointer");
        while (IsShown(prompt))
        {
            hand?.SetActive(Controls.GameControls.IsActionAvailable(ActionNames.WristShot));
            yield return Wait.NextFrame;
        }
    }

    void OnSpecialAbilityStart(SpecialAbilityStartInfo start)
    {
        if (start.Player.team != Ours) return;
        LogUsageGoal(UsageGoal.TutorialUseSpecial);
        start.Player.specialAbility!.SetTutorialCooldownOverrides(remaining: 0, _specialAbilityOriginalDuration);
    }
}

namespace ZazovaZido;

/// <summary>
/// Reaches for the point where the puck will cross in front of the goalie and turns it away. In play a save never fails by
/// chance: it costs energy, and only an unstoppable shot that takes the last of it flies on. In a shootout chance decides.
/// </summary>
public sealed class GoalieStateSave : GoalieStateBase
{
    /// <summary>How far to his right the catching hand still reaches.</summary>
    const float GloveSideLimit = 0.2f;
    const float ReboundMargin = 4, ThreatMargin = 1.5f, ReboundGainBySize = 0.333f;

    /// <summary>How fast he can throw himself at a puck that is out of his reach.</summary>
    const float FastestDive = 8;

    /// <summary>How far he stretches when he is fooled, how fast he throws himself there, and how long he stays down.</summary>
    const float FooledStretch = 1.2f, FooledSpeed = 5, FooledSeconds = 0.6f;

    public static readonly bool kDebugOutput = false;

    /// <summary>The pose blends in over the duration and stands so long ahead of the puck.</summary>
    public float animationDuration = 0.2f, animationAheadTime = 0.1f;

    Vector3 puckStart, puckVelocity, localIntercept, expectedIntercept;
    float remainingSaveTime;
    bool useLeftHand, willSave, willCatch;

    public void SetPuckMotion(Vector3 initialPosition, Vector3 velocity)
    {
        puckStart = initialPosition;
        puckVelocity = velocity;
        willSave = true;
        willCatch = false;
    }

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        // The puck moves with the physics steps, so the moment of contact is counted in them too.
        StateManager.AnimatorUpdateMode = AnimatorUpdateMode.Physics;
        bool crossesHim = GoaliePlayer.ComputePlanarIntercept(
            puckStart, puckVelocity, out localIntercept, out expectedIntercept, out remainingSaveTime);

        // The human's goalie hears the outcome from the minigame, perhaps before he begins: he may still have been poking.
        if (!crossesHim) GoalieStateManager.EndSave();
        else if (Clock.InShootout && !Team.humanControl) StartSave();
        else StartSave(willSave, willCatch);
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        if (!TimeIsFrozen) UpdateSave();
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer) =>
        StateManager.AnimatorUpdateMode = AnimatorUpdateMode.Normal;

    /// <summary>Without a forced outcome his skill, his reach and the time that he has decide.</summary>
    public void StartSave(bool? forceSave = null, bool? forceCatch = null)
    {
        if (kDebugOutput)
            Log.Info($"[GoalieStateSave] Start Save called - forceSave == {forceSave}    forceCatch == {forceCatch}");
        if (SROptions.Current.DisableSaving) return;
        willSave = forceSave ?? false;
        willCatch = forceSave is not null && forceCatch == true;
        if (forceSave is null && !GoaliePlayer.IsSaveAttemptable(localIntercept))
        {
            GoalieStateManager.EndSave();
            return;
        }
        if (forceSave is null && GoaliePlayer.IsSavePossible(localIntercept)) DrawOutcome();
        TakePose();
    }

    /// <summary>He is to be seen trying: he goes for the other side, and the puck has free way.</summary>
    public void CorrectInterceptPositionForFailedSave(ref Vector3 local, ref Vector3 world)
    {
        local.X = local.X > 0 ? -FooledStretch : FooledStretch;
        world = Player.Owner.TransformPoint(local);
    }

    /// <summary>The rebound off the goalie: slowed, and never back towards his own goal.</summary>
    public Vector2 GetSafePuckReflectVelocity(Vector2 incoming)
    {
        var rebound = Vector2.Reflect(incoming, (Puck.RinkPosition - Player.RinkPosition).Normalized());
        if (IsPuckHeadingTowardsGoalArea(rebound, ReboundMargin)) rebound.Y = rebound.Length() * AttackSign;
        return rebound * (Puck.Shot.IsUnstoppable ? new Vector2(0.2f, 0.45f) : new Vector2(0.15f, 0.3f));
    }

    /// <summary>Sends a goalie whose energy is spent to the ice.</summary>
    internal static void Collapse(Player goalie)
    {
        if (!goalie.stateManager.StartSmashChecked(null)) return;
        goalie.team.match.OnSmashChecked.Raise(goalie);
        goalie.stateManager.StartCheckTelegraph();
    }

    void DrawOutcome()
    {
        var pose = GoaliePlayer.GetNormalisedCalculatedSavePosition(localIntercept);
        var chances = GoalieSaveChances.ComputeSaveAndCatchPercentages(Player, pose, remainingSaveTime);
        willSave = Rng.Range(0f, 100f) < chances.Save;
        willCatch = willSave && Rng.Range(0f, 100f) < chances.Catch;
    }

    void TakePose()
    {
        var reach = localIntercept;
        if (willSave) StateManager.IgnoreBodyColliderPuckCollisions(true);
        else CorrectInterceptPositionForFailedSave(ref reach, ref expectedIntercept);
        useLeftHand = willCatch || reach.X <= GloveSideLimit;
        float lunge = MathF.CopySign(willSave ? GetDiveSpeed() : FooledSpeed, reach.X);
        GoalieMotion.ForceCurrentState(PlayerMotion.CurrentHeadingAngle, 0, lunge, 0, 0, AnimationState.GoalieSave);
        GoalieMotion.desiredRightVelocity = 0;
        GoalieMotion.desiredSaveNormalisedPosition = GoaliePlayer.GetNormalisedCalculatedSavePosition(reach);
        PlayerIK.ResetIK();
        if (useLeftHand) PlayerIK.desiredLeftHandPosition = expectedIntercept;
        else PlayerIK.desiredRightHandPosition = expectedIntercept;
    }

    /// <summary>He brakes on the way, so he aims to come closer than he must.</summary>
    float GetDiveSpeed()
    {
        float distance = MathF.Abs(localIntercept.X), reach = GoaliePlayer.saveParameters.saveCalculatingRadius.X;
        return distance > reach ? MathF.Min((distance - reach / 2) / remainingSaveTime, FastestDive) : 0;
    }

    void UpdateSave()
    {
        if (!float.IsFinite(remainingSaveTime) || Carrier is not null) GoalieStateManager.EndSave();
        else if (StateManager.KnockedOut)
        {
            GoalieStateManager.EndSave();
            StateManager.StartSmashChecked(null);
        }
        else if (willSave && !IsPuckHeadingTowardsGoalArea(Puck.GetRinkVelocity(), ThreatMargin)) GoalieStateManager.EndSave();
        else Reach();
    }

    void Reach()
    {
        remainingSaveTime -= Time.PhysicsDelta;
        bool puckIsThere = remainingSaveTime <= 0
            || MathF.Abs(Puck.GetPuckPositionAhead(2 * Time.PhysicsDelta).Y) >= RinkConstants.kGoalLineOffset;
        if (willSave ? puckIsThere : remainingSaveTime <= -FooledSeconds) FinishSave();
        float pose = Maths.InverseLerp(animationDuration, 0, remainingSaveTime - animationAheadTime);
        GoalieMotion.desiredSaveIntensity = pose;
        if (useLeftHand) PlayerIK.desiredLeftHandWeight = pose;
        else PlayerIK.desiredRightHandWeight = pose;
    }

    void FinishSave()
    {
        if (willSave) StopPuck();
        GoalieStateManager.EndSave();
    }

    internal void StopPuck()
    {
        // A shootout's save has been decided, by the human's choice or by chance. Tiredness must not undo it, nor fell its hero.
        bool tires = !Clock.InShootout;
        if (tires) Player.energy.ProcessPuckShotDamage();
        else Match.OnHitByPuckShot.Raise(Player, false);
        var incoming = Puck.GetRinkVelocity();
        var rebound = GetSafePuckReflectVelocity(incoming) * ((Player.Owner.LocalScale.X - 1) * ReboundGainBySize + 1);
        bool spent = tires && Player.Energy <= 0, fliesOn = spent && Puck.Shot.IsUnstoppable;
        if (spent) Collapse(Player);
        if (willCatch && !spent)
        {
            GoalieStateManager.StartHoldToChest();
            Match.PossessionPlayer = Player;
        }
        else if (!fliesOn) Puck.SetVelocity(rebound.RinkToWorldVector(0));
        Match.OnShotSaved.Raise(Player, incoming);
    }
}

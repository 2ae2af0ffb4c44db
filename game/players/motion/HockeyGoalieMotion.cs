namespace ZazovaZido;

/// <summary>A goalie's skating: he shuffles in his stances, brakes in a save, and stays put while he holds the puck.</summary>
public sealed class HockeyGoalieMotion : HockeyPlayerMotion
{
    /// <summary>A sideways speed that is further than this from the wished one is made up with a lunge.</summary>
    const float LungeGap = 6;

    const float HandsReturnSeconds = 0.2f;

    public static readonly int
        SAVE_X_PARAMETER_ID = Animator.Hash(ModelParameters.SaveX),
        SAVE_Y_PARAMETER_ID = Animator.Hash(ModelParameters.SaveY),
        SAVE_INTENSITY_PARAMETER_ID = Animator.Hash(ModelParameters.SaveIntensity);

    /// <summary>Where the save reaches: from -1 (his left, the ice) to 1 (his right, the top).</summary>
    public Vector2 desiredSaveNormalisedPosition;

    /// <summary>How far the save pose has blended in, from 0 to 1.</summary>
    public float desiredSaveIntensity;

    public override float PuckPossessionBlendOutDuration => 0.5f;

    public void ForceCurrentState(
        float heading, float forwardVelocity, float rightVelocity, float turnFactor, float saveIntensity, AnimationState state)
    {
        ForceCurrentState(heading, forwardVelocity, rightVelocity, turnFactor, state);
        desiredSaveIntensity = saveIntensity;
    }

    public override void ForceHalt(float heading) => ForceCurrentState(heading, 0, 0, 0, 0, AnimationState.Skate);

    public override void SideDrift()
    {
        float gap = MathF.Abs(desiredRightVelocity - CurrentRightVelocity);
        DriftSideways(player.NormalisedAgilityAttribute, gap > LungeGap ? gap + 1 : 1);
    }

    public void NormalGoalieMotion()
    {
        Skate(turn: true);
        SideDrift();
    }

    public void SaveMotion()
    {
        Stop(turn: false);
        SideDrift();
    }

    public void SaveUpdate()
    {
        Model.SetFloat(SAVE_X_PARAMETER_ID, desiredSaveNormalisedPosition.X);
        Model.SetFloat(SAVE_Y_PARAMETER_ID, desiredSaveNormalisedPosition.Y);
    }

    protected override void Step()
    {
        if (!player.Frozen) Model.SetFloat(SAVE_INTENSITY_PARAMETER_ID, desiredSaveIntensity);
        if (CurrentAnimationState != AnimationState.GoalieSave) TakeHandsBack();
        switch (CurrentAnimationState)
        {
            case var _ when player.Frozen:
            case AnimationState.GoalieHoldToChest or AnimationState.GoalieSmotherPuck or AnimationState.SmashChecked:
                FixPosition();
                break;
            case AnimationState.Crouch or AnimationState.Butterfly:
                NormalGoalieMotion();
                Move();
                break;
            case AnimationState.GoalieSave:
                SaveMotion();
                SaveUpdate();
                Move();
                break;
            default:
                base.Step();
                return;
        }
        WriteState();
    }

    /// <summary>A save that a fall or a whistle cuts short never fades out, and would leave a hand pinned in the air.</summary>
    void TakeHandsBack()
    {
        var ik = player.stateManager.playerIK;
        float step = Time.Delta / HandsReturnSeconds;
        ik.desiredLeftHandWeight = Maths.MoveTowards(ik.desiredLeftHandWeight, ik.resetLeftHandWeight, step);
        ik.desiredRightHandWeight = Maths.MoveTowards(ik.desiredRightHandWeight, ik.resetRightHandWeight, step);
    }
}

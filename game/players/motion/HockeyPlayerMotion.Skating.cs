using static ZazovaZido.PlayerConstants;

namespace ZazovaZido;

// Speeding up, braking, turning, and the way over the ice.
public partial class HockeyPlayerMotion
{
    const float HardestTurn = 2;
    const float Standing = 0.01f, Creeping = 0.02f;
    const float WidestFlipDegrees = 30, SwingBackDegreesASecond = 1080;
    const float TurnEasing = 5, LimitedSpeed = 3;
    const float StandingSpeed = 0.1f, Drag = 1.5f;
    const float ShortestFrame = 0.000001f, HardestBraking = 3;
    const float BrakingSmoothing = 0.1f, UnskilledDrift = 0.4f;

    float lastForwardVelocity, lastAcceleration;

    /// <summary>An animation has turned the object away from the heading, and it has not come back yet.</summary>
    bool turnedAway;

    float ExcessSpeed => MathF.Abs(CurrentForwardVelocity) - MathF.Abs(desiredForwardVelocity);
    float TurnLeftToDo => Maths.DeltaAngle(CurrentHeadingAngle, desiredHeadingAngle);

    public void NormalMotionUpdate(bool changeState, bool allowFlip)
    {
        var state = SkateAsWished(allowFlip);
        if (changeState) SetAnimationState(state);
        SideDrift();
    }

    public void CoastMotionUpdate()
    {
        Coast(turn: false);
        SideDrift();
    }

    /// <summary>Accelerates; the harder the turn, the less.</summary>
    public void Skate(bool turn) => ChangeSpeed(
        Maths.Lerp(FORWARD_ACCELERATION, 0, MathF.Abs(CurrentTurnFactor) / HardestTurn), desiredForwardVelocity, turn);

    public void Stop(bool turn) => ChangeSpeed(-STOP_DECELERATION, desiredForwardVelocity, turn);
    public void Slow(bool turn) => ChangeSpeed(-SLOW_DECELERATION, desiredForwardVelocity, turn);

    public void Coast(bool turn) =>
        ChangeSpeed(-Maths.Lerp(coastDeceleration, STOP_DECELERATION, ExcessSpeed), MathF.Abs(desiredForwardVelocity), turn);

    public void Turn180() => ChangeSpeed(-Maths.Lerp(0, coastDeceleration, ExcessSpeed), 0, turn: false);

    public void Turn(float scale)
    {
        NoteHeadingLock();
        if (disableSetCurrentHeadingThisFrame) return;
        float seconds = Time.SmoothDelta, angle = TurnLeftToDo;
        float effort = angle * Maths.Clamp01(desiredTurnInterest) / HARD_TURN_ANGLE;
        CurrentTurnFactor = Maths.Clamp(Maths.MoveTowards(CurrentTurnFactor, effort, 2 * seconds), -HardestTurn, HardestTurn);

        float topSpeed = FORWARD_VELOCITY_SPRINT_RANGE.BestMaximum;
        float agility = TURN_CONTRIBUTION_RANGE.GetSampleLerp((topSpeed - MathF.Abs(CurrentForwardVelocity)) / topSpeed);
        float most = MathF.Min(seconds * agility * TURN_FACTOR * scale, MathF.Abs(angle) * Maths.Clamp01(seconds * TurnEasing));
        CurrentHeadingAngle = Maths.MoveTowardsAngle(CurrentHeadingAngle, desiredHeadingAngle, most);
    }

    public virtual void SideDrift() => DriftSideways(player.NormalisedSpeedAttribute, 1);

    public void LimitVelocity()
    {
        CurrentForwardVelocity = Maths.Clamp(CurrentForwardVelocity, -LimitedSpeed, LimitedSpeed);
        CurrentRightVelocity = Maths.Clamp(CurrentRightVelocity, -1, 1);
    }

    public void ReduceVelocity()
    {
        static float Reduced(float speed) =>
            ZeroBelow(StandingSpeed, Maths.MoveTowards(speed, 0, Drag * MathF.Abs(speed) * Time.SmoothDelta));
        CurrentForwardVelocity = Reduced(CurrentForwardVelocity);
        CurrentRightVelocity = Reduced(CurrentRightVelocity);
    }

    public void Move()
    {
        float seconds = Time.SmoothDelta;
        var heading = Rotations.Yaw(CurrentHeadingAngle);
        var (ahead, right) = disableSetCurrentHeadingThisFrame || turnedAway
            ? (Vector3.UnitZ.Rotated(heading), Vector3.UnitX.Rotated(heading))
            : (Forward, Owner.Right);
        FaceHeading();

        float gain = (MathF.Abs(CurrentForwardVelocity) - MathF.Abs(lastForwardVelocity)) / MathF.Max(seconds, ShortestFrame);
        lastAcceleration = Maths.Lerp(lastAcceleration, Maths.Clamp(gain, -HardestBraking, 0), BrakingSmoothing);
        lastForwardVelocity = CurrentForwardVelocity;

        if (MathF.Abs(CurrentForwardVelocity) <= Creeping) CurrentForwardVelocity = 0;
        if (MathF.Abs(CurrentRightVelocity) <= Creeping) CurrentRightVelocity = 0;
        PlaceAt(Position + (ahead * CurrentForwardVelocity + right * CurrentRightVelocity) * seconds);
        WriteSkating();
    }

    public void FixPosition()
    {
        FaceHeading();
        PlaceAt(Position);
    }

    protected void DriftSideways(float skill, float factor) => CurrentRightVelocity = Maths.MoveTowards(
        CurrentRightVelocity, desiredRightVelocity,
            factor * Maths.Lerp(UnskilledDrift, 1, skill) * FORWARD_ACCELERATION * Time.SmoothDelta);

    static float ZeroBelow(float least, float speed) => MathF.Abs(speed) < least ? 0 : speed;

    /// <summary>The lock has had its effect on this step, and may fall at the end of the frame.</summary>
    void NoteHeadingLock() => headingLockSeen = disableSetCurrentHeadingThisFrame;

    /// <summary>After a flip turn that was cut short the body swings back, or it would jump there with stick and puck.</summary>
    void FaceHeading()
    {
        NoteHeadingLock();
        if (disableSetCurrentHeadingThisFrame)
        {
            turnedAway = true;
            return;
        }
        float gap = turnedAway ? Maths.DeltaAngle(CurrentHeadingAngle, Owner.Forward.RinkHeadingAngle()) : 0;
        gap = Maths.MoveTowards(gap, 0, SwingBackDegreesASecond * Time.SmoothDelta);
        turnedAway = gap != 0;
        Owner.Rotation = Rotations.Yaw(CurrentHeadingAngle + gap);
    }

    /// <summary>Before the match, cut-scenes may lift a player off the ice.</summary>
    void PlaceAt(Vector3 place) => Position = place with { Y = MatchStarted ? 0 : Position.Y };

    void ChangeSpeed(float signedRate, float towards, bool turn)
    {
        CurrentAcceleration = signedRate * Time.SmoothDelta;
        CurrentForwardVelocity = Maths.MoveTowards(CurrentForwardVelocity, towards, MathF.Abs(CurrentAcceleration));
        if (turn) Turn(1);
    }

    /// <summary>Takes the step that brings the player nearer to the wished speed and heading, and says how it looks.</summary>
    AnimationState SkateAsWished(bool allowFlip)
    {
        float speed = MathF.Abs(CurrentForwardVelocity), wished = MathF.Abs(desiredForwardVelocity);
        if (speed <= Standing && MathF.Abs(wished - speed) <= Standing)
        {
            Turn(1);
            return AnimationState.Skate;
        }

        bool hardTurn = MathF.Abs(TurnLeftToDo) >= HARD_TURN_ANGLE;
        bool sameWay = Maths.Sign(desiredForwardVelocity) == Maths.Sign(CurrentForwardVelocity);
        if (wished >= speed && (sameWay || speed <= Standing))
        {
            if (hardTurn) return Brake();
            Skate(turn: true);
            return AnimationState.Skate;
        }
        if (sameWay) return SlowDown(speed, wished, hardTurn);
        if (!allowFlip || !CanFlip(speed, wished)) return Brake();
        Turn180();
        return AnimationState.Turn180;
    }

    AnimationState SlowDown(float speed, float wished, bool hardTurn)
    {
        bool muchTooFast = wished <= speed - SLOW_VELOCITY_CHANGE;
        if (wished <= speed - STOP_VELOCITY_CHANGE || muchTooFast && hardTurn) return Brake();
        if (muchTooFast || hardTurn) Slow(turn: true);
        else Coast(turn: true);
        return hardTurn ? AnimationState.Stop : AnimationState.Skate;
    }

    AnimationState Brake()
    {
        Stop(turn: true);
        return AnimationState.Stop;
    }

    /// <summary>A flip changes between forwards and backwards while the way over the ice stays the same.</summary>
    bool CanFlip(float speed, float wished) =>
        MathF.Abs(TurnLeftToDo) >= FLIP_TURN_ANGLE && speed >= FLIP_TURN_MINIMUM_SPEED && wished >= FLIP_TURN_MINIMUM_SPEED
        && Vectors.Angle(CurrentVelocityVector, DesiredVelocityVector) <= WidestFlipDegrees;

    /// <summary>
    /// Nothing brakes a flip. He who wins the puck in one and wants to go back would glide on, and into his own net with it.
    /// </summary>
    bool MustBreakOffFlip => player.stateManager.GetPlayerPossession()
        && Vector2.Dot(CurrentVelocityVector, DesiredVelocityVector) < 0;
}

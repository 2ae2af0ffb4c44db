namespace ZazovaZido;

/// <summary>Where a camera stands, how it is turned, and how many degrees it sees from top to bottom.</summary>
readonly record struct CameraPose(Vector3 Eye, Quaternion Rotation, float FieldOfView);

/// <summary>
/// The way of the view from one camera to another. If there is somebody whom it must not lose, it goes round him: straight over
/// his head the picture would spin. The horizon stays level.
/// </summary>
sealed class CameraWay
{
    /// <summary>The degrees that it goes round him, and that it turns towards him or away meanwhile.</summary>
    float? round, aside;

    public CameraPose Between(in CameraPose from, in CameraPose to, Vector3? focus, float share)
    {
        float fieldOfView = Maths.Lerp(from.FieldOfView, to.FieldOfView, share);
        if (focus is not { } subject)
            return new(Maths.Lerp(from.Eye, to.Eye, share), Rotations.Slerp(from.Rotation, to.Rotation, share), fieldOfView);

        var eye = subject + Round(from.Eye - subject, to.Eye - subject, share);

        // Behind the boards is the crowd.
        float widest = MathF.Max(RinkConstants.kHalfRinkWidth, MathF.Max(MathF.Abs(from.Eye.X), MathF.Abs(to.Eye.X)));
        eye.X = Maths.Clamp(eye.X, -widest, widest);
        return new(eye, Towards(subject - eye, from, to, subject, share), fieldOfView);
    }

    Vector3 Round(Vector3 from, Vector3 to, float share)
    {
        float heading = from.RinkHeadingAngle(), degrees = Turn(ref round, heading, to.RinkHeadingAngle());
        float distance = Maths.Lerp(from.WorldToRinkVector().Length(), to.WorldToRinkVector().Length(), share);
        return ((heading + degrees * share).RinkHeadingVector() * distance).RinkToWorldVector(Maths.Lerp(from.Y, to.Y, share));
    }

    /// <summary>Looks as far past him as the two poses do.</summary>
    Quaternion Towards(Vector3 sight, in CameraPose from, in CameraPose to, Vector3 subject, float share)
    {
        var (past, above) = Past(from, subject);
        var (pastThen, aboveThen) = Past(to, subject);

        // With him behind it, the view may turn either way: the better one is against its way round him.
        aside ??= ShorterWithRound(Maths.DeltaAngle(past, pastThen));
        float heading = sight.RinkHeadingAngle() + past + Turn(ref aside, past, pastThen) * share;
        return Rotations.Euler(-sight.PitchAngle() - Maths.Lerp(above, aboveThen, share), heading, 0);
    }

    float ShorterWithRound(float degrees)
    {
        float other = degrees - 360 * Maths.Sign(degrees), way = round ?? 0;
        return MathF.Abs(degrees) + MathF.Abs(way + degrees) <= MathF.Abs(other) + MathF.Abs(way + other) ? degrees : other;
    }

    /// <summary>The degrees from one heading to another. It stays on its side, even if the other way becomes the shorter one.</summary>
    static float Turn(ref float? last, float from, float to)
    {
        float shortest = Maths.DeltaAngle(from, to);
        float degrees = last is { } before ? before + Maths.DeltaAngle(before, shortest) : shortest;
        last = degrees;
        return degrees;
    }

    /// <summary>The degrees by which it looks past him, to the right and above.</summary>
    static (float Right, float Above) Past(in CameraPose pose, Vector3 subject)
    {
        Vector3 ahead = Vector3.UnitZ.Rotated(pose.Rotation), sight = subject - pose.Eye;
        return (ahead.RinkHeadingAngle() - sight.RinkHeadingAngle(), ahead.PitchAngle() - sight.PitchAngle());
    }
}

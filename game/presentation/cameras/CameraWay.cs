namespace ZazovaZido;

/// <summary>Where a camera stands, how it is turned, and how many degrees it sees from top to bottom.</summary>
readonly record struct CameraPose(Vector3 Eye, Quaternion Rotation, float FieldOfView);

/// <summary>
/// The way of the view from one camera to another. If there is somebody whom it must not lose, it goes round him: straight over
/// his head the picture would spin.
/// </summary>
sealed class CameraWay
{
    /// <summary>The degrees round him. The view stays on its side, even if the other way becomes the shorter one.</summary>
    float? turn;

    public CameraPose Between(in CameraPose from, in CameraPose to, Vector3? focus, float share)
    {
        float fieldOfView = Maths.Lerp(from.FieldOfView, to.FieldOfView, share);
        if (focus is not { } subject)
            return new(Maths.Lerp(from.Eye, to.Eye, share), Rotations.Slerp(from.Rotation, to.Rotation, share), fieldOfView);

        var eye = subject + Round(from.Eye - subject, to.Eye - subject, share);

        // Behind the boards is the crowd.
        float widest = MathF.Max(RinkConstants.kHalfRinkWidth, MathF.Max(MathF.Abs(from.Eye.X), MathF.Abs(to.Eye.X)));
        eye.X = Maths.Clamp(eye.X, -widest, widest);
        var aside = Rotations.Slerp(Aside(from, subject), Aside(to, subject), share);
        return new(eye, Rotations.Look(subject - eye) * aside, fieldOfView);
    }

    Vector3 Round(Vector3 from, Vector3 to, float share)
    {
        float heading = from.RinkHeadingAngle(), shortest = Maths.DeltaAngle(heading, to.RinkHeadingAngle());
        float degrees = turn is { } last ? last + Maths.DeltaAngle(last, shortest) : shortest;
        turn = degrees;
        float distance = Maths.Lerp(from.WorldToRinkVector().Length(), to.WorldToRinkVector().Length(), share);
        return ((heading + degrees * share).RinkHeadingVector() * distance).RinkToWorldVector(Maths.Lerp(from.Y, to.Y, share));
    }

    /// <summary>How far it looks past him.</summary>
    static Quaternion Aside(in CameraPose pose, Vector3 subject) =>
        Rotations.Look(subject - pose.Eye).Inverse() * pose.Rotation;
}

namespace ZazovaZido;

/// <summary>A camera as flares see it, which are rolled against its picture by so many degrees.</summary>
readonly struct FlareView(SceneObject camera, float rollDegrees)
{
    readonly Vector3 eye = camera.Position, ahead = camera.Forward;
    readonly Vector3 up = Vector3.UnitY.Rotated(camera.Rotation * Rotations.AngleAxis(rollDegrees, Vector3.UnitZ));

    /// <summary>1 in the middle of the picture, 0 beside the camera and less behind it.</summary>
    public float AlignmentOf(SceneObject billboard) => Vector3.Dot((billboard.Position - eye).Normalized(), ahead);

    /// <summary>1 within so many degrees of the picture's middle; the sharper, the sooner it falls to 0 beyond them.</summary>
    public float HighlightOf(SceneObject billboard, float sharpness, float fullDegrees = 0) =>
        MathF.Pow(Maths.Clamp01(1 - Maths.Cos(fullDegrees) + AlignmentOf(billboard)), sharpness);

    public void Face(SceneObject billboard, float width, float height)
    {
        billboard.Rotation = Rotations.Look(eye - billboard.Position, up);
        billboard.LocalScale = new(width, height, 1);
    }
}

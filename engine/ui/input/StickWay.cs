namespace Blueline.Engine;

/// <summary>
/// Turns the pad's stick into one of the four ways of the cross. A push between two of them is one of them, from its way out
/// until the stick is back.
/// </summary>
struct StickWay
{
    const float Pushed = 0.6f, LetGo = 0.4f;

    /// <summary>The stick has turned to the next way once it leans less than this share to the last one, at about 68 degrees.</summary>
    const float LeastLean = 0.38f;

    /// <summary>Zero while the stick rests.</summary>
    public Vector2 Now { get; private set; }

    /// <summary>It has changed in this frame.</summary>
    public bool IsFresh { get; private set; }

    public void Follow(Vector2 stick)
    {
        float push = stick.Length();
        var before = Now;
        if (push <= LetGo) Now = Vector2.Zero;
        else if (Now == Vector2.Zero ? push > Pushed : Vector2.Dot(stick, Now) < LeastLean * push) Now = Nearest(stick);
        IsFresh = Now != before;
    }

    static Vector2 Nearest(Vector2 stick) =>
        MathF.Abs(stick.Y) >= MathF.Abs(stick.X) ? new(0, MathF.Sign(stick.Y)) : new(MathF.Sign(stick.X), 0);
}

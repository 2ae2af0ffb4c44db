namespace ZazovaZido;

/// <summary>Tips a card gently to and fro, be it a box or a model.</summary>
public sealed class CardSineWobble : Component
{
    /// <summary>Radians of phase in each frame.</summary>
    public float SpeedX = 0.03f, SpeedY = 0.07f;

    /// <summary>Degrees.</summary>
    public float AmplitudeX = 5, AmplitudeY = 2.25f;

    float x, y;

    protected override void Step()
    {
        x += SpeedX;
        y += SpeedY;
        var degrees = new Vector2(MathF.Sin(x) * AmplitudeX, MathF.Sin(y) * AmplitudeY);
        if (Owner.Get<UiRect>() is { } box) box.Tilt = degrees;
        else Owner.Rotation = Rotations.Euler(degrees.X, degrees.Y, 0);
    }
}

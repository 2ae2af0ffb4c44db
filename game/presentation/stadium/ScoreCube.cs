namespace ZazovaZido;

/// <summary>
/// Shows score and clock on the four screens above centre ice. Its renderer's picture is a row of the ten digits.
/// </summary>
public sealed class ScoreCube : Component
{
    // Metres from the middle of a screen; art/rink/signs.py leaves dark windows there.
    const float ScreenDistance = 3.65f, ScoreX = 2.34f, DigitY = -0.77f, ScoreHeight = 1.5f, ClockHeight = 0.85f,
        DigitShape = 0.625f;

    public required Mesh Digits;

    /// <summary>Knows which match is being watched.</summary>
    public required Crowd Crowd;

    (int Home, int Away, int Seconds) shown = (-1, -1, -1);

    protected override void LateStep()
    {
        var now = Crowd.Match is { IsDestroyed: false } match
            ? (match.HomeTeam.score, match.AwayTeam.score, SecondsLeft(match)) : (0, 0, 0);
        if (now == shown) return;
        shown = now;
        Digits.Clear();
        Digits.Reserve(32 * 4, 32 * 6);
        Write(shown.Home, shown.Home > 9, -ScoreX, ScoreHeight, Color.White);
        Write(shown.Away, shown.Away > 9, ScoreX, ScoreHeight, Color.White);
        Write(shown.Seconds / 60, true, -0.61f, ClockHeight, new(1, 0.3f, 0.25f));
        Write(shown.Seconds % 60, true, 0.61f, ClockHeight, new(1, 0.3f, 0.25f));
    }

    static int SecondsLeft(Match match) =>
        match.StateManager.timeKeeping.remainingTime is > 0 and < 6000 and var left ? (int)left : 0;

    void Write(int number, bool twoDigits, float x, float height, Color color)
    {
        float half = twoDigits ? height * DigitShape / 2 : 0;
        if (twoDigits) WriteDigit(number / 10 % 10, x - half, height, color);
        WriteDigit(number % 10, x + half, height, color);
    }

    void WriteDigit(int digit, float x, float height, Color color)
    {
        for (int side = 0; side < 4; side++)
        {
            var turn = Rotations.Yaw(side * 90);
            Digits.AddQuad(new Vector3(x, DigitY, -ScreenDistance).Rotated(turn),
                Vector3.UnitX.Rotated(turn) * (height * DigitShape / 2),
                Vector3.UnitY * (height / 2), color, new(digit / 10f, 0, 0.1f, 1));
        }
    }
}

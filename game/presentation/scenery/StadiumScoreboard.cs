namespace ZazovaZido;

/// <summary>Shows score and clock on a stadium's scoreboards. Its renderer's picture is a row of the ten digits.</summary>
public sealed class StadiumScoreboard : Component
{
    // In widths of a face, from its middle; art/rink/signs.py leaves dark windows there.
    const float ScoreX = 0.325f, ClockX = 0.085f, DigitY = -0.107f, Lift = 0.007f, ScoreHeight = 0.21f, ClockHeight = 0.118f;
    const float DigitShape = 0.625f;
    const int MostDigits = 8, LongestClock = 100 * 60;

    static readonly Color ClockRed = new(1, 0.3f, 0.25f);

    /// <summary>One board; it is read by looking along its turned z axis.</summary>
    public readonly record struct Face(Vector3 Middle, Quaternion Turn, float Width);

    public required Face[] Faces;
    public required Mesh Digits;

    /// <summary>Knows which match is being watched.</summary>
    public required Crowd Crowd;

    (int Home, int Away, int Seconds) shown = (-1, -1, -1);

    protected override void LateStep()
    {
        var now = Crowd.Match is { IsDestroyed: false } match
            ? (match.RunningScoreOf(match.HomeTeam), match.RunningScoreOf(match.AwayTeam), SecondsLeft(match))
            : (0, 0, 0);
        if (now == shown) return;
        shown = now;
        Digits.Clear();
        Digits.Reserve(Faces.Length * MostDigits * 4, Faces.Length * MostDigits * 6);
        Write(shown.Home, shown.Home > 9, -ScoreX, ScoreHeight, Color.White);
        Write(shown.Away, shown.Away > 9, ScoreX, ScoreHeight, Color.White);
        Write(shown.Seconds / 60, true, -ClockX, ClockHeight, ClockRed);
        Write(shown.Seconds % 60, true, ClockX, ClockHeight, ClockRed);
    }

    static int SecondsLeft(Match match) =>
        match.StateManager.timeKeeping.remainingTime is > 0 and < LongestClock and var left ? (int)left : 0;

    void Write(int number, bool twoDigits, float x, float height, Color color)
    {
        float half = twoDigits ? height * DigitShape / 2 : 0;
        if (twoDigits) WriteDigit(number / 10 % 10, x - half, height, color);
        WriteDigit(number % 10, x + half, height, color);
    }

    void WriteDigit(int digit, float x, float height, Color color)
    {
        foreach (var (middle, turn, width) in Faces)
        {
            float half = height * width / 2;
            Digits.AddQuad(middle + new Vector3(x, DigitY, -Lift).Rotated(turn) * width,
                Vector3.UnitX.Rotated(turn) * (half * DigitShape), Vector3.UnitY * half, color, new(digit / 10f, 0, 0.1f, 1));
        }
    }
}

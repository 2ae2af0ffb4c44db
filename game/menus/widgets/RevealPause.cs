namespace ZazovaZido;

/// <summary>Leaves what has just been revealed on the screen for a moment, however fast the player presses on.</summary>
public struct RevealPause
{
    const float Seconds = 0.7f;

    float end;

    public readonly bool IsOver => Time.RealNow >= end;

    public void Begin() => end = Time.RealNow + Seconds;
}

namespace TollmarkGameControls;

/// <summary>How controls grow pale when they are left alone.</summary>
public readonly record struct FadeOutSettings(float NormalAlpha, float FadedOutAlpha, float Delay, float Duration)
{
    public float AlphaAfter(float idleSeconds) =>
        idleSeconds <= Delay ? NormalAlpha : Maths.Lerp(NormalAlpha, FadedOutAlpha, (idleSeconds - Delay) / Duration);
}

namespace ZazovaZido;

/// <summary>Fading for sound sources.</summary>
public static class AudioSourceExtensions
{
    /// <summary>Lets the sound die away, then stops it and puts its volume back for the next time.</summary>
    public static void FadeOut(this AudioSource source, float duration) => source.Run(Fade(source, duration));

    static IEnumerator<Wait> Fade(AudioSource source, float duration)
    {
        float full = source.Volume;

        // A sound that ends by itself ends the fade, or that would swallow the source's next one.
        while (source.Volume > 0 && source.Voices.Count > 0)
        {
            yield return Wait.EndOfFrame;
            source.Volume = MathF.Max(0, source.Volume - full * Time.Delta / duration);
        }
        source.Stop();
        source.Volume = full;
    }
}

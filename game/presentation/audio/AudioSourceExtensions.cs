namespace ZazovaZido;

/// <summary>Fading for sound sources.</summary>
public static class AudioSourceExtensions
{
    /// <summary>Lets the sound die away, then stops it and puts its volume back for the next time.</summary>
    /// <param name="inRealTime">Also while the game stands still.</param>
    public static void FadeOut(this AudioSource source, float duration, bool inRealTime = false) =>
        source.Run(Fade(source, duration, inRealTime));

    static IEnumerator<Wait> Fade(AudioSource source, float duration, bool inRealTime)
    {
        float full = source.Volume;

        // A sound that ends by itself ends the fade, or that would swallow the source's next one.
        while (source.Volume > 0 && source.Voices.Count > 0)
        {
            yield return Wait.EndOfFrame;
            float elapsed = inRealTime ? Time.UnscaledDelta : Time.Delta;
            source.Volume = MathF.Max(0, source.Volume - full * elapsed / duration);
        }
        source.Stop();
        source.Volume = full;
    }
}

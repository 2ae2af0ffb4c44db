namespace Blueline.Engine;

/// <summary>The ear of the program, and the faders through which it hears.</summary>
public sealed class AudioListener
{
    /// <summary>Over everything, whatever the faders say.</summary>
    public float Volume = 1;

    AudioSnapshot from = new(1, 1, 1, 1), to = new(1, 1, 1, 1);
    float glideStart, glideSeconds;

    public static AudioListener Instance => World.Shared<AudioListener>();

    public float LevelOf(AudioGroup group) =>
        Maths.Lerp(from[group], to[group], glideSeconds > 0 ? (Time.RealNow - glideStart) / glideSeconds : 1);

    internal void GlideTo(AudioSnapshot snapshot, float seconds)
    {
        from = new(LevelOf(AudioGroup.Effects), LevelOf(AudioGroup.Ambience), LevelOf(AudioGroup.Music),
            LevelOf(AudioGroup.Interface));
        to = snapshot;
        glideStart = Time.RealNow;
        glideSeconds = seconds;
    }
}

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

/// <summary>A setting of all faders, from 0 to 1.</summary>
public sealed record AudioSnapshot(float Effects, float Ambience, float Music, float Interface)
{
    public float this[AudioGroup group] => group switch
    {
        AudioGroup.Effects => Effects,
        AudioGroup.Ambience => Ambience,
        AudioGroup.Music => Music,
        _ => Interface,
    };

    /// <summary>The faders glide here from wherever they are, in real time.</summary>
    public void TransitionTo(float seconds) => AudioListener.Instance.GlideTo(this, seconds);
}

/// <summary>The faders of the mix; each source goes through one.</summary>
public enum AudioGroup { Effects, Ambience, Music, Interface }

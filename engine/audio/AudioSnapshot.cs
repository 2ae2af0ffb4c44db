namespace Blueline.Engine;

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

namespace Blueline.Content;

/// <summary>A player's sound sources and what they play.</summary>
static class PlayerSounds
{
    /// <summary>The first source is the stick's: the figure's moves play on it.</summary>
    public static void Add(SceneObject figure)
    {
        AudioSource Source() => figure.Add(new AudioSource { SpatialBlend = 0.5f });

        Source();
        var audio = figure.Add(new PlayerAudio
        {
            AudioSourceHitSounds = Source(),
            AudioSourceIceScrapes = Source(),
            AudioSourceShotCharge = Source(),
            AudioSourcePlayerMusic = Source(),
        });
        audio.AudioSourceShotCharge.Loop = true;
    }
}

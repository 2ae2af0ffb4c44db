namespace Blueline.Content;

/// <summary>A player's sound sources and what they play.</summary>
static class PlayerSounds
{
    /// <summary>The first source is the stick's and the skates': the character's moves play on it.</summary>
    public static void Add(SceneObject character)
    {
        AudioSource Source() => character.Add(new AudioSource { SpatialBlend = Sounds.OnTheIce });

        character.Add(new StrideAudio { Source = Source(), Pushes = Sounds.Takes("stride") });
        var audio = character.Add(new PlayerAudio
        {
            AudioSourceHitSounds = Source(),
            AudioSourceIceScrapes = Source(),
            AudioSourceShotCharge = Source(),
            AudioSourcePlayerMusic = Source(),
            HitBoards = Impact("hit_boards"),
            FellDown = Impact("hit_ice"),
            HitPlayerDuringBodyCheck = Impact("body_check"),
            HitFemalePlayerDuringBodyCheck = Impact("body_check_female"),
            HitByPuck = Impact("hit_by_puck"),
            HitByDamageZone = Impact("hit_by_puck"),
            EnergyEmpty = new() { Clip = Sounds.One("energy_empty") },
            ShotCharging = Sounds.One("shot_charging"),
            ShotCharged = Sounds.One("shot_charged"),
            ShotFired = Sounds.One("shot_fired"),
            ScrapedIceDuringSharpTurn = [.. Sounds.Takes("scrape").Select(Scrape)],
        });
        audio.AudioSourceShotCharge.Loop = true;
    }

    static PlayerAudio.ImpactAudio Impact(string sound) => new() { RandomClips = Sounds.Takes(sound) };

    /// <summary>Its impulse is the spray's particles a second.</summary>
    static PlayerAudio.ImpactAudio Scrape(AudioClip clip) => new() { Clip = clip, MinimumImpulse = 75, MaximumImpulse = 85 };
}

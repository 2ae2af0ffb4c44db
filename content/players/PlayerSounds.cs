namespace Blueline.Content;

/// <summary>A player's sound sources and what they play.</summary>
static class PlayerSounds
{
    /// <summary>How fast he skates into the boards, in metres a second.</summary>
    const float SoftestOnBoards = 1.5f, HardestOnBoards = 7;

    /// <summary>The first source is the stick's and the skates': the character's moves play on it.</summary>
    public static void Add(SceneObject character)
    {
        AudioSource Source(float spread = Sounds.PitchSpread) =>
            character.Add(new AudioSource { SpatialBlend = Sounds.OnTheIce, PitchSpread = spread });

        character.Add(new StrideAudio { Source = Source(), Pushes = Sounds.Takes("stride") });
        var audio = character.Add(new PlayerAudio
        {
            AudioSourceHitSounds = Source(),
            AudioSourceIceScrapes = Source(),
            AudioSourceShotCharge = Source(),
            AudioSourcePlayerMusic = Source(spread: 0),
            HitBoards = Impact("body_boards") with { MinimumImpulse = SoftestOnBoards, MaximumImpulse = HardestOnBoards },
            FellDown = Impact("body_falls"),
            HitPlayerDuringBodyCheck = Impact("body_check"),
            HitFemalePlayerDuringBodyCheck = Impact("body_check_female"),
            HitByPuck = Impact("hit_by_puck"),
            HitByDamageZone = Impact("hit_by_puck"),
            EnergyEmpty = new() { Clip = Sounds.One("energy_empty") },
            ShotCharging = Sounds.One("shot_charging"),
            ShotCharged = Sounds.One("shot_charged"),
            ShotFired = Sounds.One("shot_fired"),
            ScrapedIceDuringSharpTurn = [Scrapes()],
        });
        audio.AudioSourceShotCharge.Loop = true;
        character.Add(new BodyAudio { Source = Source(), Missed = Sounds.Takes("check_missed") });
    }

    static PlayerAudio.ImpactAudio Impact(string sound) => new() { RandomClips = Sounds.Takes(sound) };

    /// <summary>
    /// The impulse is the spray's particles a second. They grow slowly: only a hard stop may cover the puck.
    /// </summary>
    static PlayerAudio.ImpactAudio Scrapes() => Impact("scrape") with { MinimumImpulse = 75, MaximumImpulse = 240 };
}

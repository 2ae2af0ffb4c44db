namespace ZazovaZido;

/// <summary>A player's own sounds: his skates, the hits he takes, his slap shot and his voice.</summary>
public sealed partial class PlayerAudio : Component
{
    /// <summary>A sound that is the louder the harder the impact.</summary>
    public sealed record ImpactAudio
    {
        public AudioClip? Clip;
        public AudioClip[] RandomClips = [];
        public float MinimumImpulse, MaximumImpulse = 1, VolumeScale = 1;

        public void PlayAudio(AudioSource source, float impulse)
        {
            if (impulse < MinimumImpulse || source.IsPlaying) return;
            float volume = Maths.InverseLerp(MinimumImpulse, MaximumImpulse, impulse) * VolumeScale;
            source.PlayOnce(TakePicker.Pick(RandomClips) ?? Clip, volume);
        }
    }

    const float ControlledScrapeBoost = 3.2f, GoalVoiceDelay = 0.5f;
    const float TauntSeconds = 1, TauntRest = 15;

    /// <summary>A scorer shouts against the horn, the organ and the crowd.</summary>
    const float GoalVoiceVolume = 1.8f;

    public ImpactAudio HitBoards = new(), FellDown = new();
    public ImpactAudio HitPlayerDuringBodyCheck = new(), HitFemalePlayerDuringBodyCheck = new();
    public ImpactAudio EnergyEmpty = new(), HitByPuck = new(), HitByDamageZone = new();
    public AudioClip? ShotCharging, ShotCharged, ShotFired;
    public ImpactAudio[] ScrapedIceDuringSharpTurn = [];
    public required AudioSource AudioSourceHitSounds, AudioSourceIceScrapes, AudioSourcePlayerMusic;

    /// <summary>For the slap shot and the voice.</summary>
    public required AudioSource AudioSourceShotCharge;

    Player player = null!;
    bool shotCharging;
    float lastTaunt = float.NegativeInfinity;

    PuckShot Shot => player.Match.Puck.Shot;
    bool IsMightyShot => Shot.IsUnstoppable || Shot.ShotType == PuckShot.ShotTypes.Special;

    protected override void Created() => player = Owner.Get<Player>()!;

    protected override void Started()
    {
        if (!player.HasTeam) return;
        var match = player.Match;
        if (Owner.Get<IceParticles>() is { } spray) Listen(spray.OnPlayerEmitIceParticles, Scrape);
        Listen(match.OnBodyCheckHitInRange, OnBodyChecked);
        Listen(match.OnEnergyEmptied, OnEnergyEmptied);
        Listen(match.OnHitByPuckShot, (who, emptied) => OnHit(who, emptied, HitByPuck));
        Listen(match.OnHitByDamageZone, (who, emptied) => OnHit(who, emptied, HitByDamageZone));
        Listen(match.OnSlapShotStateEnter, BeginCharge);
        Listen(match.OnSlapShotStateUpdate, UpdateCharge);
        Listen(match.OnSlapShotStateExit, EndCharge);
        Listen(match.OnTaunt, Taunt);
        Listen(match.OnPokeCheckSucceeded, (checker, _) => Say(checker, player.playerData.StealPossessionAudioClip));
        Listen(match.StateManager.goalKeeping.OnGoalScoredHighPriority, OnGoal);
        ListenToAbility(match);
    }

    void Scrape(Player who, float rate)
    {
        bool controlled = player.team.humanControl && player.stateManager.activeHumanController?.ControlledPlayer == player;
        Rng.Cosmetic.Pick(ScrapedIceDuringSharpTurn)
            ?.PlayAudio(AudioSourceIceScrapes, controlled ? rate * ControlledScrapeBoost : rate);
    }

    void OnBodyChecked(Player checker, Player checkee)
    {
        if (checkee != player) return;
        bool female = player.playerData.Appearance.PlayerSex == PlayerAppearance.Sex.Female;
        Play(female ? HitFemalePlayerDuringBodyCheck : HitPlayerDuringBodyCheck);
        OnHitInArmour();
    }

    void OnEnergyEmptied(Player who, Player? source)
    {
        if (who == player && IsMightyShot) Play(EnergyEmpty);
    }

    void OnHit(Player who, bool emptied, ImpactAudio sound)
    {
        // The knock-out by a mighty shot has been heard already.
        if (who == player && !(emptied && IsMightyShot)) Play(emptied && player.IsGoalieOrExtra ? EnergyEmpty : sound);
    }

    void BeginCharge(Player who)
    {
        if (!IsChargedShotOfMine(who)) return;
        shotCharging = true;
        AudioSourceShotCharge.Clip = ShotCharging;
        AudioSourceShotCharge.Play();
    }

    void UpdateCharge(Player who, float charge)
    {
        if (!IsChargedShotOfMine(who) || !shotCharging || charge < 1) return;
        StopCharging();
        AudioSourceShotCharge.PlayOnce(ShotCharged);
    }

    void EndCharge(Player who, float charge)
    {
        if (!IsChargedShotOfMine(who)) return;
        if (shotCharging) StopCharging();
        if (charge >= 1) AudioSourceShotCharge.PlayOnce(ShotFired);
    }

    bool IsChargedShotOfMine(Player who) => who == player && !Shot.DisableChargedShots;

    void StopCharging()
    {
        shotCharging = false;
        AudioSourceShotCharge.Stop();
    }

    /// <summary>When a whole line taunts together, one speaks, and another if they do it again.</summary>
    void Taunt(Player who)
    {
        if (who != player || Time.Now - lastTaunt < TauntRest || AMateTaunts()) return;
        lastTaunt = Time.Now;
        Say(who, player.playerData.TauntAudioClip, player.playerData.TauntAudioClipDelay);
    }

    bool AMateTaunts()
    {
        foreach (var mate in player.team.players)
            if (mate.Owner.Get<PlayerAudio>() is { } audio && Time.Now - audio.lastTaunt < TauntSeconds) return true;
        return false;
    }

    void OnGoal(ScoredGoalInfo goal)
    {
        if (!goal.OwnGoal) Say(goal.ScoringPlayer, player.playerData.ScoreGoalAudioClip, GoalVoiceDelay, GoalVoiceVolume);
    }

    void Say(Player? who, AudioClip? line, float delay = 0, float volume = 1)
    {
        if (who != player || line is null || !Owner.ActiveInHierarchy) return;
        if (delay > 0) Run(SayAfter(line, delay, volume));
        else AudioSourceShotCharge.PlayOnce(line, volume);
    }

    IEnumerator<Wait> SayAfter(AudioClip line, float delay, float volume)
    {
        yield return Wait.Seconds(delay);
        AudioSourceShotCharge.PlayOnce(line, volume);
    }

    void Play(ImpactAudio impact) => impact.PlayAudio(AudioSourceHitSounds, 1);
}

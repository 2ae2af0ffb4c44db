using Nimbar.Cloud.CloudSaveData;

namespace ZazovaZido;

/// <summary>Sets the mix for menus, loading and play, works the sound switch, and plays the menu music.</summary>
public sealed class MixerController : Singleton<MixerController>
{
    public AudioSnapshot? MenuSnapshot, LoadingSnapshot, GameSnapshot;
    public required AudioSnapshot MutedSnapshot;
    public AudioSource? MenuMusicSource;
    public float MuteDuration = 0.2f, MenuBlendDuration = 2, LoadingBlendDuration = 2, GameBlendDuration = 2;

    AudioSnapshot? unmutedSnapshot;

    // Steps that wait for a fade. A new request cancels them, or they would silence what it has just begun.
    Routine? pausingMusic, silencing;

    /// <summary>It has a tune of its own, and menus may open behind it.</summary>
    bool advertIsHeard;

    public bool Muted
    {
        get;
        set
        {
            field = value;
            silencing?.Stop();
            if (value) Mute();
            else Unmute();
        }
    } = true;

    /// <summary>What the listener's volume should be: 0 once muting is complete.</summary>
    public float NonMixerVolume { get; private set; }

    bool InMenu => ReferenceEquals(unmutedSnapshot, MenuSnapshot);

    public void SetInMenu()
    {
        Request(MenuSnapshot, MenuBlendDuration);
        PlayMusic();
    }

    public void SetInTransition() => Request(LoadingSnapshot, LoadingBlendDuration);

    public void SetInGame()
    {
        Request(GameSnapshot, GameBlendDuration);
        PauseMusicAfter(GameBlendDuration);
    }

    public void SetInAd()
    {
        advertIsHeard = true;
        MenuMusicSource?.Stop();
    }

    public void EnableNonMixerSound() => SetNonMixerVolume(1);

    protected override void Established()
    {
        unmutedSnapshot = LoadingSnapshot;
        FollowSettings();
        Listen(DataObjectManager.OnDataObjectsReloaded, FollowSettings);
        AudioListener.Instance.Volume = NonMixerVolume;
    }

    protected override void Started()
    {
        AudioListener.Instance.Volume = NonMixerVolume;
        Listen(AdProvider.AdAudioStarting, SetInAd);
        Listen(AdProvider.AdAudioFinishing, () =>
        {
            advertIsHeard = false;
            if (InMenu) SetInMenu();
        });
    }

    void FollowSettings() => Muted = !UserSettingsAccessor.SoundOn;

    // The switch is also in the pause menu, where game time stands still.
    static IEnumerator<Wait> After(float realSeconds, Action step)
    {
        yield return Wait.RealSeconds(realSeconds);
        step();
    }

    void Request(AudioSnapshot? snapshot, float seconds)
    {
        unmutedSnapshot = snapshot;
        if (!Muted) snapshot?.TransitionTo(seconds);
    }

    void Mute()
    {
        MutedSnapshot.TransitionTo(MuteDuration);
        if (InMenu) PauseMusicAfter(MuteDuration);
        silencing = Run(After(MuteDuration, () => SetNonMixerVolume(0)));
    }

    void Unmute()
    {
        EnableNonMixerSound();
        Request(unmutedSnapshot, MuteDuration);
        if (InMenu) PlayMusic();
    }

    void SetNonMixerVolume(float volume)
    {
        NonMixerVolume = volume;
        AudioListener.Instance.Volume = volume;
    }

    /// <summary>Goes on from where it was paused.</summary>
    void PlayMusic()
    {
        pausingMusic?.Stop();
        if (advertIsHeard || MenuMusicSource is not { } music) return;
        music.IsPaused = false;
        if (!music.IsPlaying) music.Play();
    }

    void PauseMusicAfter(float seconds)
    {
        pausingMusic?.Stop();
        pausingMusic = Run(After(seconds, () => MenuMusicSource?.IsPaused = true));
    }
}

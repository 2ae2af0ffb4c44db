namespace ZazovaZido;

/// <summary>The program's sound switch and its menu music.</summary>
public sealed class MixerController : Singleton<MixerController>
{
    public AudioSource? MenuMusicSource;
    public float MuteDuration = 0.2f, MenuBlendDuration = 2, LoadingBlendDuration = 2;

    bool inMenu;

    public bool Muted { get; set; }

    public void SetInMenu()
    {
        inMenu = true;
        if (MenuMusicSource is { IsPlaying: false } music) music.Play();
    }

    /// <summary>A match is being loaded: the music dies away.</summary>
    public void SetInTransition() => inMenu = false;

    protected override void Established()
    {
        Muted = !UserSettingsAccessor.SoundOn;
        AudioListener.Instance.Volume = Muted ? 0 : 1;
        MenuMusicSource?.Volume = 0;
    }

    // The switch is in the pause menu, where game time stands still.
    protected override void Step()
    {
        var listener = AudioListener.Instance;
        listener.Volume = Muted ? Maths.MoveTowards(listener.Volume, 0, Time.UnscaledDelta / MuteDuration) : 1;

        if (MenuMusicSource is not { IsPlaying: true } music) return;
        float blend = inMenu ? MenuBlendDuration : LoadingBlendDuration;
        music.Volume = Maths.MoveTowards(music.Volume, inMenu ? 1 : 0, Time.UnscaledDelta / blend);
        if (!inMenu && music.Volume == 0) music.Stop();
    }
}

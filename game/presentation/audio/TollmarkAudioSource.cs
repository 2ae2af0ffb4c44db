namespace ZazovaZido;

/// <summary>A sound of the stadium's scenery, which stops for a pause and for an advert.</summary>
public class TollmarkAudioSource : Component
{
    protected AudioSource? Source { get; private set; }
    protected float LastPlayTime { get; set; }

    public bool IsPlaying => Source is { IsPlaying: true };
    public virtual bool CanPlay => !IsPlaying;
    public float SecondsSincePlay => Time.Now - LastPlayTime;
    public float Length => Source?.Clip?.Length ?? 0;

    public float PlaybackTime
    {
        get => Source?.PlaybackTime ?? 0;
        set => Source?.PlaybackTime = value;
    }

    public virtual void Play()
    {
        if (IsPlaying)
        {
            Log.Warning("Trying to player when already playing.");
            return;
        }
        Source?.Play();
        LastPlayTime = Time.Now;
    }

    public void Stop() => Source?.Stop();

    protected override void Created()
    {
        Source = Owner.Below<AudioSource>();
        if (Source is null) Log.Error("Couldn't locate AudioSource!");
    }

    protected override void Started() => Listen(AdProvider.AdAudioStarting, Stop);

    protected override void Step()
    {
        if (Time.Scale == 0) Stop();
    }
}

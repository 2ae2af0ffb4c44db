namespace ZazovaZido;

/// <summary>A sound of the stadium's scenery, which falls silent when the game is paused.</summary>
public class TollmarkAudioSource : Component
{
    protected AudioSource? source;
    protected float _lastPlayTime;

    public bool IsPlaying => source is { IsPlaying: true };
    public virtual bool CanPlay => !IsPlaying;
    public float SecondsSincePlay => Time.Now - _lastPlayTime;

    public virtual void Play()
    {
        if (IsPlaying)
        {
            Log.Warning("Trying to player when already playing.");
            return;
        }
        source?.Play();
        _lastPlayTime = Time.Now;
    }

    public void Stop() => source?.Stop();

    protected override void Created() => source = Owner.AllBelow<AudioSource>().FirstOrDefault();

    protected override void Step()
    {
        if (Time.Scale == 0) Stop();
    }
}

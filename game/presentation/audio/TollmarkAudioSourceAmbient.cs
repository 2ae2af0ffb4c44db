namespace ZazovaZido;

/// <summary>A sound of the scenery that comes now and then, each time a little different.</summary>
public sealed class TollmarkAudioSourceAmbient : TollmarkAudioSource
{
    public MinMaxRangeFloat RandomPlayRangeSeconds = new(5, 60);
    public MinMaxRangeFloat PitchRange = new(0.85f, 1.15f), VolumeRange = new(0.6f, 1), PanStereoRange = new(-0.25f, 0.25f);

    public override bool CanPlay => base.CanPlay && SecondsSincePlay > Soonest;

    float Soonest => RandomPlayRangeSeconds.MinimumValue;
    float Latest => RandomPlayRangeSeconds.MaximumValue;

    public override void Play()
    {
        Source?.Pitch = PitchRange.PickCosmetic();
        Source?.Volume = VolumeRange.PickCosmetic();
        Source?.Pan = PanStereoRange.PickCosmetic();
        base.Play();
    }

    protected override void Created()
    {
        base.Created();
        LastPlayTime = Time.Now - Soonest;
    }

    protected override void Step()
    {
        base.Step();
        if (CanPlay && ShouldPlay()) Play();
    }

    bool ShouldPlay() => SecondsSincePlay > Latest || Rng.Cosmetic.Value < Time.Delta / (Latest - Soonest);
}

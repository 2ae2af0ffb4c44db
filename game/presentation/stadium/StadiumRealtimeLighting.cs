namespace ZazovaZido;

/// <summary>Switches the stadium between the light of the intro and that of play.</summary>
public abstract class StadiumRealtimeLighting : Component
{
    /// <summary>How bright things are.</summary>
    public sealed record LightingProfile(float IceBrightness = 1, float RealtimeLightIntensity = 1);

    public LightingProfile FullLighting = new(), IntroLighting = new();

    public abstract LightingProfile CurrentLighting { get; set; }
}

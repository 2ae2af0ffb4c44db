/*
 * Leaves each step of the light show to a subclass, from setup to stopping.
 */
namespace ZazovaZido;

/// <summary>The light show.</summary>
public abstract class StadiumLightManager : Component
{
    public abstract void Setup(Match match);
    public abstract void PlayIntroLights();
    public abstract void PlayMatchLights();
    public abstract void StopLights();
}

namespace ZazovaZido;

/// <summary>Colours the light on its object like a lamp of a colour temperature, when a clip's event asks for it.</summary>
public sealed class LightColourViaTemperature : Component
{
    public float KelvinTemperature = 6500;

    public void SetLightTemperature(float kelvin) => Owner.Get<Light>()?.Color = Color.FromTemperature(kelvin);
}

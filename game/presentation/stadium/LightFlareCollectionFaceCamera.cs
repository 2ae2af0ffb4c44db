namespace ZazovaZido;

/// <summary>Flares that are turned towards the camera.</summary>
public abstract class LightFlareCollectionFaceCamera : Component
{
    public Camera? camera;
}

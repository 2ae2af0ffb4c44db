namespace ZazovaZido;

/// <summary>The camera that feeds the stadium's big screen.</summary>
public abstract class BigScreenCamera : Component
{
    public enum Mode { MainCamera, Puck, CloseUp }

    public abstract Mode TrackingMode { get; }

    public abstract void Setup(Match match);
    public abstract void TrackMainCamera();
    public abstract void TrackPuck();
    public abstract void CloseUpCamera();
}

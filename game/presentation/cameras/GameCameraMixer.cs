namespace ZazovaZido;

/// <summary>Holds the camera through which the match is drawn.</summary>
public sealed class GameCameraMixer : Component
{
    public Camera? Camera;
}

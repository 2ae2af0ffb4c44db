namespace ZazovaZido;

/// <summary>Waits at the puck for the parrot.</summary>
public sealed class CameraSpecialPrettyPollyStrikesAgain : DramaticCamera
{
    public float LookAtHeight, CameraHeight = 2.5f, CameraDistance = 2.5f;

    protected override void WhenEnabled()
    {
        var puck = Match!.Puck.Position;
        Frame(puck + new Vector3(0, CameraHeight, -CameraDistance * ViewSign), puck + Vector3.UnitY * LookAtHeight);
    }
}

namespace ZazovaZido;

/// <summary>Waits at the puck for the parrot, and goes along as it carries the puck off.</summary>
public sealed class CameraSpecialPrettyPollyStrikesAgain : DramaticCamera
{
    public float LookAtHeight, CameraHeight = 2.5f, CameraDistance = 2.5f;

    public override void UpdateCamera(float delta)
    {
        var puck = Match!.Puck.Position with { Y = 0 };
        Frame(puck + new Vector3(0, CameraHeight, -CameraDistance * ViewSign), puck + Vector3.UnitY * LookAtHeight);
    }
}

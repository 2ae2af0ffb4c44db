namespace ZazovaZido;

/// <summary>Looks past the human's skater to the goal while he winds up a special shot.</summary>
public sealed class CameraSpecialShot : AbilityCamera
{
    public ShooterFraming Framing = new();

    public override void UpdateCamera(float delta)
    {
        var (eye, at) = Framing.Of(Caster);
        Frame(eye, at);
    }
}

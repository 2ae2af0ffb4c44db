namespace ZazovaZido;

/// <summary>Shows the computer's special shot being wound up, as the goal's defenders see it.</summary>
public sealed class CameraSpecialShotAI : AbilityCamera
{
    public GoalEndFraming Framing = new();

    public override void UpdateCamera(float delta)
    {
        var (eye, at) = Framing.Of(Caster, Match!.Puck.DrawnPosition);
        Frame(eye, at);
    }
}

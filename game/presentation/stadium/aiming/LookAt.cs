namespace ZazovaZido;

/// <summary>Turns its object smoothly towards a target.</summary>
public sealed class LookAt : Component
{
    public SceneObject? Target;

    /// <summary>The share of the remaining turn that is made in a second.</summary>
    public float Rigidity = 1;
    public bool ForceLookAtOnEnable = true;

    protected override void WhenEnabled()
    {
        if (ForceLookAtOnEnable) Turn(1);
    }

    protected override void LateStep() => Turn(Rigidity * Time.SmoothDelta);

    void Turn(float share)
    {
        if (!Target.Exists()) return;
        Owner.Rotation = Rotations.Slerp(Owner.Rotation, Rotations.Look(Target.Position - Owner.Position), share);
    }
}

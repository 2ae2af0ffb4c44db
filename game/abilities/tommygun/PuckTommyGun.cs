namespace ZazovaZido;

/// <summary>An extra puck from the gun. It fades away once it has hit something, stopped, or left the rink.</summary>
public sealed class PuckTommyGun : Puck, IFading
{
    public float FadeOutDuration = 1;
    public float MinimumSpeedBeforeDisable = 0.5f, MaximumSpeedBeforeDisable = 75;

    Material material = null!;
    Routine? fading;

    public float Alpha => material.GetFloat(RinkUberShaderObject.AlphaProperty);

    public void Enable()
    {
        StopRoutines();
        fading = null;
        SetAlpha(1);
        Owner.SetActive(true);
    }

    public void SetAlpha(float alpha) => material.Set(RinkUberShaderObject.AlphaProperty, alpha);

    public void FadeOutAndDisable()
    {
        if (Owner.ActiveInHierarchy) fading ??= Run(FadeOutAndDisable(FadeOutDuration));
    }

    protected override void Created()
    {
        base.Created();
        material = Owner.Below<MeshRenderer>()!.Material;
    }

    /// <summary>Without its sphere the physics leaves it alone, and it would hang in the air where it hit.</summary>
    protected override void PhysicsStep()
    {
        if (SphereCollider.Enabled) return;
        SetVelocity(GetVelocity() + Physics.Gravity * Time.PhysicsDelta);
        Position = Owner.Position + GetVelocity() * Time.PhysicsDelta;
    }

    protected override void LateStep()
    {
        base.LateStep();
        float speed = GetVelocity().Length();
        bool outside = MathF.Abs(Position.X) > RinkConstants.kHalfRinkWidth
            || MathF.Abs(Position.Z) > RinkConstants.kHalfRinkLength;
        if (outside || speed < MinimumSpeedBeforeDisable || speed > MaximumSpeedBeforeDisable) FadeOutAndDisable();
    }

    protected override void ContactBegan(in Contact contact)
    {
        base.ContactBegan(contact);
        if (contact.Other.Owner is { Layer: (int)Layer.CollisionRink } or { Tag: "GoalFrame" or "GoalNet" }) FadeOutAndDisable();
    }

    IEnumerator<Wait> FadeOutAndDisable(float duration)
    {
        for (float left = duration; left > 0; left -= Time.Delta)
        {
            SetAlpha(left / duration);
            yield return Wait.NextFrame;
        }
        Owner.SetActive(false);
    }
}

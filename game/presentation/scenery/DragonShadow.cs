/*
 * Lays the shadow of one dragon on the ground while that dragon is active and hides it otherwise.
 * Dragon.Setup hands over the caster, and LateStep copies its place and heading.
 */
namespace ZazovaZido;

/// <summary>A flat picture, its head towards +x, that glides over the ground beside a flying dragon.</summary>
public sealed class DragonShadow : Component
{
    const float Darkness = 0.25f;

    static readonly Vector3 Offset = new(-3, 0.1f, -6);

    readonly Color alphaColour = Color.White;
    MeshRenderer? renderer;
    Material? material;
    Dragon? dragon;

    public void Setup(Dragon caster) => dragon = caster;
    public void SetAlpha(float alpha) => material?.Tint = alphaColour with { A = alpha };

    protected override void Created()
    {
        renderer = Owner.Get<MeshRenderer>();
        material = renderer?.Material;
        renderer?.Enabled = false;
    }

    protected override void LateStep()
    {
        renderer?.Enabled = dragon is { Active: true };
        if (dragon is not { Active: true }) return;
        // Height is dropped before the offset is added, so a dragon at (10, 30, 4) has its shadow
        // at (7, 0.1, -2).
        Owner.Position = dragon.Owner.Position with { Y = 0 } + Offset;
        // The angle is 0 for a heading along +x and 90 for one along +z.
        Owner.Rotation = Rotations.Euler(90, 0, float.RadiansToDegrees(MathF.Atan2(dragon.Heading.Z, dragon.Heading.X)));
        SetAlpha(Darkness);
    }
}

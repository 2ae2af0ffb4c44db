namespace ZazovaZido;

/// <summary>Keeps a box of a canvas over a point of an object in the world.</summary>
public sealed class UIAnchor : Component
{
    public SceneObject? ObjectToFollow;
    public Vector3 LocalOffset;
    public Vector2 ScreenOffset;

    Canvas canvas = null!;

    protected override void Started() => canvas = Owner.Above<Canvas>()!;

    protected override void LateStep()
    {
        if (!ObjectToFollow.Exists() || Camera.Main is not { } camera) return;
        var seen = camera.WorldToViewport(ObjectToFollow.TransformPoint(LocalOffset));
        Owner.Rect.Position =
            seen.Z < 0 ? new(4 * canvas.Size.X, 0) : (seen.AsVector2() - Anchor.Center) * canvas.Size + ScreenOffset;
    }
}

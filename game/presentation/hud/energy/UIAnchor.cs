namespace ZazovaZido;

/// <summary>Keeps a box of a canvas over a point of an object in the world.</summary>
public sealed class UIAnchor : Component
{
    /// <summary>How far off the screen the box waits while its point is behind the camera.</summary>
    const float WidthsAway = 4;

    public SceneObject? ObjectToFollow;
    public Vector3 LocalOffset;
    public Vector2 ScreenOffset;

    /// <summary>With it, the box grows and shrinks like a thing of this height in the world.</summary>
    public float? MetresHigh;

    Canvas Canvas => field ??= Owner.Above<Canvas>()!;

    protected override void LateStep()
    {
        if (!ObjectToFollow.Exists() || Camera.Main is not { } camera) return;
        var seen = camera.WorldToViewport(ObjectToFollow.TransformPoint(LocalOffset));
        Owner.Rect.Position = seen.Z < 0
            ? new(WidthsAway * Canvas.Size.X, 0)
            : (seen.AsVector2() - Anchor.Center) * Canvas.Size + ScreenOffset;
        if (MetresHigh is not { } metres) return;
        float viewHeight = Vector3.Distance(camera.ViewportToWorld(new(0, 0, seen.Z)), camera.ViewportToWorld(new(0, 1, seen.Z)));
        Owner.Rect.Scale = new(seen.Z < camera.Near ? 0 : metres / viewHeight * Canvas.Size.Y / Owner.Rect.Size.Y);
    }
}

namespace ZazovaZido;

/// <summary>A tinted ground quad that lies flat on the ice under its parent.</summary>
public class ObjectHighlighter : Component
{
    public Color tint = Color.White;
    public float yPlane = 0.02f;

    Properties look = null!;

    public Texture? MainTex { set => Owner.Get<Renderer>()!.Overrides().Set("_MainTex", value); }

    /// <summary>One without a parent is placed by whoever owns it.</summary>
    public virtual bool IsOffscreenPlayerHighlight => Owner.Parent is null;

    protected override void Rehearse() => Owner.Get<Renderer>()!.Overrides().Set("_Tint", tint);
    protected override void Created() => look = Owner.Get<Renderer>()!.Overrides();

    /// <summary>It may be shown after this frame's late steps have begun, and must not flash white until the next.</summary>
    protected override void WhenEnabled() => look.Set("_Tint", tint);

    protected override void LateStep()
    {
        look.Set("_Tint", tint);
        if (IsOffscreenPlayerHighlight || Owner.Parent is not { } parent) return;
        Owner.Rotation = Quaternion.Identity;
        Owner.Position = parent.Position with { Y = yPlane };
    }
}

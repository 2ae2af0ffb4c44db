namespace ZazovaZido;

/// <summary>A tinted ground quad that lies flat on the ice under its parent.</summary>
public class ObjectHighlighter : Component
{
    public Color tint = Color.White;
    public float yPlane = 0.02f;

    public Texture? MainTex { set => Look.Set("_MainTex", value); }

    /// <summary>One without a parent is placed by whoever owns it.</summary>
    public virtual bool IsOffscreenPlayerHighlight => Owner.Parent is null;

    Properties Look => field ??= Owner.Get<Renderer>()!.Overrides();

    protected override void Rehearse() => ShowTint();

    /// <summary>It may be shown after this frame's late steps have begun, and must not flash white until the next.</summary>
    protected override void WhenEnabled() => ShowTint();

    protected override void LateStep()
    {
        ShowTint();
        if (IsOffscreenPlayerHighlight || Owner.Parent is not { } parent) return;
        Owner.Rotation = Quaternion.Identity;
        Owner.Position = parent.Position with { Y = yPlane };
    }

    void ShowTint() => Look.Set("_Tint", tint);
}

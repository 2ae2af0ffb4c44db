namespace ZazovaZido;

/// <summary>Hands a zone's colours, which its animator changes, to the materials of its fill and its outline.</summary>
public sealed class DamageZoneColor : Component
{
    public const string kTintPropertyName = "_Tint", kTint2PropertyName = "_Tint2";

    const int FillSlot = 0, EdgeSlot = 1;

    public Color EdgeColor = new(1, 0, 0), FillColor = Color.Black, FillDetailColor = Color.White;

    Renderer? renderer;

    protected override void Created() => renderer = Owner.Below<Renderer>();

    protected override void LateStep()
    {
        if (renderer is null) return;
        renderer.Overrides(FillSlot).Set(kTintPropertyName, FillColor);
        renderer.Overrides(FillSlot).Set(kTint2PropertyName, FillDetailColor);
        renderer.Overrides(EdgeSlot).Set(kTintPropertyName, EdgeColor);
    }
}

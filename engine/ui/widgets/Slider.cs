namespace Blueline.Engine;

/// <summary>A value along the width of a track.</summary>
public sealed class Slider : Widget, IDragHandler
{
    public float Min, Max = 1;

    /// <summary>The part of the whole range that one key press moves.</summary>
    public float KeyStep = 0.1f;
    public UiRect? Track, Handle;
    public Image? Fill;
    public readonly Event<float> OnChanged = new();

    /// <summary>What is no number, such as a progress of 0 out of 0, counts as the least.</summary>
    public float Value
    {
        get;
        set
        {
            value = float.IsNaN(value) ? Min : Maths.Clamp(value, Min, Max);
            if (value == field) return;
            field = value;
            Show();
            OnChanged.Raise(value);
        }
    }

    public float Fraction
    {
        get => Maths.InverseLerp(Min, Max, Value);
        set => Value = Maths.Lerp(Min, Max, value);
    }

    public float DragThreshold => 0;

    public override void Pressed(PointerEvent pointer)
    {
        base.Pressed(pointer);
        Drag(pointer);
    }

    public void Drag(PointerEvent pointer)
    {
        if (!IsUsable) return;
        var track = Track ?? Owner.Rect;
        Fraction = Maths.InverseLerp(track.Bounds.X, track.Bounds.Max.X, track.ScreenToLocal(pointer.Position).X);
    }

    protected internal override void WhenEnabled() => Show();

    protected internal override bool Nudge(Vector2 way)
    {
        if (way.X == 0) return false;
        Fraction = (MathF.Round(Fraction / KeyStep) + way.X) * KeyStep;
        return true;
    }

    void Show()
    {
        Fill?.FillAmount = Fraction;
        if (Handle is not null) Handle.AnchorMin.X = Handle.AnchorMax.X = Fraction;
    }
}

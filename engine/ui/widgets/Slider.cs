namespace Blueline.Engine;

/// <summary>A value along the width of a track.</summary>
public sealed class Slider : Widget
{
    public float Min, Max = 1;

    /// <summary>The part of the whole range that one key press moves.</summary>
    public float KeyStep = 0.1f;
    public UiRect? Track, Handle;
    public Image? Fill;
    public readonly Event<float> OnChanged = new();

    public float Value
    {
        get;
        set
        {
            value = Maths.Clamp(value, Min, Max);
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

    protected internal override void WhenEnabled() => Show();
    protected internal override void Pressed(in PointerEvent pointer) => Dragged(pointer);

    protected internal override void Dragged(in PointerEvent pointer)
    {
        var track = Track ?? Owner.Rect;
        Fraction = Maths.InverseLerp(track.Bounds.X, track.Bounds.Max.X, track.ScreenToLocal(pointer.Position).X);
    }

    protected internal override bool Nudge(int direction)
    {
        Fraction = (MathF.Round(Fraction / KeyStep) + direction) * KeyStep;
        return true;
    }

    void Show()
    {
        Fill?.FillAmount = Fraction;
        if (Handle is not null) Handle.AnchorMin.X = Handle.AnchorMax.X = Fraction;
    }
}

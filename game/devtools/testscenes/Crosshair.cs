using System.Globalization;

namespace ZazovaZido;

/// <summary>Marks a point of the screen and says where it is.</summary>
public sealed class Crosshair : Component
{
    public required Sprite Normal, Down, Up;

    Image image = null!;
    Text text = null!;

    public void SetColor(Color color) => image.Color = text.Color = color;
    public void SetNormal() => image.Sprite = Normal;
    public void SetDown() => image.Sprite = Down;
    public void SetUp() => image.Sprite = Up;

    /// <summary>In pixels from the bottom left.</summary>
    public void SetPosition(float x, float y)
    {
        Owner.Rect.MoveToScreenPoint(new(x, y));
        text.Value = string.Create(CultureInfo.InvariantCulture, $"{x:0.0}, {y:0.0}");
    }

    protected override void Created()
    {
        image = Owner.Get<Image>()!;
        text = Owner.Below<Text>()!;
    }
}

namespace TollmarkGameControls;

/// <summary>Colours an image by a property.</summary>
public sealed class ImagePropertyColor : PropertyWidget
{
    public Color ColorWhenTrue = Color.White, ColorWhenFalse = Color.White;
    public required Image Image;

    protected override void Show(bool propertyValue) => Image.Color = propertyValue ? ColorWhenTrue : ColorWhenFalse;
}

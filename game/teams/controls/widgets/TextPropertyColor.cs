namespace TollmarkGameControls;

/// <summary>Colours a text by a property.</summary>
public sealed class TextPropertyColor : PropertyWidget
{
    public Color ColorWhenTrue = Color.White, ColorWhenFalse = Color.White;
    public required Text Text;

    protected override void Show(bool propertyValue) => Text.Color = propertyValue ? ColorWhenTrue : ColorWhenFalse;
}

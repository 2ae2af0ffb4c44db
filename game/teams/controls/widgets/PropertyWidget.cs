namespace TollmarkGameControls;

/// <summary>Follows a named property of the router above it; one that was never set is false.</summary>
public abstract class PropertyWidget : Component
{
    public string PropertyName = "";

    GameControls? gameControls;
    bool? shown;

    protected abstract void Show(bool propertyValue);

    protected override void Created()
    {
        gameControls = Owner.Above<GameControls>();
        Step();
    }

    protected override void Step()
    {
        if (gameControls?.GetPropertyValue(PropertyName, false) is not { } value || value == shown) return;
        shown = value;
        Show(value);
    }
}

/// <summary>Hides its own object by a property. Once hidden it gets no steps, so somebody else must show it again.</summary>
public sealed class PropertyVisibility : PropertyWidget
{
    public bool VisibleWhenTrue = true;

    protected override void Show(bool propertyValue) => Owner.SetActive(propertyValue == VisibleWhenTrue);
}

/// <summary>Colours an image by a property.</summary>
public sealed class ImagePropertyColor : PropertyWidget
{
    public Color ColorWhenTrue = Color.White, ColorWhenFalse = Color.White;
    public required Image Image;

    protected override void Show(bool propertyValue) => Image.Color = propertyValue ? ColorWhenTrue : ColorWhenFalse;
}

/// <summary>Colours a text by a property.</summary>
public sealed class TextPropertyColor : PropertyWidget
{
    public Color ColorWhenTrue = Color.White, ColorWhenFalse = Color.White;
    public required Text Text;

    protected override void Show(bool propertyValue) => Text.Color = propertyValue ? ColorWhenTrue : ColorWhenFalse;
}

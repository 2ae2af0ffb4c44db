namespace TollmarkGameControls;

/// <summary>Hides its own object by a property. Once hidden it gets no steps, so somebody else must show it again.</summary>
public sealed class PropertyVisibility : PropertyWidget
{
    public bool VisibleWhenTrue = true;

    protected override void Show(bool propertyValue) => Owner.SetActive(propertyValue == VisibleWhenTrue);
}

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

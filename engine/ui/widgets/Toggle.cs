namespace Blueline.Engine;

/// <summary>On or off. Below a toggle group, switching it on switches the others off.</summary>
public sealed class Toggle : Widget
{
    public SceneObject? OnMark;

    /// <summary>Raised at every change, also one made by code.</summary>
    public readonly Event<Toggle> OnChanged = new();

    public bool IsOn
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            OnMark?.SetActive(value);
            if (value) Group?.SwitchOffAllBut(this);
            OnChanged.Raise(this);
        }
    }

    ToggleGroup? Group => Owner?.Above<ToggleGroup>();

    protected internal override bool Submit()
    {
        IsOn = !IsOn || Group is not null;
        return true;
    }
}

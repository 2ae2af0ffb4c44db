namespace Blueline.Engine;

/// <summary>Raises its event when clicked, confirmed with a key, or told to.</summary>
public sealed class Button : Widget
{
    public readonly Event OnClick = new();

    public void Click()
    {
        if (IsUsable) OnClick.Raise();
    }

    protected internal override bool Submit()
    {
        Click();
        return true;
    }
}

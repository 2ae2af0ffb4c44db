namespace ZazovaZido;

/// <summary>Tab, or the pad's select button, takes the keys from the menu up to the bar of currencies and back.</summary>
public sealed class CurrencyBarKeys : Component
{
    public required MenuNavigation MenuNavigation;
    public required FocusScope Scope;

    /// <summary>Dims the menu meanwhile, and as a custom-back object keeps the back key from it.</summary>
    public required SceneObject Veil;

    public void Leave() => TakeKeys(false);

    protected override void Created()
    {
        Listen(MenuNavigation.PopupShownEvent, Leave);
        Listen(MenuNavigation.AllPopupsClosedEvent, Leave);
    }

    protected override void WhenDisabled() => Leave();

    protected override void Step()
    {
        bool toggled = Input.WentDown(Key.Tab) || Input.WentDown(Key.PadSelect);
        if (!Scope.Enabled) TakeKeys(toggled && MenuHasKeys());

        // What came up in the very frame in which the bar took the keys lies over it.
        else if (toggled || Ui.Current.TopScope != Scope || BackKey.Take()) Leave();
    }

    bool MenuHasKeys() => MenuNavigation.AcceptsKeys && MenuNavigation.GetCurrentMenu() is { } menu
        && Ui.Current.TopScope?.Owner.IsAtOrBelow(menu) == true;

    void TakeKeys(bool taken)
    {
        Scope.Enabled = taken;
        Veil.SetActive(taken);
    }
}

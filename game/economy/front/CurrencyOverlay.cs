using Nimbar.Economy;
using Nimbar.Social;

namespace ZazovaZido;

/// <summary>The bar over the menus with the player's energy and money, and the ways to the store and the settings.</summary>
public sealed class CurrencyOverlay : Component
{
    const float RefreshSeconds = 1;
    const string FromBar = "_TopBar";

    public required MenuNavigation MenuNavigation;
    public required Text EnergyText, PuckTotal, CashTotal, ShardsTotal;
    public required Image EnergyBottleImage;
    public required Sprite NormalBottle, UnlimitedBottle;
    public required SceneObject OtherCurrenciesContent, ShardsInfoPopup;
    public required Button ShardsButton;
    public required Store Store;
    public SettingsPopup? Settings;

    /// <summary>Leads to the trophies.</summary>
    public SceneObject? GooglePlayButton;
    public bool GooglePlayButtonAllowed;

    /// <summary>Leads to the club's editor. The hub shows it while it is shown itself.</summary>
    public SceneObject? ProfileButton;

    /// <summary>The menus that show the other currencies too, and those that show no bar.</summary>
    public readonly List<SceneObject> ExtendedBarMenus = [], NoCurrencyBarMenus = [];

    public void Refresh()
    {
        var economy = EconomyController.Instance!;
        ShowBalance(PuckTotal, economy.GetPucksCurrency());
        ShowBalance(CashTotal, economy.GetCashCurrency());
        ShowBalance(ShardsTotal, economy.GetShardsCurrency());
        ShardsButton.Owner.SetActive(
            PlayerCollectionController.Instance!.GetNumPlayersAboveLevel(PlayerCollectionController.kMinShardsPlayerLevel) > 0);
        UpdateEnergyDisplay();
        UpdateGooglePlayButton();
    }

    public void UpdateEnergyDisplay()
    {
        var energy = EnergyController.Instance!;
        energy.SetCurrentEnergyText(EnergyText);
        EnergyBottleImage.Sprite = energy.UnlimitedActive ? UnlimitedBottle : NormalBottle;
    }

    public void UpdateGooglePlayButton()
    {
        if (SocialServices.PrimaryScoresService is not null) GooglePlayButton?.SetActive(GooglePlayButtonAllowed);
    }

    public void OnMenuChanged()
    {
        if (MenuNavigation.GetCurrentMenu() is not { } menu) return;
        OtherCurrenciesContent.SetActive(ExtendedBarMenus.Contains(menu));
        Owner.SetActive(!NoCurrencyBarMenus.Contains(menu));
    }

    /// <param name="external">A screen asks for it, and not the bar's own button.</param>
    public void OnButtonPressedEnergy(bool external) => OpenStore(Store.Tab.Energy, external);
    public void OnButtonPressedPuck(bool external) => OpenStore(Store.Tab.Pucks, external);
    public void OnButtonPressedCash(bool external) => OpenStore(Store.Tab.Cash, external);
    public void OnButtonPressedFeatured(bool external) => OpenStore(Store.Tab.Featured, external);

    public void ShowStoreIfNotActive(bool external) => Store.Visit(MenuNavigation, external ? "" : FromBar);

    public void OnButtonPressedShards() => MenuNavigation.PopupShow(ShardsInfoPopup);

    public void OnButtonPressedSettings()
    {
        if (Settings is not null) MenuNavigation.PopupShow(Settings.Owner);
    }

    public void OnGooglePlayButtonClick()
    {
        if (SocialServices.PrimaryScoresService is not { } scores) return;
        if (!scores.IsAuthenticated)
        {
            scores.Authenticate(userInitiated: true);
            return;
        }
        OnButtonPressedSettings();
        Settings?.Tabs[SettingsPopup.AccountTab].IsOn = true;
    }

    public void OnTeamManagementEnable(bool enabled) => OtherCurrenciesContent.SetActive(enabled);

    protected override void Created()
    {
        Listen(MenuNavigation.MenuShownEvent, OnMenuChanged);

        // The player looks here as he pays, and shouldn't wait for the next refresh.
        Listen(Currency.Events.OnBalanceChange, (_, _, _) => Refresh());
    }

    protected override void WhenEnabled()
    {
        Repeat(Refresh, delay: 0, RefreshSeconds).UntilHidden();
        OnMenuChanged();
    }

    static void ShowBalance(Text total, Currency? currency) => total.Value = currency?.DisplayBalance.GetLocalisedString() ?? "";

    void OpenStore(Store.Tab tab, bool external)
    {
        Store.TargetTab = tab;
        ShowStoreIfNotActive(external);
    }
}

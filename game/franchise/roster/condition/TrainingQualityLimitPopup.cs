namespace ZazovaZido;

/// <summary>Shows a card beside what it would be one rarity higher, and sells that promotion.</summary>
public sealed class TrainingQualityLimitPopup : Component
{
    public required MenuNavigation MenuNavigation;
    public required CannotAffordPurchasePopup CannotAffordPurchasePopup;
    public required Template CardTemplate, GoalieTemplate;
    public required SceneObject CardHost, UpgradedCardHost;
    public required Text Header, Message, Cost;
    public required Image ColourChange;
    public required Button UpgradeButton;

    PlayerCardView? _cardView, _upgradedCardView;
    PlayerCard.QualityUpgradeInfo? _upgradeInfo;

    public void SetPlayer(PlayerCard card)
    {
        var promoted = card.Clone();
        promoted.Promote();
        _cardView = Replace(_cardView, CardHost, card);
        _upgradedCardView = Replace(_upgradedCardView, UpgradedCardHost, promoted);

        Header.Value = Localisation.Get("PlayerQuality/LevelMaxedOut").Replace("{QUALITY}", card.GetRarityName());
        Header.Color = card.GetRarityUIContrastColour();
        ColourChange.Color = card.GetRarityUIColour();

        // The name comes last, since it may hold anything.
        Message.Value = (Localisation.Get("PlayerQuality/ReachedTopLevel_Message") + ContractNews(card, promoted))
            .Replace("{QUALITY_CURRENT}", card.GetRarityName())
            .Replace("{QUALITY_NEXT}", promoted.GetRarityName())
            .Replace("{RATING_CURRENT}", $"{card.Overall:0}")
            .Replace("{RATING_NEXT}", $"{promoted.Overall:0}")
            .Replace("{Playername}", card.FullName);
        _upgradeInfo = card.GetQualityUpgradeInfo();
        Cost.Value = _upgradeInfo.Cost.GetLocalisedString();
    }

    public void OnUpgradeButtonPressed()
    {
        var economy = EconomyController.Instance!;
        if (_upgradeInfo?.VItem is not { } item) Log.Error("Problem with _upgradeInfo data being null");
        else if (!economy.CanBuyItem(item))
        {
            CannotAffordPurchasePopup.TakenCurrency = item.PurchaseCurrency.Currency;
            MenuNavigation.PopupNavigateForward(CannotAffordPurchasePopup.Owner);
        }
        else if (economy.BuyItem(item))
        {
            _cardView?.GetPlayerCard()?.Promote();
            var club = FranchiseTeamManager.Instance!.GetFranchise();
            club.Squad.RecalculateAverages();
            club.Save();
            MenuNavigation.OnSquadChanged.Raise();
            MenuNavigation.PopupHideAll();
        }
        else MenuNavigation.ShowCannotConnectToStore();
    }

    protected override void Created() => Listen(UpgradeButton.OnClick, OnUpgradeButtonPressed);

    static string ContractNews(PlayerCard card, PlayerCard promoted) =>
        card.HasInfiniteContracts() && !promoted.HasInfiniteContracts()
            ? " " + Localisation.Get("PlayerQuality/EndlessContractEnds").Replace("{NUM}", $"{promoted.Contracts}")
            : "";

    PlayerCardView Replace(PlayerCardView? old, SceneObject host, PlayerCard card)
    {
        old?.Owner.DestroyNow();
        var view = (card.Position.IsGoalie() ? GoalieTemplate : CardTemplate).CardView(host);
        view.SetPlayer(card);
        return view;
    }
}

/*
 * Keeps the selected player, shows his details, and sells contract renewals and treatment for him.
 * SetSelectedPlayer is the way in for a new choice: it opens the side panel if there is a card and
 * then redraws the details. A purchase changes the card itself, saves the club and calls
 * RefreshSelectedPlayer, which also updates the line if he plays in it.
 */
using Nimbar.Economy;

namespace ZazovaZido;

// The selected player, and what can be bought for him.
public sealed partial class TeamManagement
{
    /// <summary>
    /// Both are given the same card, and at most one is visible, depending on whether he is a
    /// goalie.
    /// </summary>
    public required StatsPlayerView StatsPlayer, StatsGoalie;
    public required PlayerAttributeBars Attributes;
    public required SceneObject ContractsContainer, HealContainer;
    public required Button ContractsButton, HealButton, RenameButton;
    public required Text ContractsButtonLabel, ContractsText, HealCost;
    public SceneObject[] NoPlayerSelectedObjects = [];
    public required RenamePlayerPopup RenamePopup;
    public required CannotAffordPurchasePopup NotEnoughCurrencyPopup;

    /// <summary>
    /// He may be in the line or in the collection, and is null when nobody is selected.
    /// </summary>
    PlayerCard? _selectedPlayer;

    public void RefreshSelectedPlayer()
    {
        Log.Info("Refresh selected player");
        // An index of -1 means that he isn't in the line, whose rating and warning then needn't
        // change.
        if (PlaceOfSelectedPlayer() is >= 0 and int place)
        {
            LinePlayers[place].Refresh();
            RefreshLineOverallAndBoost();
            ValidateLines();
        }
        ShowSelectedPlayer();
    }

    public void RenewContractsClicked()
    {
        if (_selectedPlayer is not { } card || card.GetContractRenewalInfo() is not { VItem: { } item } offer) return;
        var economy = EconomyController.Instance!;
        if (!economy.CanBuyItem(item)) ShowCannotAffordPopup(item.PurchaseCurrency.Currency);
        else if (economy.BuyItem(item))
        {
            // A count below zero starts again from zero: -1 with an offer of 3 seasons gives 3,
            // not 2.
            card.Contracts = Math.Max(card.Contracts, 0) + offer.Seasons;
            Club?.Save();
            RefreshSelectedPlayer();
        }
    }

    public void HealPlayerClicked()
    {
        if (_selectedPlayer is not { InjuredMatches: > 0 } card || card.GetMedicalItem() is not { VItem: { } item } offer) return;
        // The price is checked before buying, so that too little money leads to the popup. If the
        // purchase itself fails, the card stays injured and nothing is saved.
        if (!offer.CanBuy()) ShowCannotAffordPopup(item.PurchaseCurrency.Currency);
        else if (offer.Buy())
        {
            card.InjuredMatches = 0;
            Club?.Save();
            RefreshSelectedPlayer();
        }
    }

    public void OnRenamePlayerClicked()
    {
        if (_selectedPlayer is null) return;
        RenamePopup.SetParent(this);
        RenamePopup.SetPlayer(_selectedPlayer);
        MenuNavigation.PopupShow(RenamePopup.Owner);
    }

    /// <summary>
    /// The result tells whether the popup was shown; without a currency there is nothing to offer.
    /// </summary>
    public bool ShowCannotAffordPopup(Currency? currency)
    {
        if (currency is not null) NotEnoughCurrencyPopup.Show(currency);
        return currency is not null;
    }

    /// <summary>None once he has been sold, or another club has been loaded.</summary>
    static PlayerCard? KeptByClub(PlayerCard? card) => Club?.Squad.Concat(Club.Cards).FirstOrDefault(kept => kept == card);

    void SetSelectedPlayer(PlayerCard? card)
    {
        _selectedPlayer = card;
        if (card is not null)
        {
            // The tab is chosen only while the panel is still closed, so going from player to
            // player keeps the tab that is open. This must come before the slide, which sets
            // IsOpen.
            if (!SlideAnimator.GetBool(IsOpen)) ChooseFirstTab(card);
            SlideExtensionOpen();
        }
        ShowSelectedPlayer();
    }

    void ChooseFirstTab(PlayerCard card)
    {
        // An injury or a missing contract comes first, because its remedy is sold on this tab. If
        // neither case applies, the tab stays as it was.
        if (card.IsInjured() || card.IsOutOfContract()) StatsTabToggle.IsOn = true;
        else if (Club!.HasNewPlayerGoodEnoughForSquad() && HasFired(TutorialConstants.kSwappedPlayers))
            CollectionTabToggle.IsOn = true;
    }

    void ShowSelectedPlayer()
    {
        var card = _selectedPlayer;
        // Without a card both comparisons are false, so both views are hidden.
        StatsPlayer.Owner.SetActive(card?.Position.IsGoalie() == false);
        StatsGoalie.Owner.SetActive(card?.Position.IsGoalie() == true);
        StatsPlayer.SetPlayer(card);
        StatsGoalie.SetPlayer(card);
        Attributes.SetPlayer(card);
        Containers.Find(container => container.Card == card)?.PlayerView?.Refresh();
        RenameButton.Owner.SetActive(card is not null);
        SetUpContractsAndMedical(card);
        foreach (var thing in NoPlayerSelectedObjects) thing.SetActive(card is null);
    }

    void SetUpContractsAndMedical(PlayerCard? card)
    {
        // A player who is injured and out of contract is offered treatment first; the renewal
        // appears once he is healed.
        ContractsContainer.SetActive(card?.IsInjured() == false);
        HealContainer.SetActive(card?.IsInjured() == true);
        // Both containers are hidden by now, so their old texts can stay.
        if (card is null) return;

        var renewal = card.GetContractRenewalInfo();
        ContractsButton.Interactable = renewal.VItem is not null && !card.HasInfiniteContracts();
        ContractsButton.Owner.SetActive(renewal.VItem is not null);
        ContractsButtonLabel.Value = renewal.Cost.GetLocalisedString();
        ContractsText.Value = renewal.VItem is null
            ? Localisation.Get("Contract/NeverEnds")
            : Localisation.Get("Contract/ExtendContractMessage").Replace("{NUM}", $"{renewal.Seasons}");

        var cure = card.GetMedicalItem();
        HealButton.Interactable = card.IsInjured();
        HealCost.Value = cure.VItem is null ? "-" : cure.Cost.GetLocalisedString();
    }
}

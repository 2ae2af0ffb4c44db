namespace ZazovaZido;

/// <summary>Offers the card that is dropped on it for training points, and sells it at the press of its button.</summary>
public sealed class SellPlayerArea : Component, IDropHandler
{
    public required Text SellingPrice;
    public required Button SellButton;

    /// <summary>Where the offered card lies.</summary>
    public required SceneObject CardHost;

    PlayerCard? _sellPlayer;

    /// <summary>Without one a refused sale shows nothing.</summary>
    public MenuNavigation? MenuNavigation { get; private set; }

    /// <summary>The lists from which a sold card is taken.</summary>
    public SceneObject[] ListParents { get; private set; } = [];
    public PlayerCardView? TradePlayer { get; private set; }
    public PlayerCardView? TradeGoalie { get; private set; }

    public void Prepare(MenuNavigation? navigation, SceneObject[] lists, Template skater, Template goalie, bool animated)
    {
        MenuNavigation = navigation;
        ListParents = lists;
        TradePlayer ??= skater.CardView(CardHost, animated);
        TradeGoalie ??= goalie.CardView(CardHost, animated);
        SetPlayer(null);
    }

    public void SetPlayer(PlayerCard? card)
    {
        _sellPlayer = card;
        card.ShowIn(TradePlayer, TradeGoalie);
        SellingPrice.Value = (card?.GetSalePrice() ?? 0).GetLocalisedString();
        SellButton.Interactable = card is not null;
    }

    public void Drop(PointerEvent pointer) => Offer(DragDropPlayerContainer.DroppedBy(pointer));

    /// <summary>Takes the card that is carried; with an empty hand the offer is withdrawn.</summary>
    public void PutDown()
    {
        if (DragDropPlayerContainer.DragContainer?.TakeCarried() is { } source) Offer(source);
        else SetPlayer(null);
    }

    public void OnSellButtonPressed()
    {
        if (_sellPlayer is not { } card || FranchiseTeamManager.Instance is not { } manager) return;
        if (card.RarityType == Card.Rarity.Initial) Refuse("Error/TradePlayers_Initial22");
        else if (!manager.GetFranchise().Cards.Contains(card)) Refuse("Error/TradePlayers_Squad");
        else if (manager.SellPlayer(card))
        {
            var containers = ListParents.SelectMany(list => list.AllBelow<DragDropPlayerContainer>(includeInactive: true));
            foreach (var container in containers.Where(container => container.Card == card)) container.Owner.DestroyNow();
            SetPlayer(null);
        }
    }

    protected override void Created() => Listen(SellButton.OnClick, OnSellButtonPressed);

    void Offer(DragDropPlayerContainer? source)
    {
        if (source?.Card is not { } card) return;
        Log.Info($"Dropping {card.FullName} on Sell Area");
        SetPlayer(card);
    }

    void Refuse(string reason)
    {
        if (MenuNavigation is null) return;
        MenuNavigation.GenericErrorPopup.SetMessageKeys(reason, "Error/TradePlayers_Header");
        MenuNavigation.PopupShow(MenuNavigation.GenericErrorPopup.Owner);
    }
}

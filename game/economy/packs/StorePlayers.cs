using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>The tab of the store that sells packs of cards for the club.</summary>
public sealed partial class StorePlayers : Component
{
    const float RefreshSeconds = 1;

    public required MenuNavigation MenuNavigation;
    public SceneObject? TooManyPlayersPopup;

    /// <summary>Without one, packs are bought with no question.</summary>
    public CardPackPopup? ConfirmPackPopup;
    public required PlayerPackBronzeSilverGold PlayerPackBronze, PlayerPackSilver, PlayerPackGold;
    public required PlayerPackClub PackClub;

    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();

    public void OnButtonClickBronzePack() => Offer(PlayerPackBronze);
    public void OnButtonClickSilverPack() => Offer(PlayerPackSilver);
    public void OnButtonClickGoldPack() => Offer(PlayerPackGold);
    public void OnButtonClickClubPack() => Offer(PackClub);

    public void OnPackOpened()
    {
        if (TooManyPlayersPopup is not null && Club.HasTooManyPlayers()) MenuNavigation.PopupShow(TooManyPlayersPopup);
        Refresh();
    }

    public void Refresh()
    {
        PlayerPackBronze.Refresh();
        PlayerPackSilver.Refresh();
        PlayerPackGold.Refresh();
        PackClub.Refresh();
    }

    protected override void WhenEnabled()
    {
        PlayerPackBronze.PackOpening.PackOpeningCompleteEvent.Add(this, OnPackOpened);
        Repeat(Refresh, RefreshSeconds, RefreshSeconds).UntilHidden();
        Refresh();
    }

    protected override void WhenDisabled() => PlayerPackBronze.PackOpening.PackOpeningCompleteEvent.Remove(this);

    static void ReportTap(string item) => StoreAction(StoreActionType.TapOnItem, nameof(Store.Tab.Players), item);

    void Offer(PlayerPackBase pack)
    {
        ReportTap(pack.VirtualItemName);
        if (ConfirmPackPopup is null) pack.OnBuyButtonClick();
        else
        {
            ConfirmPackPopup.SetStorePack(pack);
            MenuNavigation.PopupShow(ConfirmPackPopup.Owner);
        }
    }
}

using Blueline.Tools;

namespace Blueline.Bench;

// What the menus bring up by themselves. He takes what is free or costs an advert, and declines the rest.
sealed partial class Sitting
{
    /// <summary>The hubs look for news once a second.</summary>
    const float QuietSeconds = 1.2f;

    const float LookingSeconds = 0.4f, AdvertSeconds = 6;
    const int LongestNewsSeconds = 600;

    public int PacksOpened { get; private set; }
    public int DailyRewards { get; private set; }

    /// <summary>Returns when a menu stands and has nothing more to bring up.</summary>
    public void Settle()
    {
        float quiet = 0;
        Until(() => quiet >= QuietSeconds, LongestNewsSeconds, () =>
        {
            Wait(LookingSeconds);
            quiet = SeeToNews() ? 0 : quiet + LookingSeconds;
        });
    }

    public void GoHome()
    {
        Settle();
        if (Navigation.GetCurrentMenu()!.Name == MenuNames.Hub) return;
        Navigation.NavigateHome();
        Settle();
    }

    /// <summary>False when there was nothing.</summary>
    bool SeeToNews()
    {
        if (AdvertisementController.Instance is { IsAdShowing: true }) WatchAdvert();
        else if (MatchLoader.Instance is not { IsBusy: false } || !FrontEndScripts.IsSettled) Step();
        else if (GDPRConsentController.Instance!.IsPromptActive()) GDPRConsentController.Instance.HidePromptForConsent(false);
        else if (World.Running<CurrencyReceivedPopup>() is [var received]) TakeGoods(received);
        else if (World.Running<PackOpening>() is [var pack]) OpenPack(pack);
        else if (Navigation.ShownPopup is { } popup) Answer(popup);
        else if (Navigation.GetCurrentMenu()!.Get<ArcadeRewardSelect>() is { } cards) TakeCards(cards);
        else if (Navigation.GetCurrentMenu()!.Get<ChampionsCeremony>() is not null) Tap(Key.Enter);
        else return false;
        return true;
    }

    void WatchAdvert()
    {
        Wait(AdvertSeconds);
        if (AdvertisementController.Instance!.IsAdShowing) Tap(Key.Escape);
    }

    void TakeGoods(CurrencyReceivedPopup received)
    {
        Ledger.ReceivedAllIn(received.Holder);
        Until(() => !received.Owner.ActiveSelf, step: () =>
        {
            if (received.ContinueHint.ActiveSelf) Tap(Key.Escape);
            else Step();
        });
    }

    void OpenPack(PackOpening pack)
    {
        Until(() => pack.CurrentState == PackOpening.State.Finished, step: () => Tap(Key.Escape));
        foreach (var card in pack.Owner.AllBelow<CardItem>().Where(card => card.PlayerCard is null))
            Ledger.Received(card.CardImage.Owner, card.CardAmount);
        PacksOpened++;
        ClubManager.SellSurplus(Ledger);
        pack.ButtonPressed();
    }

    void Answer(SceneObject popup)
    {
        if (popup.Get<ArcadeDailyRewardsPopup>() is { } daily) daily.WatchAdButton.Click();
        else if (popup.Get<ArcadeObjectiveCompletePopup>() is { CollectButton.ActiveSelf: true } done) done.OnCollectPressed();
        else if (popup.Get<AdvertPackPopup>() is { } pack) pack.OnButtonOpenPack();
        else if (popup.Get<ArcadeCharacterReadyPopup>() is { CloseButton.ActiveSelf: false } ready) ready.OnOkPressed();
        else Tap(Key.Escape);
    }

    /// <summary>All cards of the day, or one after a win and no second for an advert.</summary>
    void TakeCards(ArcadeRewardSelect cards)
    {
        Until(() => cards.ChooseRewardObject.ActiveSelf || cards.ContinueButton.IsUsable);
        bool isPick = cards.ChooseRewardObject.ActiveSelf;
        if (isPick) cards.CardButtons[0].Click();
        else DailyRewards++;
        foreach (var card in cards.RewardCards.Take(isPick ? 1 : DailyRewardsController.kNumberOfPossibleRewards))
            Ledger.Received(card.RewardContainer, card.RewardAmount);
        Until(() => cards.ContinueButton.IsUsable);

        // What has just been revealed takes no press for a moment.
        Until(() => Navigation.GetCurrentMenu() != cards.Owner, step: () =>
        {
            cards.ContinueButton.Click();
            Wait(LookingSeconds);
        });
    }
}

namespace ZazovaZido;

/// <summary>
/// Pick-a-card: the beaten opponent's rewards are shown, turned and shuffled, and the one that is picked is paid.
/// The rewards of the day use the same cards, and are all paid.
/// </summary>
public sealed partial class ArcadeRewardSelect : Component
{
    /// <summary>The parameters of the cards' and the shuffle's animations.</summary>
    public const string HideFront = "HideFront", HideFrontImmediate = "HideFrontImmediate", Shuffle = "Shuffle";

    const int NoCard = -1, FewestShuffleSteps = 5, MostShuffleSteps = 19;
    const float PassedOverAlpha = 0.35f;

    public required MenuNavigation MenuNavigation;
    public ArcadeHUB? HUB;
    public required GameModeController GameModeController;
    public DailyRewardsController? DailyRewardsController;
    public required ArcadeRewardCard[] RewardCards;
    public required ArcadeRewardCardGenerator RewardCardGenerator;
    public required Animator ShuffleAnimator;
    public required Animator[] CardAnimators;
    public required Button[] CardButtons;

    /// <summary>It is shown and hidden with its parent.</summary>
    public required Button ContinueButton;

    /// <summary>Says what the back key does, while it does that.</summary>
    public required SceneObject LeaveHint;

    /// <summary>Asks the player to choose.</summary>
    public required SceneObject ChooseRewardObject;

    /// <summary>Says what is coming, until the cards are shuffled.</summary>
    public required SceneObject IntroductionObject;

    /// <summary>For how many seconds the cards lie face up, or those of the day face down.</summary>
    public float shuffleTimer = 1;

    /// <summary>The widgets by the card on which they lie. Each knows the place of its reward.</summary>
    readonly List<ArcadeRewardInfo> _cards = [];
    List<GameMode.Reward> _rewards = [];
    int _cardsHidden, _cardSelected = NoCard;
    bool _dailyRewardMode;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    GameMode Mode => GameModeController.ActiveGameMode;
    SceneObject ContinueGroup => ContinueButton.Owner.Parent!;

    /// <summary>Pays the rewards of the day, which the next showing turns up.</summary>
    public void SetDailyRewardMode()
    {
        _dailyRewardMode = true;
        _rewards = [.. DailyRewardsController!.Data.Rewards.Select(reward => reward.Settled())];
        _rewards.ForEach(AwardReward);
    }

    public void CardHiddenEvent()
    {
        _cardsHidden++;
        if (_cardsHidden == RewardCards.Length) ShuffleAnimator.SetBool(Shuffle, true);
    }

    public void ShuffleFinishedEvent()
    {
        for (int steps = Rng.Range(FewestShuffleSteps, MostShuffleSteps + 1); steps > 0; steps--) ShuffleOnce();
        LayOutWidgets();
        IntroductionObject.SetActive(false);
        OfferCards();
    }

    public void CardRevealedEvent()
    {
        // A picked card has shown the way out when it was pressed.
        if (_dailyRewardMode) ContinueGroup.SetActive(true);
    }

    public void CardPressed(int index)
    {
        if (!ActiveAndEnabled) return;
        if (_rewardCharacter is not null) PutTutorialRewardOn(index);
        foreach (var (card, button) in CardButtons.Index())
        {
            button.Interactable = false;
            if (card != index && card != _cardSelected) RewardCards[card].Dimmer?.Alpha = PassedOverAlpha;
        }
        CardAnimators[index].SetBool(HideFront, false);
        UiInput.Current.LetRead();
        ChooseRewardObject.SetActive(false);
        ContinueGroup.SetActive(true);
        ContinueButton.Select();

        bool isFirstPick = _cardSelected == NoCard;
        _cardSelected = index;
        AwardReward(_rewards[_cards[index].Index], SaveAsPicked);
        if (!isFirstPick) return;
        if (_rewardCharacter is null) OfferSecondPick();
        else RecordTutorialReward();
    }

    public void ContinuePressed()
    {
        if (!ActiveAndEnabled) return;

        // An advert that came now would be watched for nothing.
        StopRoutines();
        ContinueGroup.SetActive(false);
        ChooseRewardObject.SetActive(false);
        if (!_rewardDoubled) ShowInterstitial();
        MenuNavigation.NavigateBack();
    }

    public void AwardReward(GameMode.Reward reward) => AwardReward(reward, saveAsTaken: null);

    protected override void Created()
    {
        foreach (var (index, button) in CardButtons.Index()) button.OnClick.Add(this, () => CardPressed(index));
        ContinueButton.OnClick.Add(this, ContinuePressed);
        WatchAdButton.OnClick.Add(this, WatchADPressed);
    }

    protected override void WhenEnabled()
    {
        Reset();
        if (!_dailyRewardMode)
        {
            if (Mode.HasRewardToPick) _rewards = [.. Mode.LastPlayedOpponent!.Cards];
            PlantTutorialReward();
        }
        Deal();

        // Whoever comes back here after his pick finds no cards, and the way out.
        if (_rewards.Count == 0) ContinueGroup.SetActive(true);
        else Run(TurnCardsOver());
        AdvertisementPlacement.RewardGivenEvent.Add(this, OnRewardGivenEvent);
    }

    // There is no way back without a card: the hub would only lead here again.
    protected override void Step()
    {
        LeaveHint.SetActive(ContinueButton.IsUsable);
        if (MenuNavigation.TakeBackKey(Owner)) ContinueButton.Click();
    }

    protected override void WhenDisabled()
    {
        StopRoutines();
        foreach (var widget in _cards) widget.Owner.DestroyNow();
        _cards.Clear();
        _rewards.Clear();
        _dailyRewardMode = false;
        AdvertisementPlacement.RewardGivenEvent.Remove(this);
    }

    void Reset()
    {
        _cardsHidden = 0;
        _cardSelected = NoCard;
        _rewardDoubled = false;
        _rewardCharacter = null;
        ShuffleAnimator.Restart();
        IntroductionObject.SetActive(!_dailyRewardMode);
        ChooseRewardObject.SetActive(false);
        ContinueGroup.SetActive(false);
        WatchAdGroup.SetActive(false);
    }

    void Deal()
    {
        for (int index = 0; index < RewardCards.Length; index++)
        {
            RewardCards[index].Dimmer?.Alpha = 1;
            CardButtons[index].Interactable = false;
            CardButtons[index].Owner.SetActive(index < _rewards.Count);
            if (index >= _rewards.Count) continue;
            CardAnimators[index].Restart();
            CardAnimators[index].SetBool(HideFrontImmediate, _dailyRewardMode);
            _cards.Add(NewWidget(index, rewardIndex: index));
        }
    }

    ArcadeRewardInfo NewWidget(int card, int rewardIndex)
    {
        ArcadeRewardInfo? widget = null;
        RewardCardGenerator.PopulateRewardCard(RewardCards[card], _rewards[rewardIndex], ref widget);
        widget!.Index = rewardIndex;
        return widget;
    }

    IEnumerator<Wait> TurnCardsOver()
    {
        yield return Wait.Seconds(shuffleTimer);
        foreach (var card in CardAnimators)
        {
            if (_dailyRewardMode) card.SetBool(HideFrontImmediate, false);
            else card.SetBool(HideFront, true);
        }
    }

    /// <summary>The first card goes to the end or a place or two back, or all are reversed.</summary>
    void ShuffleOnce()
    {
        int move = Rng.Range(0, 3);
        if (move == 2)
        {
            _cards.Reverse();
            return;
        }
        var first = _cards[0];
        _cards.RemoveAt(0);
        _cards.Insert(move == 0 ? _cards.Count : Rng.Range(1, 3), first);
    }

    void LayOutWidgets()
    {
        for (int card = 0; card < _cards.Count; card++)
        {
            var widget = _cards[card];
            widget.Owner.SetParent(RewardCards[card].RewardContainer);
            RewardCardGenerator.PopulateRewardCard(RewardCards[card], _rewards[widget.Index], ref widget);
        }
    }

    void OfferCards()
    {
        foreach (var (index, button) in CardButtons.Index()) button.Interactable = index != _cardSelected;
        foreach (var card in RewardCards) card.Dimmer?.Alpha = 1;
        ChooseRewardObject.SetActive(true);
    }

    void SaveAsPicked()
    {
        Mode.Data.NewOpponentsRequired = false;
        Mode.Save();
    }

    static void AwardReward(GameMode.Reward reward, Action? saveAsTaken)
    {
        if (!reward.Pay(saveAsTaken)) Metrics.GenericException("ArcadeRewardSelect.AwardReward currency is null");
    }
}

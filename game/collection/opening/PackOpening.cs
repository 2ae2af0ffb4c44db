using static Nimbar.Economy.Currency;

namespace ZazovaZido;

/// <summary>The ceremony in which a pack is torn open and its cards are turned over. They are the player's already.</summary>
public sealed partial class PackOpening : Component
{
    public enum State { Wrapped, Tearing, SpreadingCards, RevealingCards, CardsRevealed, Finished }

    /// <summary>The share of the wrapper's height that is torn off.</summary>
    public const float TopShare = 0.16f;

    public const string TearState = "PackTear", TearParticleState = "PackOpeningParticle";
    public const string SlideOffState = "PackSlideOff", SlideParticleState = "PackSlideParticle";
    public const string PointState = "Point", FaceDownState = "InitialFlipped", RevealState = "RevealFlip";

    const int TearSegments = 6;

    public required MenuAssetReferences MenuAssetReferences;
    public required CurrencyReceivedPopup CurrencyReceivedPopup;
    public required SceneObject PackContainer, ButtonContainer;
    public required Image PackTop, PackBottom, FingerImage;
    public required Animator PackAnimator, ParticleAnimator, FingerAnimator;
    public required Text TapOrSwipeMessage;

    /// <summary>Lies over this screen when the first Club pack is opened.</summary>
    public SceneObject? ClubPackIntroPopup;

    public string PackTearStateName = TearState, TearParticleStateName = TearParticleState;
    public string PacketSlideOffStateName = SlideOffState, SlideParticleStateName = SlideParticleState;
    public string FingerPointStateName = PointState;

    /// <summary>The player has closed the screen.</summary>
    public readonly Event PackOpeningCompleteEvent = new();

    IReadOnlyList<CurrencyPair>? currenciesToAnnounce;
    Action? afterClosing;

    public State CurrentState { get; private set; }

    /// <summary>Whether a pack of this kind can be made: to be asked before anything is charged for it.</summary>
    public static bool CanOpen(Pack.PackType packType, int tier) =>
        FranchiseTeamManager.Instance?.PackDefinitions?.FindRow(packType, tier) is not null;

    /// <summary>Makes a pack, gives it to the club and shows it. False if there is no such pack.</summary>
    /// <param name="awardCurrencies">What came with it and has been paid: it is only announced afterwards.</param>
    public bool OpenPack(
        Pack.PackType packType, int tier, Metrics.PackSource source, IReadOnlyList<CurrencyPair>? awardCurrencies = null)
    {
        if (FranchiseTeamManager.Instance?.GenerateCardPack(packType, tier) is not { } pack) return false;
        Metrics.PackReceived(packType, source);
        Metrics.PackOpened(pack, source);

        // Showing it may save the club, and no save is to hold the price without the goods.
        pack.Apply();
        SetPack(pack, awardCurrencies);
        return true;
    }

    /// <summary>Shows a pack that its caller applies.</summary>
    public void SetPack(Pack pack, IReadOnlyList<CurrencyPair>? awardCurrencies = null, Action? whenClosed = null)
    {
        Owner.SetActive(false);
        currenciesToAnnounce = awardCurrencies;
        afterClosing = whenClosed;
        Wrap(pack);
        Owner.SetActive(true);
        if (pack.Type == Pack.PackType.Club) IntroduceClubPacks();
    }

    public void TearSegment(int amount)
    {
        if (amount >= TearSegments) TearCardPack();
    }

    public void TearCardPack()
    {
        if (CurrentState != State.Wrapped) return;
        CurrentState = State.Tearing;
        ButtonContainer.SetActive(false);
        FingerImage.Enabled = false;
        PackAnimator.Play(PackTearStateName);
        ParticleAnimator.Play(TearParticleStateName);
    }

    public void ButtonPressed()
    {
        if (CurrentState == State.Finished) Close();
        else TearCardPack();
    }

    public void OnTutorialShow() => ShowInvitation(false);

    public void OnTutorialClosed()
    {
        ClubPackIntroPopup?.SetActive(false);
        ShowInvitation(true);
    }

    public void EventTearFinished()
    {
        PackTop.Owner.SetActive(false);
        PackAnimator.Play(PacketSlideOffStateName);
        ParticleAnimator.Play(SlideParticleStateName);
    }

    public void EventSlideFinished()
    {
        CurrentState = State.SpreadingCards;
        PackContainer.SetActive(false);
        Run(SpreadAndReveal());
    }

    protected override void WhenEnabled()
    {
        foreach (var card in cards) card.Item.CardAnimator.Play(CardStartStateName);
        FingerAnimator.Play(FingerPointStateName);
    }

    protected override void Step()
    {
        if (!BackKey.WentDown || Ui.Current.TopScope?.Owner.IsAtOrBelow(Owner) != true) return;
        BackKey.Take();
        if (ClubPackIntroPopup?.ActiveSelf == true) OnTutorialClosed();
        else ButtonPressed();
    }

    protected override void WhenDisabled()
    {
        StopRoutines();
        ClearCards();
        bool menusAreGone = Owner.Parent?.ActiveInHierarchy == false;
        if (currenciesToAnnounce is not null && !menusAreGone) CurrencyReceivedPopup.Show(currenciesToAnnounce);
        currenciesToAnnounce = null;
    }

    void Wrap(Pack pack)
    {
        CurrentState = State.Wrapped;
        var wrapper = MenuAssetReferences.GetPackSprite(pack.Type).Texture;
        float tear = wrapper.Height * TopShare;
        PackTop.Sprite = new(wrapper, new Rect(0, 0, wrapper.Width, tear));
        PackBottom.Sprite = new(wrapper, new Rect(0, tear, wrapper.Width, wrapper.Height - tear));
        PackTop.Owner.SetActive(true);
        PackContainer.SetActive(true);
        ButtonContainer.SetActive(true);
        TapOrSwipeMessage.Value = Localisation.Get("Generic/SwipeToOpen");
        OnTutorialClosed();
        MakeCards(pack);
    }

    void IntroduceClubPacks()
    {
        if (ClubPackIntroPopup is null || FranchiseTeamManager.Instance?.GetFranchise() is not { } club) return;
        if (!club.Tutorials.AddEvent(TutorialConstants.kClubPackOpened)) return;
        club.Save();
        ClubPackIntroPopup.SetActive(true);
        UiInput.Current.LetRead();
        OnTutorialShow();
    }

    void ShowInvitation(bool shown)
    {
        if (CurrentState != State.Wrapped) return;
        FingerImage.Enabled = shown;
        TapOrSwipeMessage.Enabled = shown;
    }

    void Finish()
    {
        CurrentState = State.Finished;
        TapOrSwipeMessage.Value = Localisation.Get("Generic/TapToContinue");
        TapOrSwipeMessage.Enabled = true;
        ButtonContainer.SetActive(true);
    }

    void Close()
    {
        var next = afterClosing;
        afterClosing = null;
        Owner.SetActive(false);
        next?.Invoke();
        PackOpeningCompleteEvent.Raise();
    }
}

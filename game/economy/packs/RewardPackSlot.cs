using static ZazovaZido.RewardPackSlotsManager;

namespace ZazovaZido;

/// <summary>Shows one slot for a won pack: empty, locked, counting down or ready.</summary>
public sealed class RewardPackSlot : Component
{
    public enum SlotState { Empty, Locked, RushBuyable, ReadyToOpen }

    public const string LockedAnimation = "CardLocked", UnlockingAnimation = "CardUnlocking", UnlockedAnimation = "CardUnlocked";

    const float RefreshSeconds = 1;

    public required int Slot;
    public required SceneObject PackOwnedPanel, NoPackPanel, Open, RushBuy, Locked;
    public required Image PackImage;
    public required RushOffer Rush;
    public required Text LockedTime;

    /// <summary>Its clips are started anew every second.</summary>
    public Animator? PackImageAnimator;

    /// <summary>Is locked while the slot is empty.</summary>
    public Button? Button;

    float refreshTimer;

    public SlotState State { get; private set; }

    RewardPackSlotsManager? Manager => field ??= Owner.Above<RewardPackSlotsManager>();

    public void SetPackType(SlotState state)
    {
        if (state == State) return;
        State = state;
        if (!Owner.ActiveInHierarchy) return;
        DrawRefresh();
        refreshTimer = 0;
    }

    public void Pressed()
    {
        if (State == SlotState.Locked) Manager?.LockedPackPressed(this);
        else if (State == SlotState.RushBuyable) Manager?.RushBuyablePackPressed(this);
        else if (State == SlotState.ReadyToOpen) Manager?.ReadyToOpenPackPressed(this);
    }

    protected override void WhenEnabled()
    {
        refreshTimer = 0;
        DrawRefresh();
    }

    protected override void Step()
    {
        refreshTimer -= Time.Delta;
        if (refreshTimer > 0) return;
        refreshTimer = RefreshSeconds;
        if (State == SlotState.ReadyToOpen) PackImageAnimator?.Play(UnlockedAnimation);
        else if (State == SlotState.Locked) PackImageAnimator?.Play(LockedAnimation);
        else if (State == SlotState.RushBuyable) CountDown();
    }

    void CountDown()
    {
        if (!IsActiveTimerSlot(Slot) || FindTimerItem() is not { } timer) return;
        Rush.Show(timer);
        PackImageAnimator?.Play(UnlockingAnimation);
        if (timer.RemainingDeliveryTime <= TimeSpan.Zero) RefreshSlots();
    }

    void DrawRefresh()
    {
        PackOwnedPanel.SetActive(State != SlotState.Empty);
        NoPackPanel.SetActive(State == SlotState.Empty);
        Locked.SetActive(State == SlotState.Locked);
        RushBuy.SetActive(State == SlotState.RushBuyable);
        Open.SetActive(State == SlotState.ReadyToOpen);
        Button?.Interactable = State != SlotState.Empty;
        if (State == SlotState.Empty || FindSlotVirtualItem(Slot) is not { } item) return;

        PackImage.Sprite = MenuAssetReferences.Instance.GetPackSprite(item);
        LockedTime.Value = GetUnlockTime(Slot).GetCountdownString();
        if (IsActiveTimerSlot(Slot)) Rush.Show(item);
    }
}

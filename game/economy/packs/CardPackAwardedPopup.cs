using static ZazovaZido.RewardPackSlotsManager;

namespace ZazovaZido;

/// <summary>Says that a win or a promotion has put a pack into a slot, and offers to start unlocking it.</summary>
public sealed class CardPackAwardedPopup : Component
{
    public required MenuNavigation MenuNavigation;
    public NotificationRequestPopup? NotificationPopup;
    public required Text Message, UnlockTime;
    public required Image CardPackImage;
    public required SceneObject UnlockNowButtonPanel;
    public SceneObject? UnlockLater;

    bool forWin;
    int slot;
    Pack.PackType announcedType;

    /// <param name="freePackAwarded">It is for a won match, and not for a promotion.</param>
    public void SetPackDetails(bool freePackAwarded, int slotIndex, Pack.PackType packType)
    {
        forWin = freePackAwarded;
        slot = slotIndex;
        announcedType = packType;
    }

    public void OnButtonPressedStartUnlock() => CardPackPopup.StartUnlock(slot, MenuNavigation, NotificationPopup);

    internal static string Announcement(bool forWin, Pack.PackType type) => TextReplacement.ReplaceText(
        Localisation.Get(forWin ? "CardPackInfo/MatchWinMessage" : "CardPackInfo/PromotionMessage"),
        TextReplacement.Token.Type, EconomyController.GetPackI2Text($"{type}"));

    protected override void WhenEnabled()
    {
        var type = FindSlotVirtualItemPackName(slot) is { } name ? GetPackTypeFromName(name) : announcedType;
        Message.Value = Announcement(forWin, type);
        UnlockTime.Value = GetUnlockTime(slot).GetCountdownString();
        CardPackImage.Sprite = MenuAssetReferences.Instance.GetPackSprite(type);

        bool canUnlock = TimerSlot == NoSlot;
        UnlockNowButtonPanel.SetActive(canUnlock);
        if (UnlockLater is null) return;

        // The first pack is to be unlocked at once, so that the player learns how.
        var club = FranchiseTeamManager.Instance!.GetFranchise();
        bool isFirst = canUnlock && club.Tutorials.AddEvent(TutorialConstants.kFirstPack);
        UnlockLater.SetActive(!isFirst);
        if (isFirst) club.Save();
    }
}

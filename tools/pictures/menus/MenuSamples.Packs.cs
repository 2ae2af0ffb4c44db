using Blueline.Tools;
using static Blueline.Engine.UiBuilding;

namespace Blueline.Pictures;

// The club's cards and the packs that they come from.
public static partial class MenuSamples
{
    /// <summary>Every rarity and every mark; the last two are turned over.</summary>
    public static void PlayerCards(ScreenStage stage)
    {
        const int Count = 18;
        const float Width = 160;
        stage.Start();
        var source = FranchiseTeamManager.Instance!.TeamSource;
        var table = Grid(new(Width, Width * ClubCard.Tallness), Style.Gap.Large).Padded(88, Style.Gap.Large);
        World.Spawn(Screen("Cards", ScreenOrder.Sparkles, Style.Backdrop("menu_backdrop"), table));
        foreach (var (index, player) in source.Teams[0].PlayerData.Take(Count).Index())
        {
            var card = new PlayerCard((Card.Rarity)(index % Card.kRarityLevels))
            {
                OriginalPlayerId = player.PlayerId, OriginalTeamId = ClubScripts.TeamOf(player),
                Contracts = index % 5, JustAdded = index % 7 == 1,
            };
            card.InitializeCard(source);
            card.Role = index < 3 ? (HockeyConstants.SquadRole)index : HockeyConstants.SquadRole.None;
            var view = ClubCard.Template(Width, card.Position.IsGoalie()).Copy(table).Get<PlayerCardView>()!;
            view.SetAnimationEnabled(true);
            view.SetPlayer(card, index < Count - 2 ? PlayerCardView.InitialFacing.FaceUp : PlayerCardView.InitialFacing.FaceDown);
        }
    }

    public static void PackWrapped(ScreenStage stage) => OpenPack(stage, Pack.PackType.Gold);
    public static void PackClubIntroduction(ScreenStage stage) => OpenPack(stage, Pack.PackType.Club);

    public static void PackOpened(ScreenStage stage)
    {
        var screen = OpenPack(stage, Pack.PackType.Legendary);
        screen.TearCardPack();
        stage.Studio.Until(() => screen.CurrentState == PackOpening.State.Finished);
    }

    public static void StorePacks(ScreenStage stage)
    {
        stage.Start(() =>
        {
            StoreScripts.EarnOffer();
            SpecialOfferController.Instance!.TriggerOffer();
        });
        stage.Find<Store>().TargetTab = Store.Tab.Players;
        stage.Open(MenuNames.Store);
    }

    public static void PackIntroduction(ScreenStage stage)
    {
        StorePacks(stage);
        stage.Open("PackIntro");
    }

    public static void PackPurchase(ScreenStage stage)
    {
        StorePacks(stage);
        stage.Find<StorePlayers>().OnButtonClickBronzePack();
    }

    public static void PackLocked(ScreenStage stage) => ShowSlot(stage, slot: 0, unlocking: false);
    public static void PackUnlocking(ScreenStage stage) => ShowSlot(stage, slot: 0, unlocking: true);
    public static void PackWaitingItsTurn(ScreenStage stage) => ShowSlot(stage, slot: 3, unlocking: true);

    public static void PackAwarded(ScreenStage stage)
    {
        stage.Start();
        int slot = RewardPackSlotsManager.AddPack(Pack.PackType.Free, tier: 0)!.Value;
        stage.Find<CardPackAwardedPopup>().SetPackDetails(freePackAwarded: true, slot, Pack.PackType.Free);
        stage.Open<CardPackAwardedPopup>();
    }

    public static void PackWithoutSlot(ScreenStage stage)
    {
        stage.Start();
        RewardPackAwardsManager.Instance!.OnUserPromoted();
        stage.Find<CardPackNotAwardedPopup>().SetPackDetails(freePackAwarded: false, Pack.PackType.Silver, tier: 0);
        stage.Open<CardPackNotAwardedPopup>();
    }

    /// <summary>Ready, counting down, locked and empty.</summary>
    public static void PackSlotStates(ScreenStage stage)
    {
        stage.Start();
        foreach (var type in (Pack.PackType[])[Pack.PackType.Free, Pack.PackType.Club, Pack.PackType.Free])
            RewardPackSlotsManager.AddPack(type, tier: 0);
        RewardPackSlotsManager.UnlockItemInSlot(0);
        RewardPackSlotsManager.FindTimerItem()!.ForceDelivery();
        RewardPackSlotsManager.RefreshSlots();
        RewardPackSlotsManager.UnlockItemInSlot(1);
        stage.Open(MenuNames.FranchiseHub);
    }

    static PackOpening OpenPack(ScreenStage stage, Pack.PackType type)
    {
        stage.Start();
        var screen = stage.Find<PackOpening>();
        screen.OpenPack(type, tier: 0, Metrics.PackSource.Other);
        return screen;
    }

    static void ShowSlot(ScreenStage stage, int slot, bool unlocking)
    {
        stage.Start();
        RewardPackSlotsManager.AddPack(Pack.PackType.Club, tier: 0);
        RewardPackSlotsManager.AddPack(Pack.PackType.Gold, tier: 0);
        if (unlocking) RewardPackSlotsManager.UnlockItemInSlot(0);
        stage.Find<CardPackPopup>().SetPackSlot(slot);
        stage.Open<CardPackPopup>();
    }
}

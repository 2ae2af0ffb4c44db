using Blueline.Tools;
using static ZazovaZido.PlayerCollectionController;

namespace Blueline.Pictures;

public static partial class MenuSamples
{
    public static void Upgrade(ScreenStage stage) => OpenUpgrade(stage, "Viking", level: 3, readyForMore: true);
    public static void UpgradeLocked(ScreenStage stage) => OpenUpgrade(stage, "Admiral", level: 0, readyForMore: false);

    public static void UpgradeGold(ScreenStage stage)
    {
        var screen = OpenUpgrade(stage, "Pirate", level: 12, readyForMore: false, hasSkin: true);
        screen.OnSwapContentPressed();
        screen.OnNextSkinPressed();
        stage.Studio.Frames(60);
    }

    public static void UpgradeCeremony(ScreenStage stage)
    {
        OpenUpgrade(stage, "Ninja", level: 1, readyForMore: true).OnUpgradePressed();
        stage.Studio.Frames(50);
    }

    public static void TeamSelect(ScreenStage stage)
    {
        stage.Start(() =>
        {
            foreach (var (name, level) in ((string, int)[])[("Viking", 4), ("Sheriff", 2), ("Yeti", 3), ("Boxer", 1)])
                CharacterScripts.Raise(name, level);
            CharacterScripts.GiveTokensForNextLevel("Gunner");
        });
        stage.Open(MenuNames.TeamSelect);
    }

    public static void TeamSelectIncomplete(ScreenStage stage)
    {
        TeamSelect(stage);
        var screen = stage.Find<ArcadeTeamSelect>();
        screen.UnselectPlayer(screen.LineupContainers[1]);
    }

    public static void TierUp(ScreenStage stage) => OpenTierChange(stage, step: 1);
    public static void TierDown(ScreenStage stage) => OpenTierChange(stage, step: -1);

    /// <summary>The hub tells of it by itself.</summary>
    public static void TierChampion(ScreenStage stage) => stage.Start(() =>
    {
        foreach (string name in (string[])["Superhero", "Hypnotist", "Bull"]) CharacterScripts.Raise(name, 12);
        var mode = LadderScripts.Enter("SummitOfLegends");
        mode.Climb(mode.Data.LevelCompleted.Count);
    });

    static ArcadePlayerUpgrade OpenUpgrade(ScreenStage stage, string name, int level, bool readyForMore, bool hasSkin = false)
    {
        stage.Start();
        int id = CharacterScripts.Raise(name, level).PlayerId;
        if (readyForMore) CharacterScripts.GiveTokensForNextLevel(name);
        if (hasSkin) PlayerCollectionController.Instance!.AwardPlayerSkin(id, SkinType.Gold);
        GetShardCurrency()!.AwardCurrency(5, applyMultiplier: false);
        PlayerCollectionController.Instance!.SelectedPlayerID = id;
        var screen = stage.Open<ArcadePlayerUpgrade>();
        stage.Studio.Frames(40);
        return screen;
    }

    static void OpenTierChange(ScreenStage stage, int step)
    {
        stage.Start();
        var record = PlayerCollectionController.Instance!.ActiveGameMode!.Data;
        record.Tier++;
        record.ProgressChange = step;
        record.TierChange = true;
        stage.Open<ArcadeTierChangePopup>();
    }
}

namespace Blueline.Pictures;

// What is had for an advert.
public static partial class MenuSamples
{
    public static void DailyRewards(ScreenStage stage) => stage.Open<ArcadeDailyRewardsPopup>();

    public static void DailyRewardsTurnedUp(ScreenStage stage)
    {
        stage.Start();
        var table = stage.Find<ArcadeRewardSelect>();
        table.SetDailyRewardMode();
        stage.Open(MenuNames.RewardSelect);
        stage.Studio.Until(() => table.ContinueButton.IsUsable);
    }

    public static void DailySpecialPack(ScreenStage stage) => stage.Open<DailySpecialPackPopup>();

    public static void DailyBonusReady(ScreenStage stage) => stage.Open<DailyBonusReadyPopup>();

    public static void FreeRewards(ScreenStage stage)
    {
        stage.Start(() => FreeRewardsController.Instance!.TakeNextRow());
        stage.Open<FreeRewardsPopup>();
    }
}

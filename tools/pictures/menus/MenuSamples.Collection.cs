using Blueline.Tools;

namespace Blueline.Pictures;

// The hub, the roster, and what a win brings.
public static partial class MenuSamples
{
    public static void Hub(ScreenStage stage) => stage.Start();

    public static void HubLater(ScreenStage stage) => stage.Start(CollectionScripts.GrowCollection);

    public static void Roster(ScreenStage stage)
    {
        stage.Start(CollectionScripts.GrowCollection);
        stage.Open(MenuNames.Roster);
    }

    public static void CharacterReady(ScreenStage stage) => stage.Start(() => CollectionScripts.FillTokens("Yeti"));

    public static void RewardsDealt(ScreenStage stage) => stage.Start(CollectionScripts.WinFirstMatch);

    public static void RewardsToPick(ScreenStage stage)
    {
        RewardsDealt(stage);
        stage.Studio.Until(() => stage.Find<ArcadeRewardSelect>().CardButtons[0].IsUsable);
    }

    public static void RewardsPicked(ScreenStage stage)
    {
        RewardsToPick(stage);
        stage.Find<ArcadeRewardSelect>().CardButtons[1].Click();
    }
}

namespace Blueline.Content;

/// <summary>Adds what is had for an advert to the front end: the rewards of the day, and the club's free rewards.</summary>
static class RewardsFront
{
    const string CardPack = "";

    /// <summary>What each row of the free rewards may offer, by the catalogue's names.</summary>
    public static readonly string[][] FreeRows =
        [["FreeCash", "FreeTraining"], ["FreeBlueprints", "FreeMedical"], ["FreePucks", "FreeContracts"], [CardPack]];

    public static void AddManagers(FrontEnd front)
    {
        front.AddManager(new DailyRewardsController { GameModeController = front.Get<GameModeController>() });
        front.AddManager(new FreeRewardsController
        {
            Configurations = [.. FreeRows.Select(SetOf)],
            ShortTermFreeTrainingConfiguration = new("ShortTermTraining"),
            ShortTermFreeContractsConfiguration = new("ShortTermContracts"),
        });
    }

    public static void AddScreens(FrontEnd front)
    {
        var daily = front.Get<DailyRewardsController>();
        daily.ArcadeDailyRewardsPopup = DailyRewardScreens.AddArcade(front, daily);
        daily.ArcadeRewardSelect = front.Get<ArcadeRewardSelect>();
        daily.ArcadeRewardSelect.DailyRewardsController = daily;
        front.Get<ArcadeHUB>().DailyRewardsController = daily;
        DailyRewardScreens.AddSpecialPack(front);
        DailyRewardScreens.AddStorePack(front);
        FreeRewardsScreen.Add(front);
    }

    static FreeRewardsController.FreeRewardConfigurationSet SetOf(string[] rewards) =>
        new([.. rewards.Select(name => new FreeRewardConfiguration(name))]);
}

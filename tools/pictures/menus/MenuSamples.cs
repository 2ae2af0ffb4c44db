using TollmarkGames.RateAndShare;

namespace Blueline.Pictures;

/// <summary>
/// Every menu and popup in the real front end, each with the profile that it needs. They are named and shown like the
/// <see cref="Samples"/>, and there is a file for each subject.
/// </summary>
public static partial class MenuSamples
{
    public static void Splash(ScreenStage stage) => stage.Put(LoadingScreen.Page("Loading", out _));
    public static void Exit(ScreenStage stage) => stage.Open("Exit");
    public static void Settings(ScreenStage stage) => stage.Open<SettingsPopup>();
    public static void SettingsAccount(ScreenStage stage) =>
        stage.Open<SettingsPopup>().Tabs[SettingsPopup.AccountTab].IsOn = true;
    public static void SettingsAbout(ScreenStage stage) => stage.Open<SettingsPopup>().Tabs[^1].IsOn = true;
    public static void Message(ScreenStage stage) => stage.Open<GenericErrorPopup>().SetCannotConnectToStore();
    public static void CloudNewSave(ScreenStage stage) => stage.Open("NewSaveData");
    public static void CloudUpdate(ScreenStage stage) => stage.Open("UpdateRequired");
    public static void CloudClash(ScreenStage stage) => stage.Open("DeviceClash");

    public static void Notifications(ScreenStage stage) => stage.Open<NotificationRequestPopup>();

    public static void Rating(ScreenStage stage)
    {
        stage.Start();
        RateAndShareManager.Instance!.ShowPromptForRating();
    }
}

using Nimbar.Cloud;
using Nimbar.Device;

namespace ZazovaZido;

/// <summary>Tells the player that the cloud holds a newer save, from where and when, and takes it over.</summary>
public sealed class CloudNewDataAvailable : Component
{
    public MenuNavigation? MenuNavigation;
    public required Text DeviceInfo, ModifiedInfo, DebugText;

    /// <summary>Stands for a device or a time that the cloud doesn't know.</summary>
    public static string DefaultAccountInfoString => Localisation.Get("Cloud/Unknown");

    public static string GetTimeAgoString(DateTime time) => Ago(Timing.CurrentTime - time);

    public void OnContinuePressed()
    {
        CloudServices.AcceptDownloadedCloudSaveData();
        MenuNavigation?.ClosePopup();
    }

    protected override void WhenEnabled()
    {
        var save = CloudServices.DownloadedCloudSaveDataAvailable ? CloudServices.DownloadedCloudSaveDataInfo : null;
        DeviceInfo.Value = save?.DeviceName ?? DefaultAccountInfoString;
        ModifiedInfo.Value = save is null ? DefaultAccountInfoString : GetTimeAgoString(save.ModifiedTime);
        DebugText.Value = save is null ? "No persistent data info" : $"UserID: {save.UserID} ApiLevel: {save.ApiLevel}";
    }

    /// <summary>A time that another device's clock puts in the future is just now.</summary>
    static string Ago(TimeSpan span) => span switch
    {
        { Days: > 1 } => Localisation.Format("Generic/DaysAgo", span.Days),
        { Days: 1 } => Localisation.Get("Generic/1DayAgo"),
        { Hours: > 1 } => Localisation.Format("Generic/HoursAgo", span.Hours),
        { Hours: 1 } => Localisation.Get("Generic/1HourAgo"),
        { Minutes: > 1 } => Localisation.Format("Generic/MinutesAgo", span.Minutes),
        _ => Localisation.Get("Generic/SecondsAgo"),
    };
}

namespace ZazovaZido;

/// <summary>The popups in which a hub passes on what the cloud has to tell.</summary>
public sealed class CloudNotices : Component
{
    public required MenuNavigation MenuNavigation;
    public required SceneObject NewSaveDataPopup, UpdateRequiredPopup, DeviceClashPopup;

    /// <summary>Opens the most pressing one that is due, and says whether there was one.</summary>
    public bool ShowNext()
    {
        if (TakeNext() is not { } popup) return false;
        MenuNavigation.PopupShow(popup);
        return true;
    }

    SceneObject? TakeNext()
    {
        switch (NimbarCloudController.Instance)
        {
            case { NewCloudDataAvailable: true } cloud:
                cloud.NewCloudDataAvailable = false;
                return NewSaveDataPopup;
            case { UpdateRequired: true } cloud:
                cloud.UpdateRequired = false;
                return UpdateRequiredPopup;
            case { InstallClash: true } cloud:
                cloud.InstallClash = false;
                return DeviceClashPopup;
            default:
                return null;
        }
    }
}

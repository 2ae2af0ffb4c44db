using static Nimbar.Cloud.SavesFile;

namespace ZazovaZido;

/// <summary>The popups in which a hub passes on what the cloud has to tell.</summary>
public sealed class CloudNotices : Component
{
    public required MenuNavigation MenuNavigation;
    public required SceneObject NewSaveDataPopup, UpdateRequiredPopup, DeviceClashPopup;

    public static string Explain(SaveFailure failure) => Localisation.Format($"Saving/{failure}", Folder);

    /// <summary>Opens the most pressing one that is due, and says whether there was one.</summary>
    public bool ShowNext()
    {
        if (TakeNext() is not { } popup) return false;
        MenuNavigation.PopupShow(popup);
        UiInput.Current.LetRead();
        return true;
    }

    SceneObject? TakeNext()
    {
        switch (NimbarCloudController.Instance)
        {
            case { } cloud when cloud.HasToldOfFailure != (Failure != SaveFailure.None) && MenuNavigation.ShownPopup is null:
                cloud.HasToldOfFailure = !cloud.HasToldOfFailure;
                return SavingNews();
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

    SceneObject SavingNews()
    {
        var popup = MenuNavigation.GenericErrorPopup;
        if (Failure == SaveFailure.None) popup.SetMessageKeys("Saving/WorksMessage", "Saving/WorksTitle");
        else popup.SetMessage(Localisation.Format("Saving/Message", Explain(Failure)), Localisation.Get("Saving/Title"));
        return popup.Owner;
    }
}

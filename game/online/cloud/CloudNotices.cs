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
        // In the last frame nobody would read it, and what is told once would be gone.
        if (World.Current.HasQuit || TakeNext() is not { } popup) return false;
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
            case not null when MenuNavigation.ShownPopup is null && TakeKeptGames() is { } name:
                return Tell(Localisation.Format("Saving/Kept", Folder, name), "Saving/KeptTitle");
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

    SceneObject SavingNews() => Failure == SaveFailure.None
        ? Tell(Localisation.Get("Saving/WorksMessage"), "Saving/WorksTitle")
        : Tell(Localisation.Format("Saving/Message", Explain(Failure)), "Saving/Title");

    SceneObject Tell(string message, string title)
    {
        MenuNavigation.GenericErrorPopup.SetMessage(message, Localisation.Get(title));
        return MenuNavigation.GenericErrorPopup.Owner;
    }
}

using static Nimbar.Cloud.CloudSaveData.DataObjectManager;

namespace ZazovaZido;

/// <summary>The player's settings; every change is stored at once. Without a store they are the defaults and stay so.</summary>
public static class UserSettingsAccessor
{
    public const string kFilename = "Settings";

    public static bool SoundOn { get => Record.SoundOn; set { Record.SoundOn = value; Write(); } }
    public static bool SendStats { get => Record.SendStats; set { Record.SendStats = value; Write(); } }
    public static MatchPresenter.FollowType GameCamera { get => Record.GameCamera; set { Record.GameCamera = value; Write(); } }
    public static bool EnableVisualAssist
    {
        get => Record.EnableVisualAssist;
        set { Record.EnableVisualAssist = value; Write(); }
    }

    static UserSettings Record => GetOrCreateFullyManagedDataObject<UserSettings>(kFilename) ?? new();

    static void Write() => SetModifiedFullyManagedDataObject<UserSettings>(kFilename);
}

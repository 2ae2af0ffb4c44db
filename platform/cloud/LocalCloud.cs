namespace Blueline.Platform.Cloud;

/// <summary>The cloud service, played by this computer for the users of this computer.</summary>
public sealed class LocalCloud
{
    const string Server = "This computer";

    readonly LocalPlatform platform;
    User? greeted;

    internal LocalCloud(LocalPlatform platform, CloudTable table)
    {
        this.platform = platform;
        Machine = platform.Machine;
        Events = platform.Events;
        HasDebugAccess = table.DebugAccess;

        Calendar = new(Machine);
        Profiles = new(Machine, platform.Device);
        Saves = new(this);
        Logins = new(this, table.DebugIdentities);
        TestAccounts = new(this);
        Sync = new(this);
        Files = new(Machine, platform.Setup.ContentFolder);
        Calls = new(Machine, Files);
        Friends = new(platform);
        Gifts = new(platform);
        Messages = new(platform, Friends, table);
        Leaderboards = new(this, table);
        LiveEvents = new(this, table);
        Steering = new(this);
    }

    public Calendar Calendar { get; }
    public Profiles Profiles { get; }
    public Saves Saves { get; }
    public Logins Logins { get; }
    public TestAccounts TestAccounts { get; }
    public Synchroniser Sync { get; }
    public UserFiles Files { get; }
    public ServerCalls Calls { get; }
    public Friends Friends { get; }
    public Gifts Gifts { get; }
    public Messages Messages { get; }
    public Leaderboards Leaderboards { get; }
    public LiveEvents LiveEvents { get; }
    public CloudSteering Steering { get; }

    [Export("cloudServices_hasDebugAccess")]
    public bool HasDebugAccess { get; set; }

    /// <summary>The game may choose among several servers; all of them are this computer.</summary>
    [Export("cloudServices_getUrl"), Export("cloudServices_setUrl")]
    public int ChosenServer { get; set; }

    [Export("cloudServices_getUrlName")]
    public string ServerName => Server;

    [Export("cloudServices_getAppID")]
    public string AppID => platform.Setup.BundleID;

    [Export("nbCloudRemoteProcedureCall_isServerAccessible"), Export("nbCloudContentFileDownloader_isServerAccessible")]
    [Export("nbCloudUserFileDownloader_isServerAccessible"), Export("nbCloudUserFileUploader_isServerAccessible")]
    [Export("cloudServices_forceNetworkUnreachableRetry")]
    public bool IsReachable => !Machine.Steering.Offline;

    internal Machine Machine { get; }
    internal PlatformEvents Events { get; }

    [Export("cloudServices_getUrlPath")]
    public string PathOf(int server) => Machine.DataFolder ?? "";

    /// <summary>Nothing leaves this computer, so there is nobody to register with.</summary>
    [Export("cloudServices_registerEmailAddress")]
    public void RegisterEmailAddress(string address, bool mayContact) => Events.Cloud_OnEmailRegisterFailed();

    [Export("cloudServices_sendEmailAsText")]
    public void SendEmail(string from, string subject, string message) => Events.Cloud_OnEmailSendFailed();

    /// <summary>Once a frame.</summary>
    internal void Update()
    {
        Logins.Update();
        Sync.Update();
        if (Sync.IsSynchronised && greeted != Machine.Users.Current) Greet();
    }

    /// <summary>Lets happen what the clock has brought.</summary>
    internal void PassTime()
    {
        Calendar.MarkToday();
        Profiles.MarkToday();
        LiveEvents.StartOrEnd();
    }

    /// <summary>Tells a user who has come to the game what the others did in the meantime.</summary>
    void Greet()
    {
        greeted = Machine.Users.Current;
        Friends.AnnounceNews();
        Gifts.AnnounceNews();
        Messages.AnnounceNews();
    }
}

namespace Blueline.Platform.Cloud;

/// <summary>Answers what the game asks about the current user and about others.</summary>
public sealed class Profiles
{
    internal const string Name = "profile";
    const int DisplayGroupLength = 4;

    readonly Machine machine;
    readonly Device device;
    readonly PerUser<Profile> profiles;
    readonly Dictionary<User, KeyedBlob?> summaries = [];

    internal Profiles(Machine machine, Device device)
    {
        this.machine = machine;
        this.device = device;
        profiles = machine.PerUser(Name, CloudJson.Default.Profile);
        machine.Users.Switched += MarkToday;
        machine.Store.Committing += () => Edit().LastActivity = machine.Clock.Now;
        MarkToday();
    }

    [Export("cloudServices_getCurrentUserID")]
    public string CurrentID => machine.Users.Current.Id;

    /// <summary>In capitals and groups, so that it can be read out: "3FA0-9C12-77BE".</summary>
    [Export("cloudServices_getDisplayUIDR")]
    public string DisplayID =>
        string.Join('-', CurrentID.ToUpperInvariant().Chunk(DisplayGroupLength).Select(group => new string(group)));

    [Export("cloudServices_getGamerName"), Export("cloudServices_setGamerName")]
    public string GamerName
    {
        get => machine.Users.Current.GamerName;
        set => machine.Users.SetGamerName(machine.Users.Current, value);
    }

    [Export("cloudServices_getSummaryStatus"), Export("cloudServices_setSummaryStatus")]
    public KeyedBlob? Summary
    {
        get => SummaryOf(machine.Users.Current);
        set
        {
            Edit().Summary = value?.ToBytes();
            summaries.Remove(machine.Users.Current);
        }
    }

    [Export("cloudServices_getCurrentCloudSaveSystemProgress")]
    public int SystemProgress => Current.SystemProgress;

    [Export("cloudServices_getCurrentCloudSaveMajorProgress")]
    public int MajorProgress => Current.MajorProgress;

    [Export("cloudServices_getCurrentCloudSaveMinorProgress")]
    public int MinorProgress => Current.MinorProgress;

    internal Profile Current => profiles.Value;

    [Export("cloudServices_convertDisplayUIDToUserIDR")]
    public static string IDOf(string displayID) => displayID.Replace("-", "").Trim().ToLowerInvariant();

    /// <summary>The game counts the matches so, behind the loading screen of each.</summary>
    [Export("cloudServices_incrementCloudSaveMajorProgress")]
    public void CountMajorProgress()
    {
        Edit().MajorProgress++;
        machine.Store.CopiesNextCommit = true;
    }

    [Export("cloudServices_clearSummaryStatus")]
    public void ClearSummary() => Summary = null;

    [Export("nbCloudUser_getSummaryStatus")]
    public KeyedBlob? SummaryOf(User user)
    {
        if (!summaries.ContainsKey(user))
            summaries[user] = profiles.Of(user).Summary is { } bytes ? KeyedBlob.FromBytes(bytes) : null;
        return summaries[user];
    }

    [Export("nbCloudUser_getDeviceLastPlayedOn")]
    public string? DeviceOf(User user) => profiles.Of(user).Device;

    [Export("nbCloudUser_getFirstActivityTime")]
    public long FirstActivityOf(User user) => profiles.Of(user).FirstActivity;

    [Export("nbCloudUser_getLastActivityTime")]
    public long LastActivityOf(User user) => profiles.Of(user).LastActivity;

    [Export("nbCloudUser_getTotalRetainedDays")]
    public int ActiveDaysOf(User user) => profiles.Of(user).ActiveDays;

    internal Profile Edit() => profiles.Edit();

    /// <summary>For when the users have yet to be found.</summary>
    internal static long LastActivityOf(string userID, Store store) =>
        new Document<Profile>(store, new(userID, Name), CloudJson.Default.Profile).Value.LastActivity;

    internal void MarkToday()
    {
        if (Current.LastActiveDay == machine.Clock.Today) return;
        var profile = Edit();
        if (profile.ActiveDays == 0) profile.FirstActivity = machine.Clock.Now;
        profile.ActiveDays++;
        profile.LastActiveDay = machine.Clock.Today;
        profile.Device = device.Name;
    }
}

using Nimbar.Types;
using static Nimbar.Native.Cloud.CloudServices;

namespace Nimbar.Cloud;

// The current user, and the days on which the game was played; day 0 is that of its installation.
public static partial class CloudServices
{
    /// <summary>None while the service knows no user.</summary>
    public static string? CurrentUserID => cloudServices_getCurrentUserID();

    /// <summary>The user's ID in the form that is shown to the player.</summary>
    public static string? DisplayUID => cloudServices_getDisplayUIDR();

    public static string? GamerName
    {
        get => cloudServices_getGamerName();
        set => cloudServices_setGamerName(value ?? "");
    }

    /// <summary>What other users may see of this one's progress.</summary>
    public static NBKeyedDataBlob? SummaryStatus
    {
        get => new NBKeyedDataBlob(cloudServices_getSummaryStatus(), releaseOnFinalize: false).SafeNull();
        set
        {
            cloudServices_setSummaryStatus(value?.Ptr ?? 0);
            GC.KeepAlive(value);
        }
    }

    public static int ConsecutiveDaysOfUse => cloudServices_getConsecutiveDaysOfUse();
    public static int DaysSinceInstall => cloudServices_getDaysSinceInstall();
    public static int TotalRetainedDays => cloudServices_getTotalRetainedDays();

    public static void ClearSummaryStatus() => cloudServices_clearSummaryStatus();
    public static string? ConvertDisplayUIDToUserID(string? displayUID) => cloudServices_convertDisplayUIDToUserIDR(displayUID);
    public static bool WasActiveOnRetainedDay(int dayIndex) => cloudServices_wasActiveOnRetainedDay(dayIndex);

    public static int GetRetainedDayCount(int startDayIndex, int endDayIndex) =>
        cloudServices_getRetainedDayCount(startDayIndex, endDayIndex);

    /// <summary>One answer for each day, both ends included.</summary>
    public static bool[] GetRetainedDayActivity(int startDayIndex, int endDayIndex) =>
        Array.ConvertAll(cloudServices_getRetainedDayActivity(startDayIndex, endDayIndex) ?? [], day => day != 0);
}

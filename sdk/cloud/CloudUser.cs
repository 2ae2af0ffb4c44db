using Nimbar.Types;
using static Nimbar.Native.Cloud.CloudUser;

namespace Nimbar.Cloud;

/// <summary>A cloud account, such as the one that a login would switch to.</summary>
public sealed class CloudUser(nint pointer) : NBObject(pointer, releaseOnFinalize: false)
{
    public string? UserID => nbCloudUser_getUserID(Ptr);
    public string? UserName => nbCloudUser_getUserName(Ptr);
    public string? GamerName => nbCloudUser_getGamerName(Ptr);
    public string? DeviceNameLastPlayedOn => nbCloudUser_getDeviceLastPlayedOn(Ptr);
    public DateTime FirstActivityTime => nbCloudUser_getFirstActivityTime(Ptr);
    public DateTime LastActivityTime => nbCloudUser_getLastActivityTime(Ptr);
    public int TotalRetainedDays => nbCloudUser_getTotalRetainedDays(Ptr);

    /// <summary>Not valid when the user has none.</summary>
    public NBKeyedDataBlob SummaryStatus => new(nbCloudUser_getSummaryStatus(Ptr), releaseOnFinalize: false);
}

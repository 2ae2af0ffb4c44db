using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Nimbar.Types;
using static Nimbar.Native.Notifications.NotificationResponse;

namespace Nimbar.Notifications;

/// <summary>A notification that the player has opened.</summary>
public sealed class NotificationResponse(nint ptr) : NBObject(ptr, releaseOnFinalize: false)
{
    public string? Identifier => nmNotificationResponse_getIdentifier(Ptr);
    public string? UserData => nmNotificationResponse_getUserData(Ptr);

    public void MarkAsFinished() => nmNotificationResponse_markAsFinished(Ptr);

    public T? ConvertUserData<T>(JsonTypeInfo<T> shape) =>
        UserData is { } json ? JsonSerializer.Deserialize(json, shape) : default;
}

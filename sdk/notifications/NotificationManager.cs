using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Notifications.NotificationManager;
using static Nimbar.Native.PluginHelpers;

namespace Nimbar.Notifications;

/// <summary>Messages for a player who is looking elsewhere. Their user data is a text, or any object as JSON.</summary>
public static class NotificationManager
{
    /// <summary>Responses are reported from the first use of this class on.</summary>
    public sealed class ClassEvents
    {
        /// <summary>The identifier, the user data and the response.</summary>
        public readonly Event<string?, string?, NotificationResponse?> OnNotificationResponse = new();

        public ClassEvents() => RegisterEvent<nint, nint, nint>(EventID.Notifications_OnNotificationResponse, Hear);

        /// <summary>A listener for <see cref="OnNotificationResponse"/> that hands on the user data as an object.</summary>
        public Action<string?, string?, NotificationResponse?> CreateJSONDecoderEventDelegate<T>(
            Action<string?, T?, NotificationResponse?>? jsonResponseDelegate, JsonTypeInfo<T> shape) =>
            (identifier, _, response) =>
                jsonResponseDelegate?.Invoke(identifier, response is null ? default : response.ConvertUserData(shape), response);

        void Hear(nint identifier, nint userData, nint response)
        {
            if (OnNotificationResponse.Count == 0) return;
            OnNotificationResponse.Raise(MarshalFromUTF8Bytes(identifier), MarshalFromUTF8Bytes(userData), Wrap(response));
        }
    }

    public static ClassEvents Events => World.Shared<ClassEvents>();

    public static int NotificationResponseCount => nmNotifications_getNotificationResponseCount();

    /// <summary>The last first, so that each can be marked as finished on the way.</summary>
    public static IEnumerable<NotificationResponse?> NotificationResponses
    {
        get
        {
            for (int index = NotificationResponseCount - 1; index >= 0; index--) yield return GetNotificationResponse(index);
        }
    }

    public static void ShowNotificationNow(string identifier, string body, string? action = null, string? userData = null) =>
        nmNotifications_showNotificationNow(identifier, body, action, userData);

    public static void ShowNotificationNow<T>(
        string identifier, string body, string? action, T userData, JsonTypeInfo<T> shape) =>
        ShowNotificationNow(identifier, body, action, JsonSerializer.Serialize(userData, shape));

    /// <param name="timeToShow">In UTC.</param>
    public static void ShowNotificationAtTime(
        string identifier, DateTime timeToShow, string body, string? action = null, string? userData = null) =>
        nmNotifications_showNotificationAtTime(identifier, (int)MarshalToSecondsSinceEpoch(timeToShow), body, action, userData);

    public static void ShowNotificationAtTime<T>(
        string identifier, DateTime timeToShow, string body, string? action, T userData, JsonTypeInfo<T> shape) =>
        ShowNotificationAtTime(identifier, timeToShow, body, action, JsonSerializer.Serialize(userData, shape));

    public static void ShowNotificationDelayed(
        string identifier, TimeSpan delayDuration, string body, string? action = null, string? userData = null) =>
        nmNotifications_showNotificationDelayed(identifier, (int)delayDuration.TotalSeconds, body, action, userData);

    public static void ShowNotificationDelayed<T>(
        string identifier, TimeSpan delayDuration, string body, string? action, T userData, JsonTypeInfo<T> shape) =>
        ShowNotificationDelayed(identifier, delayDuration, body, action, JsonSerializer.Serialize(userData, shape));

    public static void CancelNotification(string identifier) => nmNotifications_cancelNotification(identifier);
    public static void CancelAllNotifications() => nmNotifications_cancelAllNotifications();

    public static NotificationResponse? GetNotificationResponse(int responseIndex)
    {
        Exceptions.CheckIndex(nameof(responseIndex), responseIndex, NotificationResponseCount);
        return Wrap(nmNotifications_getNotificationResponse(responseIndex));
    }

    public static void RegisterForRemoteNotifications(Action<bool>? resultDelegate, bool sandbox) =>
        nmNotifications_registerForRemoteNotifications(resultDelegate, sandbox);

    static NotificationResponse? Wrap(nint response) => new NotificationResponse(response).SafeNull();
}

using System.Runtime.Serialization.Json;
using System.Text;
using static Nimbar.Native.Cloud.UserMessaging.UserMessagingManager;

namespace Nimbar.Cloud.UserMessaging;

/// <summary>Sends messages to other users and lists those that the current user has received.</summary>
public static class UserMessagingManager
{
    sealed class Caches
    {
        public readonly CloudCache<UserMessage> UserMessageCache = new(pointer => new(pointer, releaseOnFinalize: false));
    }

    static CloudCache<UserMessage> UserMessageCache => World.Shared<Caches>().UserMessageCache;

    public static void SendMessageToUser<T>(
        string userID, string messageType, T payload, TimeSpan lifetime, string? pushMessageID, bool overwriteIfExists) =>
        cloudServices_sendMessageToUser(
            userID, messageType, EncodePayloadToJSON(payload), (int)lifetime.TotalSeconds, pushMessageID, overwriteIfExists);

    public static void SendMessageToFriends<T>(
        string messageType, T payload, TimeSpan lifetime, string? pushMessageID, bool overwriteIfExists) =>
        cloudServices_sendMessageToFriends(
            messageType, EncodePayloadToJSON(payload), (int)lifetime.TotalSeconds, pushMessageID, overwriteIfExists);

    public static bool HasPendingUserMessages(string? ofType = null) =>
        ofType is null ? cloudServices_hasPendingUserMessages() : cloudServices_hasPendingUserMessagesOfType(ofType);

    public static IEnumerable<UserMessage> GetMessages(string? ofType = null) =>
        UserMessageCache.Walk(() => ofType is null ? cloudServices_getMessagesR() : cloudServices_getMessagesOfTypeR(ofType));

    public static UserMessage GetOrSetUserMessage(nint pointer) => UserMessageCache.GetOrAdd(pointer);

    /// <summary>Members go under their data-contract names.</summary>
    public static string EncodePayloadToJSON<T>(T payload)
    {
        using var json = new MemoryStream();
        new DataContractJsonSerializer(typeof(T)).WriteObject(json, payload);
        return Encoding.UTF8.GetString(json.ToArray());
    }
}

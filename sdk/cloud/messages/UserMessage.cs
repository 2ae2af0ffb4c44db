using System.Runtime.Serialization.Json;
using System.Text;
using Nimbar.Economy;
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Cloud.UserMessaging.UserMessage;

namespace Nimbar.Cloud.UserMessaging;

/// <summary>A message that the current user has received.</summary>
public sealed class UserMessage(nint pointer, bool releaseOnFinalize) : NBObject(pointer, releaseOnFinalize)
{
    public sealed class AllEvents
    {
        public readonly Event<UserMessage> OnReceived = new();

        public AllEvents() => EventManager.RegisterEvent<nint>(EventManager.EventID.Cloud_OnUserMessageReceived,
            message => OnReceived.Raise(UserMessagingManager.GetOrSetUserMessage(message)));
    }

    DateTime? expiryTime, sentTime;

    public static AllEvents Events => World.Shared<AllEvents>();

    public string? ID => field ??= nbCloudUserMessage_getID(Ptr);
    public string? Type => field ??= nbCloudUserMessage_getType(Ptr);
    public string? SendingUserID => field ??= nbCloudUserMessage_getSendingUserID(Ptr);
    public string? SendingUserName => field ??= nbCloudUserMessage_getSendingUserName(Ptr);
    public string? Payload => field ??= nbCloudUserMessage_getPayloadR(Ptr);
    public DateTime ExpiryTime => expiryTime ??= nbCloudUserMessage_getExpiryTime(Ptr);
    public DateTime SentTime => sentTime ??= nbCloudUserMessage_getSentTime(Ptr);
    public bool MarkedForDelete => nbCloudUserMessage_isMarkedForDelete(Ptr);
    public bool MarkedAsRead => nbCloudUserMessage_isMarkedAsRead(Ptr);

    /// <summary>Not valid when the message brings no reward.</summary>
    public Bundle RewardBundle => field ??= new(nbCloudUserMessage_getRewardBundle(Ptr), releaseOnFinalize: false);

    public bool RemoveMessage() => nbCloudUserMessage_removeMessage(Ptr);

    /// <summary>Marks it as read.</summary>
    public bool ReadMessage() => nbCloudUserMessage_markMessageAsRead(Ptr);

    public T? GetPayload<T>() where T : class
    {
        using var json = new MemoryStream(Encoding.UTF8.GetBytes(Payload ?? "null"));
        return (T?)new DataContractJsonSerializer(typeof(T)).ReadObject(json);
    }

    public override string ToString() => this.ToStringParams(
        ("ID", ID), ("Type", Type), ("ExpiryTime", ExpiryTime), ("SentTime", SentTime), ("SendingUserID", SendingUserID),
        ("SendingUserName", SendingUserName), ("MarkedForDelete", MarkedForDelete), ("Payload", Payload));
}

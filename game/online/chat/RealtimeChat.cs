using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization;
using Nimbar.Cloud;

namespace ZazovaZido;

/// <summary>Carries lines between the players, by way of a gateway on the web. Nothing in the game opens it.</summary>
public sealed partial class RealtimeChat : Singleton<RealtimeChat>
{
    /// <summary>A line that has arrived and waits for the next frame.</summary>
    public sealed record LocalQueuedMessage(string UserID, string UserName, string Message);

    /// <summary>A line on its way to or from the gateway, which wants the fields under these names in this order.</summary>
    public sealed record ServerSentMessage(
        [property: JsonPropertyName("action")] string? Action,
        [property: JsonPropertyName("userid")] string? UserID,
        [property: JsonPropertyName("username")] string? UserName,
        [property: JsonPropertyName("message")] string? Message)
    {
        public string GetJsonString() => JsonSerializer.Serialize(this, ChatJson.Default.ServerSentMessage);
    }

    [JsonSerializable(typeof(ServerSentMessage))]
    sealed partial class ChatJson : JsonSerializerContext;

    const string MessageAction = "onMessage";

    readonly ConcurrentQueue<LocalQueuedMessage> _localMessagesRecieved = [];

    public static Event<LocalQueuedMessage> OnNewMessageRecievedEvent => World.Shared<Event<LocalQueuedMessage>>();

    /// <summary>Without a connection the line goes nowhere.</summary>
    public void SendChatMessage(string message)
    {
        if (!IsConnected) return;
        Send(new ServerSentMessage(MessageAction, CloudServices.CurrentUserID, CloudServices.GamerName, message).GetJsonString());
    }

    protected override void Step()
    {
        while (_localMessagesRecieved.TryDequeue(out var message)) OnNewMessageRecievedEvent.Raise(message);
    }

    static ServerSentMessage? Parse(string json)
    {
        try { return JsonSerializer.Deserialize(json, ChatJson.Default.ServerSentMessage); }
        catch (JsonException) { return null; }
    }
}

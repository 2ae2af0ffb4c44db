/*
 * Holds one message as stored in the receiver's inbox: what was sent stays fixed, while three
 * flags record what Messages has done with it since.
 */
namespace Blueline.Platform.Cloud;

/// <summary>A message in a user's inbox.</summary>
public sealed class Message
{
    [Export("nbCloudUserMessage_getID")]
    public required string ID { get; init; }

    [Export("nbCloudUserMessage_getType")]
    public required string Type { get; init; }

    [Export("nbCloudUserMessage_getPayloadR")]
    public required string Payload { get; init; }

    [Export("nbCloudUserMessage_getSendingUserID")]
    public required string SenderID { get; init; }

    [Export("nbCloudUserMessage_getSendingUserName")]
    public required string SenderName { get; init; }

    [Export("nbCloudUserMessage_getSentTime")]
    public required long Sent { get; init; }

    /// <summary>
    /// At this very time the message is already gone, not just after it.
    /// </summary>
    [Export("nbCloudUserMessage_getExpiryTime")]
    public required long Expires { get; init; }

    [Export("nbCloudUserMessage_isMarkedAsRead")]
    public bool IsRead { get; set; }

    /// <summary>
    /// Hides the message at once; the inbox drops it at the next announcement.
    /// </summary>
    [Export("nbCloudUserMessage_isMarkedForDelete")]
    public bool IsRemoved { get; set; }

    public bool IsAnnounced { get; set; }
}

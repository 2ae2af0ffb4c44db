using System.Text.Json.Serialization;

namespace Blueline.Platform.Cloud;

/// <summary>A gift as the user who sent it sees it.</summary>
public sealed class SentGift
{
    [Export("nbCloudGiftSent_getReceivingUserID")]
    public required string ReceiverID { get; init; }

    [Export("nbCloudGiftSent_getSentTime")]
    public required long Time { get; init; }

    /// <summary>A gift that can't be sent at once is refused, so none is ever on its way.</summary>
    [JsonIgnore, Export("nbCloudGiftSent_hasBeenSent")]
    public bool IsSent => true;
}

using System.Text.Json.Serialization;

namespace Blueline.Platform.Cloud;

/// <summary>A request for friendship as one of the two users sees it; the other has a copy of their own.</summary>
public sealed class FriendRequest
{
    [Export("nbCloudFriendRequest_getUserID")]
    public required string OtherID { get; init; }

    [Export("nbCloudFriendRequest_getUserName")]
    public required string OtherName { get; init; }

    [Export("nbCloudFriendRequest_getExpiryTime")]
    public required long Expires { get; init; }

    [Export("nbCloudFriendRequest_isReceivedFromAnotherUser")]
    public required bool IsReceived { get; init; }

    [Export("nbCloudFriendRequest_hasBeenAccepted")]
    public bool IsAccepted { get; set; }

    [Export("nbCloudFriendRequest_hasBeenDeclined")]
    public bool IsDeclined { get; set; }

    /// <summary>The user has not heard of it yet, or not of its answer.</summary>
    public bool IsNews { get; set; }

    [JsonIgnore, Export("nbCloudFriendRequest_hasBeenActioned")]
    public bool IsAnswered => IsAccepted || IsDeclined;
}

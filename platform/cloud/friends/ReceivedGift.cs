namespace Blueline.Platform.Cloud;

/// <summary>A gift as the user who got it sees it.</summary>
public sealed class ReceivedGift
{
    [Export("nbCloudGiftReceived_getID"), Export("nbCloudGiftReceived_getTransactionID")]
    public required string ID { get; init; }

    [Export("nbCloudGiftReceived_getSendingUserID")]
    public required string SenderID { get; init; }

    [Export("nbCloudGiftReceived_getSendingUserName")]
    public required string SenderName { get; init; }

    [Export("nbCloudGiftReceived_getRewardIdentifier")]
    public required string RewardID { get; init; }

    /// <summary>How many times the reward is given.</summary>
    [Export("nbCloudGiftReceived_getRewardAmount")]
    public required int Amount { get; init; }

    /// <summary>Collecting is all that can be done with a gift.</summary>
    [Export("nbCloudGiftReceived_hasBeenCollected"), Export("nbCloudGiftReceived_hasBeenActioned")]
    public bool IsCollected { get; set; }

    public bool IsAnnounced { get; set; }
}

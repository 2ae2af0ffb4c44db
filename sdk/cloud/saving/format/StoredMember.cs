namespace Nimbar.Cloud.CloudSaveData;

/// <summary>A member of a stored class: its name in the stream and its declared type.</summary>
sealed record StoredMember(string Name, Type Type)
{
    /// <summary>Other writers of the format put something here that this game has no use for.</summary>
    public bool IsPassedOver { get; init; }
}

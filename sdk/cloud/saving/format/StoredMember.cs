namespace Nimbar.Cloud.CloudSaveData;

/// <summary>A member of a stored class: its name in the stream and its declared type.</summary>
sealed record StoredMember(string Name, Type Type);

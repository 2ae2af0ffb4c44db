using System.Runtime.Serialization;
using Nimbar.Cloud.CloudSaveData;
using ZazovaZido;

/// <summary>What the player has chosen. Its name, which has no namespace, and its fields are a stored format.</summary>
[Serializable]
public sealed class UserSettings : IDataObject
{
    public bool SoundOn, SendStats;
    public MatchPresenter.FollowType GameCamera;
    public bool EnableVisualAssist;
#pragma warning disable CS0169 // Unused, but part of the format.
    bool _canSave;

#pragma warning restore CS0169

    public UserSettings() => InitialiseToDefaults(null);

    public void InitialiseToDefaults(object? parentObject)
    {
        SoundOn = true;
        SendStats = true;
        GameCamera = MatchPresenter.FollowType.Medium;
        EnableVisualAssist = true;
    }

    /// <summary>So that a field which an older record lacks has its default.</summary>
    [OnDeserializing]
    void SetDeserializeExistingData(StreamingContext context) => InitialiseToDefaults(null);
}

using Nimbar.Cloud.CloudSaveData;

namespace ZazovaZido;

// What is stored beside the economy. The names of these classes and of their fields are a format.
public sealed partial class PlayerCollectionController
{
    /// <summary><see cref="Num"/> counts the others.</summary>
    public enum SkinType { None, Gold, Num }

    /// <summary>A character whose tokens have reached his unlock.</summary>
    [Serializable]
    public sealed class UnlockedPlayer
    {
        public int PlayerID;
        public bool SeenPopup;
    }

    /// <summary>A character whose upgrade has been announced, and all the tokens that he had then.</summary>
    [Serializable]
    public sealed class UpgradedPlayer
    {
        public int PlayerID;
        public int SeenPopupTokens;
    }

    /// <summary>The skins of a character that the user has been shown.</summary>
    [Serializable]
    public sealed class SkinsSeen
    {
        public int PlayerID;
        public List<SkinType> Skins = [];
    }

    /// <summary>What the user has seen of his collection, and whom he has used.</summary>
    [Serializable]
    public sealed class SaveData : IDataObject
    {
        public List<UnlockedPlayer> UnlockedPlayers = [];
        public List<UpgradedPlayer> UpgradedPlayers = [];
        public int LastActiveGameModeIndex;
        public List<int> UsedPlayerIds = [];
        public List<SkinsSeen> PlayerSkinsSeen = [];

        public void InitialiseToDefaults(object? parentObject)
        {
            UnlockedPlayers = [];
            UpgradedPlayers = [];
            LastActiveGameModeIndex = 0;
            UsedPlayerIds = [];
            PlayerSkinsSeen = [];
        }

        /// <summary>Older records have no list of skins.</summary>
        public void OnPostDeserialisation(object? parentObject) => PlayerSkinsSeen ??= [];
    }
}

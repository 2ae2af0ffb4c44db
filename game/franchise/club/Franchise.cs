using Nimbar.Cloud.CloudSaveData;
using static ZazovaZido.StrategyPopup;

namespace ZazovaZido;

/// <summary>The user's own club: its name, its cards and squad, its tactics, and what he has been taught.</summary>
public sealed partial class Franchise
{
    /// <summary>What is stored. The manager puts in place what an older record lacks.</summary>
    [Serializable]
    public sealed class SaveData : IDataObject
    {
        public FranchiseTeamInfo TeamInfo = new();
        public FranchiseStadium Stadium = new();
        public CardCollection Cards = [];
        public FranchiseSquad Squad = [];
        public FranchiseLineStrategy Strategy = new();
        public int Tier, PreviousTier;
        public RewardPackSlots RewardPackSlots = new();
        public TutorialProgressData Tutorials = new();
        public bool SilverCardPacksUnlocked, GoldCardPacksUnlocked;
        public int[] ArcadeSquad = [0, 1, 2, 3];

        /// <summary>A new one has them already.</summary>
        public void InitialiseToDefaults(object? parentObject) { }
    }

    public const string kDefaultSaveDataName = "franchise";
    public const int kTotalMaximumPlayers = 90, kMaximumCollectionPlayers = 86;

    /// <summary>A match's player has this id plus his place in the squad.</summary>
    public const int kFirstPlayerId = GameModeConstants.kUserTeamId * 100;

    const int PlaceholderShirtNumbers = 90;
    const float PlayerHeight = 1.8f;

    /// <summary>The players that the cards stand for.</summary>
    public required HockeyTeamList OriginalSource;
    public required HockeyPlayerData BasePlayer;

    readonly HeldRecord<SaveData> record = new();

    public SaveData Data => record.Data;
    public FranchiseTeamInfo TeamInfo => Data.TeamInfo;
    public CardCollection Cards => Data.Cards;
    public FranchiseStadium StadiumInfo => Data.Stadium;
    public FranchiseSquad Squad => Data.Squad;
    public FranchiseLineStrategy Strategy => Data.Strategy;
    public TutorialProgressData Tutorials => Data.Tutorials;

    /// <summary>Says whether a club was stored.</summary>
    public bool Load(string? filename = null) => record.Load(filename ?? kDefaultSaveDataName);

    /// <summary>Stores an event of the tutorials, if it is new.</summary>
    public void NoteTutorialEvent(string tutorialEvent)
    {
        if (Tutorials.AddEvent(tutorialEvent)) Save();
    }

    /// <summary>Says whether it was written. A newer club in the store replaces this one with all its changes.</summary>
    public bool Save(string? filename = null) => record.Save(() => Load(filename));

    /// <summary>In per cent. The line plays with a man more or less too, so the sets for that strengthen it as well.</summary>
    public float GetLineBoost(int line)
    {
        float boost = Squad.GetLineBoost(line) + Strategy.GetLineBoost(line);
        return line == kLine1
            ? boost + Strategy.GetLineBoost(kLinePowerPlay) + Strategy.GetLineBoost(kLinePenaltyKill)
            : boost;
    }

    public void SetStrategyFromTeamData()
    {
        Data.Strategy ??= new();
        Strategy.SetFromTeamData();
    }

    /// <summary>The card of a place in the squad, with the looks and the skills of the player that it stands for.</summary>
    public HockeyPlayerData? GeneratePlayerDataByIndex(int index)
    {
        if (Squad.ElementAtOrDefault(index) is not { } card)
        {
            Log.Info($"Index {index} out of range");
            return null;
        }
        var player = (card.GetTrainedPlayer(OriginalSource) ?? BasePlayer).Copy();
        player.FirstName = card.FirstName ?? "";
        player.LastName = card.LastName ?? "";
        player.ShirtNumber = Rng.Range(0, PlaceholderShirtNumbers);
        player.PlayerId = kFirstPlayerId + index;
        player.IsLeftHanded = false;
        player.position = card.Position;
        player.Height = PlayerHeight;
        return player;
    }
}

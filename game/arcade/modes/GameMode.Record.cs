using Nimbar.Cloud.CloudSaveData;

namespace ZazovaZido;

// What is stored of a mode. The names of these classes and of their fields are a format.
public sealed partial class GameMode
{
    /// <summary>A prize: an amount of a currency, or of a character's tokens.</summary>
    [Serializable]
    public sealed class Reward
    {
        public enum RewardTypes { Cash, Pucks, Shards, Character, Skin }

        public RewardTypes RewardType;
        public int Amount;
        public HockeyConstants.RarityType Rarity;
        public int PlayerId;

        /// <summary>The tokens that are given in place of shards.</summary>
        public int BackupAmount;
        public PlayerCollectionController.SkinType SkinType;

        /// <summary>It has been shown, and is paid as it was shown.</summary>
        [NonSerialized] bool isSettled;

        public RewardTypes AdjustedRewardType => Adjusted.Type;
        public int AdjustedAmount => Adjusted.Amount;

        /// <summary>What the player, as he is now, gets for it.</summary>
        Prize Adjusted
        {
            get
            {
                var stored = new Prize(RewardType, Amount, PlayerId);
                if (isSettled) return stored;
                return (AreShardsTooEarly ? new(RewardTypes.Character, BackupAmount, PlayerId) : stored).Useful;
            }
        }

        /// <summary>
        /// For rewards that are shown side by side and paid one after the other: the first may make the second useless.
        /// </summary>
        /// <param name="cashShare">How much of it is paid if it is cash.</param>
        public Reward Settled(float cashShare = 1)
        {
            var (type, amount, _) = Adjusted;
            if (type == RewardTypes.Cash) amount = Maths.RoundToInt(amount * cashShare);
            return new()
            {
                RewardType = type, Amount = amount, Rarity = Rarity, PlayerId = PlayerId, SkinType = SkinType, isSettled = true,
            };
        }

        /// <inheritdoc cref="Prize.Pay"/>
        public bool Pay(Action? saveAsTaken = null) => Adjusted.Pay(saveAsTaken);

        /// <summary>Shards are of no use until a character is ready to upgrade his ability.</summary>
        bool AreShardsTooEarly => RewardType == RewardTypes.Shards
            && Collection.GetNumPlayersAboveLevel(PlayerCollectionController.kMinShardsPlayerLevel) == 0;
    }

    /// <summary>A team at a certain strength, and what beating it can bring.</summary>
    [Serializable]
    public sealed class OpponentInfo
    {
        public int TeamID;
        public int Overall, Off, Def;

        /// <summary>Its level, counted from 0 along the whole ladder; beside the ladder, the player's as it was drawn.</summary>
        public int ProgressionLevel = -1;
        public int LevelTier = -1;

        /// <summary>An opponent has been beaten; a boss only needs to have been played.</summary>
        public bool Complete, SeenComplete;

        /// <summary>A boss has been played and not beaten. Older records don't say.</summary>
        public bool IsUnbeaten;

        /// <summary>The levels of its players, the goalie first.</summary>
        public int[] Levels = new int[HockeyConstants.kTeamPlayerCount];
        public Reward[] Rewards = FreshRewards(kNumberOfPossibleRewards);

        /// <summary>
        /// What a win puts on the cards for the player, as he is now. The stronger the team, the more cash, so that nobody gets
        /// rich on the weak ones. A boss, who comes only once, pays his rewards as they are.
        /// </summary>
        public Reward[] Cards => [.. Rewards.Select(reward => reward.Settled(Collection.RewardGenerator.CashShareOf(Overall)))];

        /// <summary>The index of the first reward that gives tokens, or -1.</summary>
        public int RewardsContainCharacter() => Array.FindIndex(Rewards, 0, kNumberOfPossibleRewards,
            reward => reward.AdjustedRewardType == Reward.RewardTypes.Character);

        internal void MarkComplete()
        {
            Complete = true;
            SeenComplete = true;
        }
    }

    /// <summary>The player's ladder in one mode, and how far he has climbed it.</summary>
    [Serializable]
    public sealed class SaveData : IDataObject
    {
        public FranchiseTeamInfo TeamInfo = new();
        public int Tier;

        /// <summary>Levels won in the present tier.</summary>
        public int Progress;

        /// <summary>Levels won that the mode's button has yet to show.</summary>
        public int ProgressChange;

        /// <summary>The goalie first; -1 is an empty place.</summary>
        public int[] SquadPlayerIDs = [-1, -1, -1, -1];

        /// <summary>Set by every match. After a win it also means that the reward has not been picked.</summary>
        public bool NewOpponentsRequired = true;
        public bool WonLastMatch;

        /// <summary>A promotion has yet to be shown.</summary>
        public bool TierChange;
        public bool Locked = true;

        /// <summary>How many opponents each level has.</summary>
        public List<int> TierProgression = [];
        public List<bool> LevelCompleted = [];

        /// <summary>Level by level, and the strongest first within each.</summary>
        public List<OpponentInfo> ProgressionOpponents = [];

        /// <summary>The choice of three beside the ladder.</summary>
        public List<OpponentInfo> Opponents = [];
        public int LastPlayedOpponentIndex = -1;
        public int OpponentGenerationVersion, RewardGenerationVersion;

        /// <summary>Who could be won when the rewards were drawn, tier by tier. Older records don't say.</summary>
        public List<int>? RewardPlayerIDs;

        /// <summary>Each boss's level, and whether the map has put him above it or below; none before he appears.</summary>
        public List<KeyValuePair<int, bool?>> BossProgression = [];
        public List<OpponentInfo> Bosses = [];
        public int LastPlayedBossIndex = -1;

        /// <summary>The last opponent's index means <see cref="Opponents"/>, and not the ladder.</summary>
        public bool LastPlayedOffLadder;

        /// <summary>The last opponent had been beaten before he was chosen.</summary>
        public bool LastPlayedAgain;

        /// <summary>The player's, as <see cref="RivalForm"/> counts it.</summary>
        public int Form;

        public void InitialiseToDefaults(object? parentObject)
        {
            TeamInfo = new();
            Tier = 0;
            Progress = 0;
            ProgressChange = 0;
            SquadPlayerIDs = [-1, -1, -1, -1];
            NewOpponentsRequired = true;
            WonLastMatch = false;
            TierChange = false;
            Locked = true;
            TierProgression = [];
            LevelCompleted = [];
            ProgressionOpponents = [];
            Opponents = [];
            LastPlayedOpponentIndex = -1;
            OpponentGenerationVersion = 0;
            RewardGenerationVersion = 0;
            RewardPlayerIDs = null;
            BossProgression = [];
            Bosses = [];
            LastPlayedBossIndex = -1;
            LastPlayedOffLadder = false;
            LastPlayedAgain = false;
            Form = 0;
        }
    }
}

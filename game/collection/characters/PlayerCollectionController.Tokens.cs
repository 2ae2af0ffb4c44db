using Nimbar.Economy;
using static ZazovaZido.HockeyConstants;

namespace ZazovaZido;

// Tokens are never spent: each level asks for a higher total.
public sealed partial class PlayerCollectionController
{
    readonly Dictionary<RarityType, int> _tokensInAll = [];

    public static Currency? GetPlayerCurrency(string name) => FindCurrency(GetEconomyName(name));

    public Currency? GetPlayerCurrency(int playerID) =>
        GetCollectionPlayerFromID(playerID) is { } character ? GetPlayerCurrency(character.UniqueName) : null;

    public static Currency? GetShardCurrency() => FindCurrency(CurrencyNames.Shards);
    public static long GetCurrentAbilityShards() => GetShardCurrency()?.Balance ?? 0;
    public static int GetCurrentPlayerTokens(string name) => (int)(GetPlayerCurrency(name)?.Balance ?? 0);

    public static void GetTokensRequiredToUnlockPlayer(VirtualItemInfo? playerItemInfo, int unlockLevel, RarityType rarityType,
        out int previousLevelTokensRequired, out int nextLevelTokens)
    {
        previousLevelTokensRequired = playerItemInfo is null ? 0 : TokensUpTo(rarityType, unlockLevel - 1);
        nextLevelTokens = playerItemInfo is null ? 0 : TokensUpTo(rarityType, unlockLevel);
    }

    /// <summary>
    /// How far his tokens are towards his next level, or his unlock. At the highest level the last one stays
    /// full.
    /// </summary>
    public float GetNextLevelCharacterTokensFill(HockeyPlayerData player, out int currentLevelTokens, out int nextLevelTokens)
    {
        var standing = player.ArcadeAttributes;
        bool locked = IsLocked(player);
        int target = locked ? GetUnlockLevel(player) : Math.Min(standing.Level + 1, PlayerKeyValues.MaxPlayerLevel);
        var definition = VirtualItemInfoCollection.GetVirtualItemInfo(player.GetEconomyName());
        GetTokensRequiredToUnlockPlayer(definition, target, standing.Rarity, out int previous, out int next);

        int behind = locked ? 0 : previous;
        nextLevelTokens = next - behind;
        currentLevelTokens = Math.Min(GetCurrentPlayerTokens(player.UniqueName) - behind, nextLevelTokens);
        return (float)currentLevelTokens / nextLevelTokens;
    }

    /// <summary>All the tokens that a level takes; level 0 stands for the one at which he joins.</summary>
    public static int GetTokensToPlayerLevel(HockeyPlayerData playerData, int unlockLevel = 0) =>
        TokensUpTo(playerData.ArcadeAttributes.Rarity, unlockLevel == 0 ? GetUnlockLevel(playerData) : unlockLevel);

    public bool HasEnoughTokensToUnlockPlayer(HockeyPlayerData playerData) =>
        GetNextLevelCharacterTokensFill(playerData, out _, out _) >= 1;

    /// <summary>He has the tokens for his unlock or for a further level.</summary>
    public bool IsUpgradable(HockeyPlayerData character) => !IsMaxed(character) && HasEnoughTokensToUnlockPlayer(character);

    /// <summary>So many more are of use to him: with them he has enough for the highest level.</summary>
    public int GetMissingTokens(HockeyPlayerData character) => IsMaxed(character) ? 0
        : Math.Max(0, GetTokensInAll(character.ArcadeAttributes.Rarity) - GetCurrentPlayerTokens(character.UniqueName));

    public bool HasAllTokens(HockeyPlayerData character) => GetMissingTokens(character) == 0;

    /// <summary>Nor are they to one whom an update has taken out of the game.</summary>
    public bool HasAllTokens(int playerID) =>
        GetCollectionPlayerFromID(playerID) is not { } character || HasAllTokens(character);

    public int GetNumberOfUpgradableCharacters() => Skaters.Count(IsUpgradable);

    /// <summary>Gives him just the tokens that his next level lacks.</summary>
    public bool AwardPlayerTokens(int playerID)
    {
        if (GetCollectionPlayerFromID(playerID) is not { } character) return false;
        GetNextLevelCharacterTokensFill(character, out int current, out int needed);
        return AwardPlayerTokens(playerID, needed - current);
    }

    public bool AwardPlayerTokens(int playerID, int tokenTotal)
    {
        var tokens = GetPlayerCurrency(playerID);
        tokens?.AwardCurrency(tokenTotal, applyMultiplier: false);
        return tokens is not null;
    }

    /// <summary>Notes an unlock that new tokens have brought within reach. The caller saves.</summary>
    public void PlayerAwardedTokens(int playerID)
    {
        if (GetCollectionPlayerFromID(playerID) is not { } character || !IsLocked(character)) return;
        if (HasEnoughTokensToUnlockPlayer(character) && UnlockOf(playerID) is null)
            Record.UnlockedPlayers.Add(new() { PlayerID = playerID });
    }

    /// <summary>Whoever has signed before he was announced needs no announcement.</summary>
    public int GetLatestUnlockedPlayerID() =>
        Record.UnlockedPlayers.Find(unlock => !unlock.SeenPopup && IsLocked(unlock.PlayerID))?.PlayerID ?? NoPlayer;

    public int GetLastUnlockedOnTheListPlayerID() => Record.UnlockedPlayers.LastOrDefault()?.PlayerID ?? NoPlayer;

    public void SetUnlockedPlayerSeen(int playerID)
    {
        if (UnlockOf(playerID) is not { } unlock) return;
        unlock.SeenPopup = true;
        Save();
    }

    /// <summary>
    /// The first character who can be upgraded and has not been announced. His last announcement also covers the levels that ask
    /// for no more tokens than he had then: the hub's badge counts those.
    /// </summary>
    public int GetLatestUpgradePlayerID()
    {
        // A locked one has been announced as an unlock.
        foreach (var character in Skaters.Where(character => !IsLocked(character) && IsUpgradable(character)))
        {
            if (UpgradeOf(character.PlayerId) is not { } announced)
            {
                Record.UpgradedPlayers.Add(new() { PlayerID = character.PlayerId });
                Save();
                return character.PlayerId;
            }
            int needed = GetTokensToPlayerLevel(character, character.ArcadeAttributes.Level + 1);
            if (announced.SeenPopupTokens < needed) return character.PlayerId;
        }
        return NoPlayer;
    }

    public void SetUpgradePlayerSeen(int playerID)
    {
        if (UpgradeOf(playerID) is not { } announced || GetCollectionPlayerFromID(playerID) is not { } character) return;
        announced.SeenPopupTokens = GetCurrentPlayerTokens(character.UniqueName);
        Save();
    }

    /// <summary>Whoever signs a character sees on the same page what his other tokens allow.</summary>
    public void SetJoinedPlayerSeen(int playerID)
    {
        if (UpgradeOf(playerID) is null) Record.UpgradedPlayers.Add(new() { PlayerID = playerID });
        SetUpgradePlayerSeen(playerID);
    }

    bool IsLocked(int playerID) => GetCollectionPlayerFromID(playerID) is { } character && IsLocked(character);
    UnlockedPlayer? UnlockOf(int playerID) => Record.UnlockedPlayers.Find(unlock => unlock.PlayerID == playerID);
    UpgradedPlayer? UpgradeOf(int playerID) => Record.UpgradedPlayers.Find(upgrade => upgrade.PlayerID == playerID);

    /// <summary>It is kept, since whole ladders of rewards ask for it.</summary>
    int GetTokensInAll(RarityType rarity)
    {
        if (!_tokensInAll.ContainsKey(rarity)) _tokensInAll[rarity] = TokensUpTo(rarity, PlayerKeyValues.MaxPlayerLevel);
        return _tokensInAll[rarity];
    }

    static int TokensUpTo(RarityType rarity, int level)
    {
        int tokens = 0;
        for (int step = 1; step <= level; step++) tokens += LevelItem(rarity, step).GamePerformanceData![0];
        return tokens;
    }

    static Currency? FindCurrency(string id)
    {
        try { return CurrencyCollection.GetCurrency(id); }
        catch (ArgumentException) { return null; }
    }
}

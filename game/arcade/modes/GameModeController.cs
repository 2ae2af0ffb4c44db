using Nimbar.Cloud.CloudSaveData;

namespace ZazovaZido;

/// <summary>The front end's owner of the game modes, which knows the active one and starts its matches.</summary>
public sealed partial class GameModeController : Component
{
    public required GameModeTierData GameModeTierData;

    int _activeGameModeIndex;
    GameMode[] _gameModes = [];

    public int GameModeCount => _gameModes.Length;
    public IReadOnlyList<GameMode> Modes => _gameModes;
    public GameMode ActiveGameMode => _gameModes[_activeGameModeIndex];

    /// <summary>
    /// Of the open ladders that aren't won, the one where the player's best squad has the best chance; else the active one.
    /// </summary>
    public GameMode ClimbedGameMode => _gameModes
        .Where(mode => (mode == ActiveGameMode || !mode.Data.Locked) && !mode.IsTopTier(mode.Data.Tier))
        .MaxBy(AdvantageIn) ?? ActiveGameMode;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    protected override void Created()
    {
        var list = GameModes.Instance!;
        _gameModes = [.. list.GameModeDefinitions.Select(definition => new GameMode(definition, GameModeTierData))];

        // The modes outlive the front end by a match, so they listen in the list's name until the next ones replace them.
        DataObjectManager.OnDataObjectsReloaded.Remove(list);
        foreach (var mode in _gameModes)
        {
            mode.Load();
            DataObjectManager.OnDataObjectsReloaded.Add(list, mode.OnReloadCloudSaveRequired);
        }
        FollowCollection();
        DataObjectManager.OnDataObjectsReloaded.Add(list, FollowCollection);
    }

    public void SetActiveGameMode(int index)
    {
        _activeGameModeIndex = index;
        Collection.LastActiveGameModeIndex = index;
    }

    public GameMode GetGameMode(int index) => _gameModes[index];

    public GameMode GetGameMode(string name) =>
        Array.Find(_gameModes, mode => mode.GameModeDefinitionName == name)
        ?? throw new ContentException($"There is no game mode \"{name}\".");

    public int GetGameModeCurrentTier(string name) => GetGameMode(name).Data.Tier;

    /// <summary>The mode that opens when the named one reaches a tier, counted from 1.</summary>
    public GameMode? GetGameModeRequiredToUnlockAtTier(string name, int tier) =>
        Array.Find(_gameModes, mode => mode.RequiredGameModeName == name && mode.RequiredGameModeTier == tier);

    public static int AdvantageIn(GameMode mode) => Collection.GetGameModeCompatiblePlayers(mode)
        .Select(character => character.GetOverallPlayerRating()).OrderDescending().Take(GameMode.SkatersInASquad).Sum()
        - mode.GetNextLevelRating();

    /// <summary>Takes up the mode that was last active, and hands it to the collection in place of any older copy.</summary>
    void FollowCollection()
    {
        int last = Collection.LastActiveGameModeIndex;
        _activeGameModeIndex = last >= 0 && last < GameModeCount ? last : 0;
        Collection.SetupTeamDataForGameModeSquad(ActiveGameMode);
    }
}

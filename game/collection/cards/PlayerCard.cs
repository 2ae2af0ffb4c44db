namespace ZazovaZido;

/// <summary>A player of the user's club, with his contract, his injuries and his record.</summary>
[Serializable]
public sealed partial class PlayerCard(Card.Rarity rarity) : Card(CardType.Player, rarity)
{
    const int ShirtNumbersOfAPlayer = 256;

    public int OriginalPlayerId, OriginalTeamId;

    /// <summary>Names and position have been copied from the original player.</summary>
    public bool Initialized;
    public string? FirstName, LastName, OriginalTeamName;
    public HockeyConstants.Country HomeCountry;
    public PlayerPosition Position;
    public int ShirtNumber;
    public ArcadeAttributes ArcadeAttributes = new();

    /// <summary>Seasons left; a negative number has no end.</summary>
    public int Contracts;
    public int InjuredMatches;
    public HockeyConstants.SquadRole Role;
    public int Played, Goals, Assists, Wins, Losses, Shutouts;

    /// <summary>He came from a pack, and the club has not found room for him yet.</summary>
    public bool Provisional;
    public bool JustAdded;

    public string FullName => PlayerData.JoinNames(FirstName, LastName);
    public int Points => Goals + Assists;
    public int ModifiedPlayerId => ShirtNumber + OriginalPlayerId * ShirtNumbersOfAPlayer;

    /// <summary>From 0 to 100: that of the original player, or what promotions have made of it.</summary>
    public float Overall => GetOriginalPlayer(FranchiseTeamManager.Instance?.TeamSource) is { } player
        ? Math.Max(player.GetCardRating(), LowestOverall)
        : 0;

    /// <summary>Nobody of his rarity is worse, whichever way he came to it.</summary>
    int LowestOverall => FranchiseTeamManager.Instance?.GetEconomyPackSettings().GetMinimumOverall(_rarity) ?? 0;

    public static bool IsAttributeMaxed(int value) => value >= PlayerData.MAXIMUM_ATTRIBUTE_VALUE;

    public override float GetSortValue() => Overall;
    public bool HasInfiniteContracts() => _rarity <= Rarity.Common || Contracts < 0;
    public bool IsOutOfContract() => !HasInfiniteContracts() && Contracts <= 0;
    public bool IsInjured() => InjuredMatches > 0;

    /// <summary>Says whether a stored card was damaged. No version of the game has stored one that is.</summary>
    public bool FixCard(HockeyTeamList dataSource) => false;

    /// <summary>
    /// The list's first team holds every player that a pack can draw. Its first of the same position stands in for one whom
    /// an update has taken out of the game.
    /// </summary>
    public HockeyPlayerData? GetOriginalPlayer(HockeyTeamList? teamSource)
    {
        var pool = teamSource?.Teams.FirstOrDefault();
        return pool?.FindPlayerById(OriginalPlayerId)
            ?? pool?.PlayerData.FirstOrDefault(player => player.position == Position) as HockeyPlayerData;
    }

    /// <summary>As he plays for the club: promotions raise all his skills alike, and his energy and power.</summary>
    public HockeyPlayerData? GetTrainedPlayer(HockeyTeamList? teamSource)
    {
        var player = GetOriginalPlayer(teamSource);
        if (player is null || player.GetCardRating() >= LowestOverall) return player;
        var trained = player.Copy();
        trained.TrainTo(LowestOverall);
        return trained;
    }

    public HockeyTeamData? GetOriginalTeam(HockeyTeamList? teamSource) => teamSource?.FindTeamById(OriginalTeamId);

    /// <summary>What he wears in his portrait: his team's kit, or that of the players whom packs can draw.</summary>
    public KitData? GetPortraitKit(HockeyTeamList? teamSource) =>
        (GetOriginalTeam(teamSource) ?? teamSource?.Teams.FirstOrDefault())?.HomeKit;

    public void InitializeCard(HockeyTeamList dataSource)
    {
        if (Initialized || GetOriginalPlayer(dataSource) is not { } player) return;
        OriginalTeamName = (GetOriginalTeam(dataSource) ?? dataSource.Teams[0]).TeamName;
        FirstName = player.FirstName;
        LastName = player.LastName;
        HomeCountry = player.HomeCountry;
        Position = player.position;
        ShirtNumber = player.ShirtNumber;
        Role = HockeyConstants.SquadRole.None;
        Played = Goals = Assists = Wins = Losses = Shutouts = 0;
        Initialized = true;
    }

    /// <summary>Whether he is as good as his rarity allows.</summary>
    public bool HasReachedThreshold(EconomyPackSettings? packSettings = null)
    {
        var settings = packSettings ?? FranchiseTeamManager.Instance?.GetEconomyPackSettings();
        return settings is null || settings.GetMaximumOverall(_rarity) <= Overall;
    }

    public Rarity Promote()
    {
        if (_rarity is Rarity.Initial or Rarity.Legendary) return _rarity;
        _rarity++;
        if (_rarity == Rarity.Bronze && FranchiseTeamManager.Instance is { } manager)
            Contracts = manager.GetEconomyPackSettings().GetStartingContracts(_rarity);
        return _rarity;
    }

    public PlayerCard Clone()
    {
        var copy = (PlayerCard)MemberwiseClone();
        copy.ArcadeAttributes = ArcadeAttributes with { };
        return copy;
    }
}

/// <summary>The club's players who are not in its squad.</summary>
[Serializable]
public sealed class CardCollection : List<PlayerCard>;

using static ZazovaZido.KitClash;

namespace Blueline.Content;

/// <summary>Sets up the manager of the user's club, with the kits and colours that a club can choose from.</summary>
public static class ClubContent
{
    const int Kits = 6;

    /// <summary>Shown on the ribbon boards when the user's club is at home.</summary>
    public const TeamData.FlagType Flag = TeamData.FlagType.Canada;

    static readonly string[] Rarities = ["Bronze", "Silver", "Gold", "Legendary"];

    static readonly (string Code, ColorGroup Group)[] Colours =
    [
        ("#E61E2B", ColorGroup.Red), ("#FF7A14", ColorGroup.Orange), ("#FFC72C", ColorGroup.Yellow),
        ("#14A850", ColorGroup.Green), ("#0B6B5C", ColorGroup.Green), ("#3CC8F5", ColorGroup.LightBlue),
        ("#1450E6", ColorGroup.Blue), ("#16265C", ColorGroup.DarkBlue), ("#7A2FD0", ColorGroup.Purple),
        ("#FF5CA8", ColorGroup.Pink), ("#1B1D26", ColorGroup.Black), ("#F4F7FB", ColorGroup.White),
    ];

    public static void Start()
    {
        World.Spawn(New("Championships", new Championship.ChampionshipManager(), new RewardPackAwardsManager()));
        var players = ClubTables.ReadPlayers(out var teamOf);
        var squads = players.PlayerData.ToLookup(player => teamOf[player.PlayerId]);
        LeagueTable.Register(team => [.. squads[team]]);
        World.Spawn(New("Club", new FranchiseTeamManager
        {
            DisableTutorials = false,
            BaseTeam = new() { Name = "Club", TeamId = GameModeConstants.kUserTeamId, Kits = [Kit(), Kit()], Flag = Flag },
            BasePlayer = (HockeyPlayerData)players.PlayerData[FranchiseSquad.kCenterStart],
            TeamSource = new() { Teams = [players, .. LeagueTable.Definition.EligibleTeams.Teams] },
            SearchData = new()
            {
                Players =
                [
                    .. players.PlayerData.Skip(HockeyConstants.kTeamPlayerCount).Select(player =>
                        new PlayerSearchData(player.PlayerId, teamOf[player.PlayerId], player.position, player.GetCardRating())),
                ],
            },
            PackDefinitions = ClubTables.ReadPacks(),
            EconomyPackSizeKey = "packSize",
            ContractsKey = [.. Rarities.Select(rarity => $"startingContracts{rarity}")],
            ThresholdKey = [.. Rarities.Select(rarity => $"threshold{rarity}")],
            KitTextureNames = [.. Enumerable.Range(1, Kits).Select(kit => $"kit_{kit:000}")],

            // Without a texture of its own the away kit is the home kit's pattern on white.
            AwayKitTextureNames = [.. Enumerable.Repeat("", Kits)],
            TeamColours = [.. Colours.Select(colour => Color.Hex(colour.Code))],
            ClashGroups = [.. Colours.Select(colour => colour.Group)],
        }));
    }

    /// <summary>Its pattern and colours are the user's to choose.</summary>
    public static KitData Kit() => new() { KitTextureName = "kit_001", CrestName = "Sprites/Crests/Club" };
}

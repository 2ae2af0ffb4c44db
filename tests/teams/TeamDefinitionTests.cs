namespace Blueline.Tests;

public class TeamDefinitionTests : WorldTest
{
    public TeamDefinitionTests() => Catalog.Register();

    static HockeyTeamData AnyTeam() => (HockeyTeamData)TeamContent.Teams.teams[0].Copy();
    static HockeyPlayerData[] Skaters(TeamData team) => [.. team.PlayerData[1..].Cast<HockeyPlayerData>()];
    static string TableText(string name) => File.ReadAllText(Path.Combine(Assets.ContentFolder, "tables", name + ".json"));

    [Theory]
    [InlineData(KitClash.ColorGroup.Orange, KitClash.ColorGroup.Yellow, true)]
    [InlineData(KitClash.ColorGroup.Purple, KitClash.ColorGroup.Black, true)]
    [InlineData(KitClash.ColorGroup.Pink, KitClash.ColorGroup.Red, false)]
    [InlineData(KitClash.ColorGroup.LightBlue, KitClash.ColorGroup.DarkBlue, false)]
    public void TheOpponentChangesKitOnlyOnAClash(KitClash.ColorGroup ours, KitClash.ColorGroup theirs, bool changes)
    {
        TeamData human = new() { Kits = [new() { ClashGroup = ours }] };
        TeamData opponent = new() { Kits = [new() { ClashGroup = theirs }, new()] };
        KitClash.ResolveKits(human, opponent, out var humanKit, out var opponentKit);
        Assert.Same(human.HomeKit, humanKit);
        Assert.Same(opponent.Kits[changes ? 1 : 0], opponentKit);
    }

    [Theory]
    [InlineData("#1450E6", "#6A24D9", true)]
    [InlineData("#E61E2B", "#12A03C", true)]
    [InlineData("#1450E6", "#FFC400", false)]
    [InlineData("#FFFFFF", "#808080", false)]
    [InlineData("#FFFFFF", "#808080", true, "kit_004")]
    public void TheOpponentAlsoChangesAKitThatSomebodyWouldTakeForTheHumans(
        string ours, string theirs, bool changes, string pattern = "kit_001")
    {
        TeamData human = new() { Kits = [Kit(ours, KitClash.ColorGroup.Pink) with { KitTextureName = pattern }] };
        TeamData opponent = new() { Kits = [Kit(theirs, KitClash.ColorGroup.Green), Kit("#FFFFFF", KitClash.ColorGroup.White)] };
        KitClash.ResolveKits(human, opponent, out _, out var opponentKit);
        Assert.Same(opponent.Kits[changes ? 1 : 0], opponentKit);

        KitData Kit(string colour, KitClash.ColorGroup group) =>
            new() { BaseColour = Color.Hex(colour), SecondColour = Color.Black, ClashGroup = group };
    }

    [Fact]
    public void TheOpponentDoesNotChangeIntoTheTwoColoursOfABroadStripedShirt()
    {
        var flamingos = ArcadeContent.Opponents.teams.Single(team => team.Key == "Flamingos");
        KitData pinkAndWhite = new()
        {
            KitTextureName = "kit_004", BaseColour = flamingos.HomeColour, ClashGroup = KitClash.ColorGroup.Pink,
        };
        KitClash.ResolveKits(new() { Kits = [pinkAndWhite] }, flamingos, out _, out var opponentKit);
        Assert.Same(flamingos.HomeKit, opponentKit);
    }

    [Fact]
    public void EveryPairingCanBeToldApartEvenATeamAgainstItself()
    {
        Looks.Register();
        var generator = Generators.ForTeams();
        foreach (var home in TeamContent.Teams.teams)
        foreach (var away in TeamContent.Teams.teams)
        {
            KitClash.ResolveKits(home, away, out var homeKit, out var awayKit);
            var one = Generate(home, homeKit!);
            var other = Generate(away, awayKit!);
            Assert.False(KitClash.Clash(one.teamData.ActiveKit, other.teamData.ActiveKit),
                $"{home.TeamName} against {away.TeamName}");
        }

        Team Generate(TeamData team, KitData kit)
        {
            generator.GenerateTeam(team, new(), isHuman: false, score: 0, kit).MoveNext();
            return generator.GeneratedTeam!;
        }
    }

    [Theory]
    [InlineData(0, 1, 1, 0)]
    [InlineData(600, 1, 2, 0)]
    [InlineData(99999, 12, 12, 4)]
    public void LevellingRaisesTheSkatersEvenlyUpToTheTarget(int target, int lowestLevel, int highestLevel, int abilityLevel)
    {
        var team = AnyTeam();
        team.LevelTeamToTarget(target);

        var skaters = Skaters(team);
        Assert.Equal(lowestLevel, skaters.Min(skater => skater.ArcadeAttributes.Level));
        Assert.Equal(highestLevel, skaters.Max(skater => skater.ArcadeAttributes.Level));
        Assert.All(skaters, skater => Assert.Equal(abilityLevel, skater.SpecialAbilityLevel));
        int average = (int)skaters.Average(skater => skater.GetIntemediateAttributeAVG());
        Assert.Equal(3 * average, ((HockeyPlayerData)team.PlayerData[0]).ArcadeAttributes.MaxHP);
        Assert.All(Skaters(TeamContent.Teams.teams[0]), original => Assert.Equal(4, original.ArcadeAttributes.Level));
    }

    [Theory]
    [InlineData(300, 300, 100)]
    [InlineData(200, 300, 80)]
    [InlineData(100, 300, 60)]
    [InlineData(1, 1, 60)]
    public void AttackIsScaledAgainstTheBestOnTheIce(int attack, int best, int shooting)
    {
        var team = AnyTeam();
        team.GenerateTeamPlayerData();
        var skater = Skaters(team)[0];
        skater.ArcadeAttributes.Atk = attack;

        team.CalculateTeamScaledAttributes(best, 300, 400, 4, 1);

        Assert.Equal(shooting, skater.Shooting);
        Assert.True(skater is { ShotPower: > 0, BodyCheckPower: > 0, HP: 200 });
    }

    [Theory]
    [InlineData("\"energy\": \\d+", "\"energy\": 0", "Salamanders, Goalie: \"energy\" must be above 0")]
    [InlineData("\"shotPower\": \\d+, ", "", "shotPower")]
    [InlineData("\"speed\"", "\"sped\"", "$[0].players[0].sped")]
    [InlineData("Viking", "Juggler", "Juggler: \"character\" has no skater")]
    [InlineData("#E61E2B", "crimson", "Salamanders, home kit: \"base\"")]
    public void AFaultInTheTeamTableNamesItsPlace(string pattern, string wrong, string complaint)
    {
        string json = System.Text.RegularExpressions.Regex.Replace(TableText("Teams"), pattern, wrong);
        string message = Assert.Throws<ContentException>(() => TeamTable.Parse(json)).Message;
        Assert.Contains("content/tables/Teams.json", message);
        Assert.Contains(complaint, message);
    }

    [Fact]
    public void TheComputerGetsStrongerByTierAndAMisspeltKnobIsAnError()
    {
        var scales = TeamContent.Difficulties[2..].Select(settings => settings.statScale).ToArray();
        Assert.Equal(scales.Distinct().Order(), scales);
        Assert.Equal(4, scales.Length);
        string misspelt = TableText("Difficulties").Replace("newChaserTimeout", "chaserTimeout");
        Assert.Contains("chaserTimeout", Assert.Throws<ContentException>(() => DifficultyTable.Parse(misspelt)).Message);
    }
}

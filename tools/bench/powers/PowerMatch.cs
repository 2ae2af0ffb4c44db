/*
 * Sets up headless matches in which a human's home team, with an owner of the wanted power as its
 * centre, meets three fixed opponents. The constructor makes the world, starts the front end, and
 * then picks the owner and the ladder's settings, which stay the same from match to match. Begin
 * makes one match for a seed and hands it SetUp, which builds both squads through Squad and
 * Player.
 */
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// Matches of a human's team against a ladder's computers, everybody of the level that goes with its centre's power. The
/// others have none.
/// </summary>
sealed class PowerMatch
{
    const string Goalie = "Goalie";
    static readonly string[] Mates = ["Pirate", "Dancer"], Opponents = ["Roman", "Ninja", "Viking"];
    static readonly MatchOptions Options =
        HeadlessMatch.Even with { HomeTeamHuman = true, HomeTeamDifficulty = 0, AwayTeamDifficulty = 1 };

    readonly string owner;
    readonly int level;
    readonly TeamDifficultySettings human, computer;

    public PowerMatch(string power, int level, PowerLadder ladder)
    {
        HeadlessMatch.NewWorld(seed: 0);
        FrontEndScripts.Start(HeadlessMatch.StepUntil);
        this.level = level;
        owner = CollectionContent.Cast.Players.Find(one => one.SpecialAbility == Abilities.Named(power))!.UniqueName;
        var loader = MatchLoader.Instance!;
        bool isFirst = ladder == PowerLadder.First;
        human = isFirst ? loader.UserDifficultySettingsTier0 : loader.UserDifficultySettings;
        computer = isFirst ? loader.AIDifficultySettingsTier0 : loader.AIDifficultySettings;
    }

    /// <summary>Nobody fires the power but the bench.</summary>
    public Match Begin(int seed, Rulebook rules)
    {
        var match = new HeadlessMatch(seed, Options, rules, SetUp).Match;
        // Leaves the release to the caller. Single throws unless the match has exactly one set of
        // human controls.
        match.Observers.OfType<HumanGameControls>().Single().DisableSpecialAbility = true;
        return match;
    }

    void SetUp(TeamData[] teams)
    {
        // An owner who is also a mate would be there twice, so the first opponent's character
        // takes the mate's place: Dancer as owner gives Dancer, Pirate, Roman.
        var home = Squad([owner, .. Mates.Select(mate => mate == owner ? Opponents[0] : mate)]);
        var away = Squad(Opponents);
        HockeyTeamData.ScaleAgainstEachOther(home, human.statScale, away, computer.statScale);
        teams[0].PlayerData = home.PlayerData;
        teams[1].PlayerData = away.PlayerData;
        World.Find<TestLoader>()!.TeamDifficultySettings = [human, computer];
    }

    /// <param name="skaters">The centre first.</param>
    HockeyTeamData Squad(IEnumerable<string> skaters)
    {
        // Names meet places by their order alone, so goalie, centre and the other two must come as
        // Team.Lineup has them.
        var team = new HockeyTeamData { PlayerData = [.. Team.Lineup.Zip(skaters.Prepend(Goalie), Player)] };
        team.GenerateTeamPlayerData();
        team.GenerateHighestValues();
        return team;
    }

    HockeyPlayerData Player(PlayerPosition place, string name)
    {
        var player = CollectionContent.Character(name);
        player.position = place;
        player.PlayerIndex = Team.Lineup.IndexOf(place);
        player.SpecialAbilityLevel = level;
        // At level 0 the product is 0, and Max lifts it to 1.
        player.ArcadeAttributes.Level = Math.Max(1, level * HockeyConstants.kSpecialAbilityUpgradeLevelMultiplier);
        if (name != owner) player.SpecialAbility = null;
        return player;
    }
}

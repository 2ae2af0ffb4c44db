using System.Text;
using Championship;

namespace ZazovaZido;

/// <summary>Writes the club's league out as text: its season, all its fixtures and its table.</summary>
public sealed class TestDisplay : Component
{
    public required Text MainHeader, Fixtures, Table;
    public required SceneObject FixturesObject, TableObject;

    /// <summary>Leaves the texts as they are while no such league is in play.</summary>
    public void Refresh()
    {
        if (FranchiseLeague.Active is not { } league) return;
        MainHeader.Value = $"SEASON {league.SaveData.SeasonsPlayed + 1} - Level {league.SaveData.Level}";
        FixturesObject.SetActive(true);
        Fixtures.Value = league.SaveData.League is { } season ? ListFixtures(league, season) : "(No fixtures)";
        TableObject.SetActive(true);
        Table.Value = league.SaveData.League is { } stage ? ListTable(league, stage) : "(No table)";
    }

    protected override void WhenEnabled() => Refresh();

    static string ListFixtures(FranchiseLeague league, LeagueStage<ClubLeagueTeam> season)
    {
        var text = new StringBuilder();
        for (int round = 0; round < season.GetNumberOfRounds(); round++)
        {
            text.Append($"Round {round + 1}\n");
            foreach (var fixture in season.FixturesOf(round))
            {
                string result = fixture.IsPlayed() ? $"{fixture.HomeTeam.Score} - {fixture.AwayTeam.Score}" : "vs";
                text.Append($"{league.GetTeamName(fixture.HomeTeamId)} {result} {league.GetTeamName(fixture.AwayTeamId)}\n");
            }
            text.Append('\n');
        }
        return text.ToString();
    }

    static string ListTable(FranchiseLeague league, LeagueStage<ClubLeagueTeam> season)
    {
        var text = new StringBuilder($"{"Name",-20}\tP\tW\tL\tOW\tOL\tPt\n");
        for (int place = 0; place < season.GetNumberOfRows(); place++)
        {
            var row = season.GetRow(place)!;
            text.Append($"{league.GetTeamName(row.TeamId),-20}\t")
                .Append($"{row.Played}\t{row.Wins}\t{row.Loss}\t{row.OTWins}\t{row.OTLoss}\t{row.TablePoints}\n");
        }
        return text.ToString();
    }
}

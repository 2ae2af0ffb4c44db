using Championship;

namespace ZazovaZido;

/// <summary>A row of a hockey table: two points for a win, and one for a loss in overtime.</summary>
public sealed class ClubLeagueTeam : LeagueTeam
{
    public const int kPointsWin = 2, kPointsDraw = 0, kPointsLose = 0, kPointsOTLose = 1;

    /// <summary>They are among the wins and losses too.</summary>
    public int OTWins, OTLoss;

    public override int GetWinPoints() => kPointsWin;
    public override int GetDrawPoints() => kPointsDraw;
    public override int GetLosePoints() => kPointsLose;

    public override void Reset()
    {
        base.Reset();
        OTWins = OTLoss = 0;
    }

    public override void ApplyFixtureResult(Fixture fixture)
    {
        if (fixture.IsPlayed()) Count(fixture);
        else Log.Info("Fixture incomplete");
    }

    public override void CalculatePoints()
    {
        base.CalculatePoints();
        TablePoints += OTLoss * kPointsOTLose;
    }

    protected override void CountOutcome(Fixture fixture)
    {
        int inOvertime = fixture is HockeyFixture { Overtime: true } ? 1 : 0;
        if (fixture.WinnerId == TeamId)
        {
            Wins++;
            OTWins += inOvertime;
        }
        else
        {
            Loss++;
            OTLoss += inOvertime;
        }
    }
}

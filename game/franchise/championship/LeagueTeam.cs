/*
 * Adds up one team's matches into the numbers by which a table is sorted. ApplyFixtureResult lets
 * only played fixtures through to Count, which reads the scores from the team's own side, has
 * CountOutcome enter a win, draw or loss, and then works out the points anew. A subclass can
 * change the points for a result or, by calling Count itself, which fixtures are counted.
 */
namespace Championship;

/// <summary>A team's row in a table.</summary>
public class LeagueTeam
{
    public const int kDefaultPointsWin = 3, kDefaultPointsDraw = 1, kDefaultPointsLose = 0;

    public int TeamId, Played, Wins, Draws, Loss, For, Against, Difference, TieBreak, BonusPoints, TablePoints;

    /// <summary>Counted from 0.</summary>
    public int Position;

    public int DisplayPosition => Position + 1;

    public virtual int GetWinPoints() => kDefaultPointsWin;
    public virtual int GetDrawPoints() => kDefaultPointsDraw;
    public virtual int GetLosePoints() => kDefaultPointsLose;

    public virtual void Reset()
    {
        TeamId = Position = 0;
        Played = Wins = Draws = Loss = 0;
        For = Against = Difference = 0;
        TieBreak = BonusPoints = TablePoints = 0;
    }

    public virtual void ApplyFixtureResult(Fixture fixture)
    {
        if (fixture.IsPlayed()) Count(fixture);
    }

    public virtual void CalculatePoints() =>
        TablePoints = Wins * GetWinPoints() + Draws * GetDrawPoints() + Loss * GetLosePoints() + BonusPoints;

    /// <summary>
    /// Strictly above: of two equal rows neither is, which KnockoutPair takes for a level tie.
    /// </summary>
    public virtual bool IsAboveTeam(LeagueTeam otherRow) =>
        (TablePoints, Difference, TieBreak).CompareTo((otherRow.TablePoints, otherRow.Difference, otherRow.TieBreak)) > 0;

    /// <summary>
    /// Fixtures aren't remembered here, so one that is passed twice counts twice.
    /// </summary>
    protected void Count(Fixture fixture)
    {
        if (fixture.IsTeamPlaying(TeamId))
        {
            bool atHome = fixture.HomeTeamId == TeamId;
            Played++;
            For += (atHome ? fixture.HomeTeam : fixture.AwayTeam).Score;
            Against += (atHome ? fixture.AwayTeam : fixture.HomeTeam).Score;
            Difference = For - Against;
            CountOutcome(fixture);
        }
        CalculatePoints();
    }

    protected virtual void CountOutcome(Fixture fixture)
    {
        if (fixture.IsDraw()) Draws++;
        else if (fixture.WinnerId == TeamId) Wins++;
        else Loss++;
    }
}

namespace Championship.Example;

/// <summary>A row of the sample league's table.</summary>
public sealed class ExampleLeagueTeam : LeagueTeam
{
    public const int kPointsWin = 2, kPointsDraw = 1, kPointsLose = 0;

    public override int GetWinPoints() => kPointsWin;
    public override int GetDrawPoints() => kPointsDraw;
    public override int GetLosePoints() => kPointsLose;
}

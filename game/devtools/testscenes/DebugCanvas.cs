/*
 * Copies the match's figures into the texts on every step; match and timeKeeping must be assigned
 * before the first.
 */
namespace ZazovaZido;

/// <summary>Writes a match's score, period, time and state over the picture.</summary>
public sealed class DebugCanvas : Component
{
    public Match match = null!;
    public TimeKeeping timeKeeping = null!;
    public required Text scoreText, periodText, timeText, stateText;

    protected override void Step()
    {
        var (home, away) = (match.HomeTeam, match.AwayTeam);
        scoreText.Value = $"{away.teamData.TeamName} {away.score} v {home.score} {home.teamData.TeamName}";
        if (timeKeeping.InShootout)
        {
            periodText.Value = "S/O";
            // Leaves the time and state texts as they last stood, while the score above keeps
            // updating.
            return;
        }
        // Overtime puts its mark before the period's ordinal.
        periodText.Value = (timeKeeping.InOvertime ? "OT " : "")
            + StringHelpers.GetAsOrdinalString(timeKeeping.currentPeriodNumber);
        timeText.Value = StringHelpers.GetAsTimeString(timeKeeping.remainingTime);
        stateText.Value = match.StateManager.StateMachine.CurrentPath;
    }
}

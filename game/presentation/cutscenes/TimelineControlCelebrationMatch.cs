namespace ZazovaZido;

/// <summary>The celebration of a match's winners, whoever scored last.</summary>
public sealed class TimelineControlCelebrationMatch : TimelineControlCelebrationGoal
{
    protected override bool InvertTeamBindings =>
        Match.WinningTeamAtMatchComplete is { } winners ? winners != Match.HomeTeam : base.InvertTeamBindings;
}

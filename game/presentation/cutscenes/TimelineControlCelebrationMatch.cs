namespace ZazovaZido;

/// <summary>The cut-scene of a match's winners, whoever scored last.</summary>
public sealed class TimelineControlCelebrationMatch : TimelineControlBase
{
    protected override CutSceneSet Cast() => new(Match, Camera, Match.WinningTeamAtMatchComplete ?? Match.HomeTeam, hero: null);
}

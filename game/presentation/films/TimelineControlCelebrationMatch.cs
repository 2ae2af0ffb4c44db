namespace ZazovaZido;

/// <summary>The film of a match's winners, whoever scored last.</summary>
public sealed class TimelineControlCelebrationMatch : TimelineControlBase
{
    protected override FilmSet Cast() => new(Match, Camera, Match.WinningTeamAtMatchComplete ?? Match.HomeTeam, hero: null);
}

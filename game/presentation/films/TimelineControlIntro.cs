namespace ZazovaZido;

/// <summary>The film before a match, about its hosts.</summary>
public sealed class TimelineControlIntro : TimelineControlBase
{
    protected override FilmSet Cast() => new(Match, Camera, Match.HomeTeam, hero: null);
}

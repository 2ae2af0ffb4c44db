namespace ZazovaZido;

/// <summary>The cut-scene before a match, about its hosts.</summary>
public sealed class TimelineControlIntro : TimelineControlBase
{
    protected override CutSceneSet Cast() => new(Match, Camera, Match.HomeTeam, hero: null);
}

namespace ZazovaZido;

/// <summary>The result is shown until the human goes on; without one it is passed at once.</summary>
public sealed class MatchStateStats : MatchStateBase
{
    TimelineControlBase Celebration => Stadium.matchTimelines.GetRandomCelebrationMatch(importantWin: false);

    public override void OnEnter()
    {
        base.OnEnter();
        Stadium.stadiumLightManager?.PlayIntroLights();
        if (Match is { HumanTeam: not null, WinningTeamAtMatchComplete: not null }) Celebration.Play();
    }

    public override void OnUpdate()
    {
        if (Match.HumanTeam is null) Leave();
    }

    public override void OnExit()
    {
        base.OnExit();
        Celebration.Stop();
    }
}

namespace ZazovaZido;

/// <summary>The result is shown until the human goes on; without one it is passed at once.</summary>
public sealed class MatchStateStats : MatchStateBase
{
    public override void OnEnter()
    {
        base.OnEnter();
        Stadium.stadiumLightManager?.PlayIntroLights();
    }

    public override void OnUpdate()
    {
        if (Match.HumanTeam is null) Leave();
    }
}

namespace ZazovaZido;

/// <summary>The two teams of the tutorial, and which shirt is the newcomer's.</summary>
public sealed class MatchHUDVersusTutorial : MatchHUDVersus
{
    public Image? HumanTeamShirtImage;

    public override string PresenterEventName => PanelEvents.TeamAtTeamTutorial;

    protected override void Connect()
    {
        ShowHumanShirt(HumanTeamShirtImage);
        base.Connect();
    }
}

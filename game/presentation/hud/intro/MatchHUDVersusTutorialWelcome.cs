namespace ZazovaZido;

/// <summary>Welcomes the newcomer to his team, as the tutorial begins.</summary>
public sealed class MatchHUDVersusTutorialWelcome : MatchHUDVersus
{
    public Image? HumanTeamShirtImage;

    public override string PresenterEventName => PanelEvents.TeamAtTeamTutorialWelcome;

    protected override void Connect()
    {
        ShowHumanShirt(HumanTeamShirtImage);
        base.Connect();
    }
}

namespace ZazovaZido;

/// <summary>Sets the two teams against each other: their skaters' cards, their names, shirts and ratings.</summary>
public class MatchHUDVersus : MatchHUDPanel
{
    public Text? HomeTeamText, AwayTeamText, HomeTeamOverallNumber, AwayTeamOverallNumber;
    public Image? HomeTeamShirtImage, AwayTeamShirtImage;
    public List<ArcadeCharacterCard?> HomeTeamCards = [], AwayTeamCards = [];

    /// <summary>The crest and the colour of each side.</summary>
    public TeamBadge? HomeTeamBadge, AwayTeamBadge;

    public virtual string PresenterEventName => PanelEvents.TeamAtTeam;

    protected override void Connect()
    {
        Fill();
        FollowCutScenes(PresenterEventName);
    }

    protected void Fill()
    {
        ArcadeCharacterCard.ShowSkaters(AwayTeamCards, Match.AwayTeam.teamData);
        ArcadeCharacterCard.ShowSkaters(HomeTeamCards, Match.HomeTeam.teamData);
        FillSide(Match.HomeTeam.teamData, HomeTeamText, HomeTeamShirtImage, HomeTeamOverallNumber);
        FillSide(Match.AwayTeam.teamData, AwayTeamText, AwayTeamShirtImage, AwayTeamOverallNumber);
        HomeTeamBadge?.Show(Match.HomeTeam);
        AwayTeamBadge?.Show(Match.AwayTeam);
    }

    protected void ShowHumanShirt(Image? image)
    {
        if (image is not null) TeamBadge.ShowShirt(image, (Match.HumanTeam ?? Match.HomeTeam).teamData);
    }

    static void FillSide(TeamData team, Text? name, Image? shirt, Text? overall)
    {
        name?.Value = team.TeamName;
        overall?.Value = MatchHUDIntroBase.Overall(team);
        if (shirt is not null) TeamBadge.ShowShirt(shirt, team);
    }
}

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

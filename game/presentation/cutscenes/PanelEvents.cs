namespace ZazovaZido;

/// <summary>The names by which cut-scenes ask for panels of the HUD.</summary>
public static class PanelEvents
{
    public const string
        IntroArena = "IntroArena",
        IntroOpposition = "IntroOpposition",
        TeamAtTeam = "TeamAtTeam",
        TeamAtTeamTutorial = "TeamAtTeamTutorial",
        TeamAtTeamTutorialWelcome = "TeamAtTeamTutorialWelcome",
        IntroCharacterCardLeftWing = "IntroCharacterCardLeftWing",
        IntroCharacterCardRightWing = "IntroCharacterCardRightWing",
        IntroCharacterCardCenter = "IntroCharacterCardCenter",
        Line1Players = "Line1Players",
        LineComparison = "LineComparison",
        ShowHomeCenterDetails = "ShowHomeCenterDetails",
        ShowHomeGoalieDetails = "ShowHomeGoalieDetails",
        ShowAwayCenterDetails = "ShowAwayCenterDetails",
        ShowAwayGoalieDetails = "ShowAwayGoalieDetails",
        HidePlayerDetails = "HidePlayerDetails";
}

/// <summary>Tells the HUD of a match to show or to hide something.</summary>
public sealed class MatchUIEvent : Event<Match>;

namespace ZazovaZido;

/// <summary>Shows who the club plays next, or how its season has ended.</summary>
public sealed class PlayButton : HubButton
{
    /// <summary>One of the two teams.</summary>
    public sealed record Side(Text TeamName, Text TeamOverall, Image TeamOverallRadial, Image Crest)
    {
        public void Show(FranchiseLeague league, int teamId)
        {
            var team = league.GetTeamData(teamId);
            int overall = Maths.RoundToInt(team?.TeamAttributes.Overall ?? 0);
            TeamName.Value = league.GetTeamName(teamId);
            TeamOverall.Set(overall);
            TeamOverallRadial.FillAmount = overall / (float)PlayerData.MAXIMUM_ATTRIBUTE_VALUE;
            Crest.Sprite = team?.GetCrest();
        }
    }

    public required SceneObject NextMatchContainer, EndOfSeasonContainer;

    /// <summary>Round the club's crest, for who goes up.</summary>
    public required SceneObject Laurels;
    public required Text ButtonName, MatchNumber, Message;
    public required Side Home, Away;

    public override void Refresh()
    {
        bool isOver = League?.GetCurrentRoundType() == HockeyChampionshipBase.RoundType.SeasonEnded;
        ButtonName.Value = Localisation.Get(isOver ? "HUB/Button_NextGame_SeasonEnd" : "HUB/Button_NextGame");
        NextMatchContainer.SetActive(League is not null && !isOver);
        EndOfSeasonContainer.SetActive(isOver);
        if (League is not { } league) return;
        if (isOver) ShowEndOfSeason(league);
        else ShowNextMatch(league);
    }

    static string Numbered(string term, int number) => Localisation.Get(term).Replace("{NUM}", $"{number}");

    void ShowEndOfSeason(FranchiseLeague league)
    {
        int position = league.GetUserLeagueTeam()?.Position ?? int.MaxValue;
        bool goesUp = position < league.GetNumberOfPromotedTeams();
        string term = position == 0 ? "HUB/NextGame_Message_Champs"
            : goesUp ? "HUB/NextGame_Message_Promotion"
            : "HUB/NextGame_Message_NoPromotion";
        Laurels.SetActive(goesUp);
        MatchNumber.Value = "";
        Message.Value = Numbered(term, league.SaveData.DisplayLevel + 1);
    }

    void ShowNextMatch(FranchiseLeague league)
    {
        if (league.GetUserFixture() is not { } fixture) return;
        Home.Show(league, fixture.HomeTeamId);
        Away.Show(league, fixture.AwayTeamId);
        if (league.GetUserLeagueTeam() is { } row) MatchNumber.Value = Numbered("HUB/NextGame_GameNum", row.Played + 1);
    }
}

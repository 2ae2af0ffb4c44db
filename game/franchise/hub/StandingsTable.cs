namespace ZazovaZido;

/// <summary>The league's table, or so much of it as lies round the club.</summary>
public sealed class StandingsTable : Component
{
    /// <summary>0 shows all.</summary>
    public int MaximumRows;
    public required SceneObject TableParent;
    public required Template RowTemplate;

    /// <summary>The lines under the champion, and under each further place that is promoted.</summary>
    public Template? ChampionRowTemplate, PromotionRowTemplate;
    public Text? Title, ScreenTitle, TeamNameTitle;
    public ScrollRectEnsureVisible? ScrollAdjuster;

    UiRect? _focusRow;

    /// <summary>The places shown: with the user's in the middle, as far as the table's ends allow.</summary>
    public static IEnumerable<int> Window(int rows, int maximumRows, int? usersPlace)
    {
        if (maximumRows <= 0 || maximumRows >= rows) return Enumerable.Range(0, rows);
        if (usersPlace is not { } place) return Enumerable.Range(0, maximumRows);
        int eachSide = (maximumRows - 1) / 2, count = 2 * eachSide + 1;
        return Enumerable.Range(Math.Clamp(place - eachSide, 0, rows - count), count);
    }

    public void PopulateTable()
    {
        ClearTable();
        if (FranchiseLeague.Active is not { } league) return;
        Title?.Value = league.GetLeagueName(0, null);
        ScreenTitle?.Value = league.GetDisplayName();
        TeamNameTitle?.Value = league.GetTeamName(league.GetUserTeamId());
        if (league.GetLeague(0) is not { } table) return;

        foreach (int place in Window(table.GetNumberOfRows(), MaximumRows, league.GetUserLeagueTeam()?.Position))
        {
            var row = table.LeagueRows[place];
            bool rises = place < league.GetNumberOfPromotedTeams();
            var line = RowTemplate.Copy(TableParent);
            line.Get<StandingsRow>()!.SetRowData(league, row, rises);
            if (row.TeamId == league.GetUserTeamId()) _focusRow = line.Get<UiRect>();
            if (place == 0) ChampionRowTemplate?.Copy(TableParent);
            else if (rises) PromotionRowTemplate?.Copy(TableParent);
        }
    }

    public void ClearTable()
    {
        foreach (var line in TableParent.Children.ToList()) line.DestroyNow();
        _focusRow = null;
    }

    protected override void Created() => Listen(Localisation.OnLanguageChanged, PopulateTable);
    protected override void WhenEnabled() => PopulateTable();

    protected override void Step()
    {
        if (_focusRow is not null) ScrollAdjuster?.CenterOnItem(_focusRow, abortIfNotScrolling: true);
        _focusRow = null;
    }
}

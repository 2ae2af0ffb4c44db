namespace ZazovaZido;

/// <summary>One team's line of the table.</summary>
public sealed class StandingsRow : Component
{
    public required Text Position, TeamName, Played, Won, Lost, OTLost, Points;
    public Text? OTWon, For, Against, Diff;
    public SceneObject? ChampionsIcon, PromotionIcon;
    public required Image Background, Crest;

    /// <summary>Odd and even are the places as people count them.</summary>
    public Color UserTeamColour = new(0, 0, 1), OtherTeamColourOdd = new(0.5f, 0.5f, 0.5f), OtherTeamColourEven = Color.Black;

    public ClubLeagueTeam? RowData { get; private set; }

    public void SetRowData(FranchiseLeague league, ClubLeagueTeam row, bool promotionPosition)
    {
        RowData = row;
        TeamName.Value = league.GetTeamName(row.TeamId);
        Crest.Sprite = league.GetTeamData(row.TeamId)?.GetCrest();
        Position.Set(row.DisplayPosition);
        Played.Set(row.Played);
        Won.Set(row.Wins);
        Lost.Set(row.Loss);
        OTLost.Set(row.OTLoss);
        Points.Set(row.TablePoints);
        OTWon?.Set(row.OTWins);
        For?.Set(row.For);
        Against?.Set(row.Against);
        Diff?.Set(row.Difference);
        ChampionsIcon?.SetActive(row.Position == 0);
        PromotionIcon?.SetActive(promotionPosition && row.Position > 0);
        Background.Color = row.TeamId == league.GetUserTeamId() ? UserTeamColour
            : row.DisplayPosition % 2 == 0 ? OtherTeamColourEven
            : OtherTeamColourOdd;
    }
}

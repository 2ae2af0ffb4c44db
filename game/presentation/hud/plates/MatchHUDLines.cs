namespace ZazovaZido;

/// <summary>Sets the two teams' lines against each other while a cut-scene asks for it.</summary>
public sealed class MatchHUDLines : MatchHUDPanel
{
    public required TeamHUD HomeTeam, AwayTeam;

    /// <summary>One side, with a rating and a boost for each line.</summary>
    public sealed class TeamHUD : TeamBadge
    {
        public readonly List<Text> LineRatings = [], LineBoosts = [];

        internal void WriteCurrentLine(Team team)
        {
            int line = team.CurrentLineIndex;
            float boost = team.teamData.LineBoosts[line];
            LineRatings[line].Value = MatchHUDLineChange.RatingOf(team);
            LineBoosts[line].Value = boost == 0 ? "" : Localisation.Format("Generic/Percent", $"{boost:+0;-0}");
        }
    }

    public override void Show()
    {
        HomeTeam.WriteCurrentLine(Match.HomeTeam);
        AwayTeam.WriteCurrentLine(Match.AwayTeam);
        base.Show();
    }

    protected override void Connect()
    {
        HomeTeam.Show(Match.HomeTeam);
        AwayTeam.Show(Match.AwayTeam);
        FollowCutScenes(PanelEvents.LineComparison);
    }
}

namespace ZazovaZido;

/// <summary>Lists the players who begin the match, during the intro.</summary>
public sealed class MatchHUDFirstLine : MatchHUDPanel
{
    public required TeamHUD HomeTeam, AwayTeam;

    /// <summary>One side's list, with an entry for each player on the ice.</summary>
    public sealed class TeamHUD : TeamBadge
    {
        public readonly List<Image> LineImages = [];
        public readonly List<Text> LineNumbers = [], LineNames = [];
    }

    protected override void Connect()
    {
        Fill(HomeTeam, Match.HomeTeam);
        Fill(AwayTeam, Match.AwayTeam);
        FollowCutScenes(PanelEvents.Line1Players);
    }

    static void Fill(TeamHUD block, Team team)
    {
        block.Show(team);
        var kit = team.teamData.ActiveKit!;
        for (int i = 0; i < team.ActiveRinkPlayers.Count; i++)
        {
            var player = team.ActiveRinkPlayers[i].playerData;
            block.LineImages[i].Color = kit.BaseColour;
            block.LineNumbers[i].Color = kit.GetNumberColour();
            block.LineNumbers[i].Set(player.ShirtNumber);
            block.LineNames[i].Value = player.FullName;
        }
    }
}

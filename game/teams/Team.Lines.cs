namespace ZazovaZido;

// Who is on the ice and in which position. A team has one fixed line, so a change puts the same four back in their places.
public sealed partial class Team
{
    const float PullGoaliePassIntensity = 0.7f, PullGoalieDelayAfterPass = 1.8f;

    /// <summary>The position of each of a squad's places.</summary>
    public static readonly PlayerPosition[] Lineup =
        [PlayerPosition.GoalieOrExtra, PlayerPosition.Center, PlayerPosition.LeftWing, PlayerPosition.RightWing];

    public List<Player> AllPlayers => players;
    public List<Player> AllActivePlayers { get; } = [];
    public List<Player> ActiveRinkPlayers { get; } = [];
    public List<Player> SinBinnedPlayers { get; } = [];
    public List<Player> AllInactivePlayers { get; } = [];
    public List<Player> PreparedLinePlayers { get; } = [];

    public TeamLineData CurrentLineData { get; set; } = null!;
    public int CurrentLineIndex => 0;
    public int LineCount => HockeyConstants.kStandardLineCount;
    public int CurrentLineSize => regularLineSize;
    public float CurrentLineRealtimeDuration { get; set; }

    /// <summary>A pulled goalie stays in the line-up; the pull shows in the formation and the attributes.</summary>
    public bool PullGoalie
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) Run(ChangeLineAfter(PassIfGoalieHasPuck() ? PullGoalieDelayAfterPass : 0));
        }
    }

    public Player? GetActivePlayer(PlayerPosition position) => Find(AllActivePlayers, position, static p => p.linePosition);
    public Player? GetFormationPlayer(PlayerPosition position) =>
        Find(ActiveRinkPlayers, position, static p => p.FormationPosition);

    public Player? GetPreparedLinePlayer(PlayerPosition position) =>
        Find(PreparedLinePlayers, position, static p => p.preparedLinePosition);

    public bool IsFullLineAvailable(TeamLineData line) => !line.LinePlayerIndexes.Any(index => players[index].sinBinned);

    public void PrepareLineChange(int lineIndex = 0) => PrepareLineChange(currentAdvantage, lineIndex);

    public void PrepareLineChange(Rulebook.AdvantageType advantage, int lineIndex = 0) =>
        CurrentLineData ??= new() { LinePlayerIndexes = [1, 2, 3] };

    public void PrepareLineCycle(Rulebook.AdvantageType? advantage = null)
    {
        if (!DebugConstants.kDisableLineCycle) PrepareLineChange(advantage ?? currentAdvantage);
    }

    /// <summary>A penalised player stays out, and the others move up, so that there is always a centre for the faceoff.</summary>
    public void DoLineChange(bool warpPlayers)
    {
        AllActivePlayers.Clear();
        ActiveRinkPlayers.Clear();
        AllInactivePlayers.Clear();
        for (int i = 0; i < players.Count; i++)
        {
            var player = players[i];
            bool inLineup = i < Lineup.Length, plays = inLineup && !player.sinBinned;
            if (inLineup) player.linePosition = player.formationLinePosition = Lineup[plays ? ActiveRinkPlayers.Count : i];
            if (!player.sinBinned) AllActivePlayers.Add(player);
            (plays ? ActiveRinkPlayers : AllInactivePlayers).Add(player);
        }
        foreach (var player in AllInactivePlayers) SendToBench(player, warpPlayers);
    }

    /// <summary>Parks everybody off the ice, from where the match brings them on.</summary>
    public void WarpActivePlayersToInitialLineup()
    {
        foreach (var player in ActiveRinkPlayers) player.movementAI.WarpToTarget(new Vector2(50, 0), new Vector2(-1, 0));
    }

    /// <summary>He is out of the game from the whistle on, while he still skates to the door.</summary>
    public void SendToSinBin(Player player)
    {
        SinBinnedPlayers.Add(player);
        AllActivePlayers.Remove(player);
        ActiveRinkPlayers.Remove(player);
        AllInactivePlayers.Add(player);

        // He is told no more who chases the puck, and would come back as a second one.
        player.stateManager.SetPlayerChaser(false);
        SendToBench(player, warp: false);
    }

    public void ReenterSinBinPlayer(Player player)
    {
        SinBinnedPlayers.Remove(player);
        EnterAdvantagePlayer(player);
    }

    public void EnterAdvantagePlayer(Player player)
    {
        if (IsHeldByAnother(player.linePosition, player)) GiveFirstFreePosition(player);
        else player.formationLinePosition = player.linePosition;
        AllInactivePlayers.Remove(player);
        if (!AllActivePlayers.Contains(player)) AllActivePlayers.Add(player);
        if (!ActiveRinkPlayers.Contains(player)) ActiveRinkPlayers.Add(player);
        if (!player.IsVisible) player.SetVisible(true);
        player.stateManager.StopGoToBench();
    }

    void SendToBench(Player player, bool warp)
    {
        player.stateManager.Reset();
        var bench = player.sinBinned ? PermanentTeamObjects.sinBinBench : PermanentTeamObjects.regularBench;
        if (warp) player.stateManager.WarpToBench(bench);
        else player.stateManager.StartGoToBench(bench, !player.sinBinned && InPlay);
    }

    bool IsHeldByAnother(PlayerPosition position, Player newcomer) =>
        ActiveRinkPlayers.Exists(other => other != newcomer && other.FormationPosition == position);

    void GiveFirstFreePosition(Player player)
    {
        for (var position = PlayerPosition.Center; (int)position < PlayerConstants.kPlayerPositionCount; position++)
        {
            if (IsHeldByAnother(position, player)) continue;
            player.linePosition = player.formationLinePosition = position;
            return;
        }
    }

    bool PassIfGoalieHasPuck()
    {
        if (GetActivePlayer(PlayerPosition.GoalieOrExtra) is not { } goalie || goalie != match.Puck.PossessionPlayer)
            return false;
        (goalie.stateManager as GoalieStateManager)?.EndSmother();
        goalie.stateManager.StartPass(teamAI.NearestPlayerToPuckNotBehindOwnGoalLine, PullGoaliePassIntensity);
        return true;
    }

    IEnumerator<Wait> ChangeLineAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        if (!InPlay) yield break;
        PrepareLineChange();
        DoLineChange(warpPlayers: false);
    }

    static Player? Find(List<Player> among, PlayerPosition position, Func<Player, PlayerPosition> positionOf)
    {
        foreach (var player in among)
            if (positionOf(player) == position) return player;
        return null;
    }
}

namespace ZazovaZido;

/// <summary>Knows who has the puck, who had it and for how long, and tells the players.</summary>
public sealed class PossessionKeeping : RuleKeeper
{
    const float LongestPass = 1;

    public readonly Event<Player> onPlayerStartPossession = new(), onPlayerEndPossession = new();
    public readonly Event<Team> onTeamStartPossession = new(), onTeamEndPossession = new();

    // The earlier carriers of this team possession, latest last; and everybody since the faceoff, each once, latest first.
    readonly List<Player> previousCarriers = new(64), carriersSinceFaceoff = new(16);

    public Player? PossessionPlayer { get; private set; }
    public Team? PossessionTeam { get; private set; }
    public Vector2 PuckLastPossessedPosition { get; private set; }
    public float PossessionPlayerTime { get; private set; }
    public float PossessionPlayerRealtime { get; private set; }
    public float PossessionTeamTime { get; private set; }
    public float PossessionTeamRealtime { get; private set; }
    public float OutOfPossessionRealtime { get; private set; }

    public Player? PreviousPossessionPlayer => PreviousCarrier(1);
    public Player? PreviousPreviousPossessionPlayer => PreviousCarrier(2);
    public Player? EvenMorePreviousPossessionPlayer => PreviousCarrier(3);

    public int GetPersistentPreviousPossessionPlayerCount() => carriersSinceFaceoff.Count;

    public Player? GetPersistentPreviousPossessionPlayer(int index) =>
        index >= 0 && index < carriersSinceFaceoff.Count ? carriersSinceFaceoff[index] : null;

    public Player? GetNonNullPersistentPreviousPossessionPlayer(bool skipCurrentPossessionPlayer) =>
        GetPersistentPreviousPossessionPlayer(skipCurrentPossessionPlayer ? 1 : 0);

    public void SetPossessionPlayer(Player? player)
    {
        if (player == PossessionPlayer) return;
        EndPossessionPlayer();
        StartPossessionPlayer(player);
    }

    public void ResetPossession()
    {
        EndPossessionPlayer();
        EndPossessionTeam();
        PossessionPlayerTime = PossessionPlayerRealtime = PossessionTeamTime = PossessionTeamRealtime = 0;
    }

    public void ResetPersistentPossession() => carriersSinceFaceoff.Clear();

    public void OnTimeElapsed(float seconds)
    {
        if (!Enabled) return;
        if (PossessionPlayer is not null) PossessionPlayerTime += seconds;
        if (PossessionTeam is not null) PossessionTeamTime += seconds;
    }

    /// <summary>
    /// While a super power freezes time, nobody comes nearer to the carrier or to a pass on its way, so these don't grow older.
    /// </summary>
    public void OnRealtimeElapsed(float seconds)
    {
        if (!Enabled || Match.SpecialAbilityManager.TimeFrozen) return;
        OutOfPossessionRealtime = PossessionPlayer is null ? OutOfPossessionRealtime + seconds : 0;
        if (PossessionPlayer is not null) PossessionPlayerRealtime += seconds;
        if (PossessionTeam is not null) PossessionTeamRealtime += seconds;
    }

    protected override void WhenEnabled() => ResetPossession();

    protected override void Step()
    {
        if (Match.Puck.PossessionPlayer is not null) PuckLastPossessedPosition = Match.Puck.RinkPosition;
        else if (OutOfPossessionRealtime >= LongestPass && PossessionTeam is not null) EndPossessionTeam();
    }

    Player? PreviousCarrier(int back) => back <= previousCarriers.Count ? previousCarriers[^back] : null;

    void EndPossessionPlayer()
    {
        if (PossessionPlayer is not { } carrier) return;
        carrier.stateManager.SetPlayerPossession(false);
        onPlayerEndPossession.Raise(carrier);
        previousCarriers.Add(carrier);
        PossessionPlayer = null;
    }

    void StartPossessionPlayer(Player? player)
    {
        PossessionPlayer = player;
        PossessionPlayerTime = 0;
        PossessionPlayerRealtime = 0;
        if (player is null) return;

        carriersSinceFaceoff.Remove(player);
        carriersSinceFaceoff.Insert(0, player);
        player.stateManager.SetPlayerPossession(true);
        onPlayerStartPossession.Raise(player);
        if (PossessionTeam == player.team) return;
        EndPossessionTeam();
        StartPossessionTeam(player.team);
    }

    void EndPossessionTeam()
    {
        if (PossessionTeam is { } team)
        {
            team.teamAI.possession = false;
            foreach (var player in team.players) player.stateManager.SetOwnTeamPossession(false);
            foreach (var player in team.OpposingTeam.players) player.stateManager.SetOpposingTeamPossession(false);
            onTeamEndPossession.Raise(team);
        }
        previousCarriers.Clear();
        PossessionTeam = null;
    }

    void StartPossessionTeam(Team team)
    {
        team.teamAI.possession = true;
        TellPlayersWhoHasThePuck(team);
        PossessionTeam = team;
        PossessionTeamTime = 0;
        PossessionTeamRealtime = 0;
        onTeamStartPossession.Raise(team);
    }

    public void TellPlayersWhoHasThePuck(Team owner)
    {
        foreach (var team in Match.Teams)
            foreach (var player in team.players)
            {
                player.stateManager.SetOwnTeamPossession(team == owner);
                player.stateManager.SetOpposingTeamPossession(team != owner);
            }
    }
}

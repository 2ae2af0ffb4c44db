namespace ZazovaZido;

/// <summary>One side of a running match: its players by role, its score, its direction and its advantage.</summary>
public sealed partial class Team : Component
{
    public TeamData teamData = null!;
    public TeamDifficultySettings teamDifficultySettings = null!;
    public TeamAI teamAI = null!;
    public List<Player> players = [];

    /// <summary>One for each player, in the same order.</summary>
    public readonly List<PlayerEnabledStateRecorder> playerEnabledStateRecorders = [];
    public Match match = null!;
    public bool humanControl;
    public int score;
    public int regularLineSize = 3;
    public float initialForwardZValue = 1;

    /// <summary>+1 while the team attacks towards rink +y, else -1.</summary>
    public float forwardZValue = 1;

    public readonly TeamAttitude teamAttitude = new();
    public readonly Event OnFaceoffTakePuck = new();

    (int Frame, Rulebook.AdvantageType Value) cachedAdvantage = (-1, default), cachedDelayAdvantage = (-1, default);

    public Team OpposingTeam => field ??= match.GetOpposingTeam(this)!;
    public bool IsHome => match.HomeTeam == this;
    public bool IsHomeDirection => forwardZValue > 0;

    /// <summary>The end that the team defends now.</summary>
    public Stadium.TeamObjectCollection CurrentTeamObjects => match.GetTeamObjects(this, true, false);

    /// <summary>The side on which the team began; its benches stay there.</summary>
    public Stadium.TeamObjectCollection PermanentTeamObjects => match.GetTeamObjects(this, true, true);

    public int CurrentShootoutIndex { get; private set; } = -1;

    /// <summary>The skaters of the line take turns; nobody before the team's first attempt.</summary>
    public Player? CurrentShootoutTaker => CurrentShootoutIndex < 0
        ? null
        : players[CurrentLineData.LinePlayerIndexes[CurrentShootoutIndex % CurrentLineData.LinePlayerIndexes.Length]];

    public bool IsDisabled { get; private set; }
    public bool IsDisabledExceptCenter { get; private set; }

    public int CurrentLineSizeOffset => SinBin.GetAdvantageousPlayerCount(this) - SinBin.GetPenalisedPlayerCount(this);

    public Rulebook.AdvantageType currentAdvantage
    {
        get
        {
            if (cachedAdvantage.Frame == Time.Frame) return cachedAdvantage.Value;
            int lead = CurrentLineSizeOffset - OpposingTeam.CurrentLineSizeOffset;
            cachedAdvantage = (Time.Frame, ToAdvantage(lead, nameof(currentAdvantage)));
            return cachedAdvantage.Value;
        }
    }

    /// <summary>The advantage that the penalties which are signalled but not yet called will give.</summary>
    public Rulebook.AdvantageType delayAdvantage
    {
        get
        {
            if (cachedDelayAdvantage.Frame == Time.Frame) return cachedDelayAdvantage.Value;
            int lead = SinBin.GetDelayPenalisedPlayerCount(OpposingTeam) - SinBin.GetDelayPenalisedPlayerCount(this);
            cachedDelayAdvantage = (Time.Frame, ToAdvantage(lead, nameof(delayAdvantage)));
            return cachedDelayAdvantage.Value;
        }
    }

    public bool Offside
    {
        get
        {
            foreach (var player in ActiveRinkPlayers)
                if (player.Offside) return true;
            return false;
        }
    }

    protected override StepOrder Order => StepOrder.Teams;

    SinBinKeeping SinBin => match.StateManager.sinBinKeeping;
    bool InPlay => match.StateManager.timeKeeping.inPlay;

    protected override void Created() => teamAI = Owner.Get<TeamAI>()!;
    protected override void Started() => Finalise();

    protected override void Step()
    {
        if (InPlay) CurrentLineRealtimeDuration += Time.Delta;
    }

    protected override void Destroyed()
    {
        foreach (var player in players) player.NullOutTeam();
        players.Clear();
        AllActivePlayers.Clear();
        ActiveRinkPlayers.Clear();
        SinBinnedPlayers.Clear();
        AllInactivePlayers.Clear();
        PreparedLinePlayers.Clear();
    }

    /// <summary>
    /// Completes the team once its players exist. Safe to repeat: players who are on the ice stay where they are.
    /// </summary>
    public void Finalise()
    {
        TakeOwnDefinitions();
        match ??= Owner.Above<Match>()!;
        if (match is not null) teamDifficultySettings.SetUpForMatch(this);
        if (players is not { Count: > 0 }) players = Owner.AllBelow<Player>();
        if (ActiveRinkPlayers.Count == 0)
        {
            PrepareLineChange();
            DoLineChange(warpPlayers: true);
            WarpActivePlayersToInitialLineup();
        }

        StopListening();
        Listen(match!.StateManager.goalKeeping.OnGoalScored, OnGoalScored);
        Listen(match.StateManager.timeKeeping.onEndPeriod, OnEndPeriod);
    }

    public void SwapEnds() => forwardZValue = -forwardZValue;
    public void BeginNewShootoutTaker() => CurrentShootoutIndex++;
    public void OnGoalScored(ScoredGoalInfo goal) => PrepareLineCycle();
    public void OnEndPeriod() => PrepareLineCycle();

    public bool HasPlayerInOffensiveZone(Player? excludePlayer, bool onlyCheckOffsideOnEnteringOffensiveZonePlayers)
    {
        foreach (var player in ActiveRinkPlayers)
        {
            if (player == excludePlayer || !player.IsPastBlueLine) continue;
            if (!onlyCheckOffsideOnEnteringOffensiveZonePlayers) return true;

            // He may have crossed the line in this very frame, behind the puck.
            player.metrics.UpdateOffside();
            if (player.metrics.OffsideOnEnteringOffensiveZone) return true;
        }
        return false;
    }

    /// <summary>For developers: parks the skaters, or lets them play again.</summary>
    public void DebugDisableToggle(bool exceptCenter)
    {
        foreach (var player in ActiveRinkPlayers)
        {
            if (player.IsGoalieOrExtra || (IsDisabledExceptCenter && player.playerData.position == PlayerPosition.Center))
                continue;
            player.RinkPosition = new(0, player.playerData.ShirtNumber * 0.5f);
        }
        match.PuckGoesLoose();
        match.Puck.Position = Vector3.Zero;
        if (exceptCenter) IsDisabledExceptCenter = !IsDisabledExceptCenter;
        else IsDisabled = !IsDisabled;
    }

    void TakeOwnDefinitions()
    {
        if (teamData is null)
        {
            Log.Warning("Team has no team data assigned. Generating default team data.");
            teamData = new();
        }
        else
        {
            teamData = teamData.Copy();
            teamData.Name = $"{teamData.Name} (line-safe)";
        }

        if (teamDifficultySettings is not null) return;
        Log.Warning("Team has no difficulty settings data assigned. Generating default difficulty settings.");
        teamDifficultySettings = new() { Name = "Default Settings" };
    }

    static Rulebook.AdvantageType ToAdvantage(int lead, string what)
    {
        if (lead is >= -2 and <= 2) return (Rulebook.AdvantageType)lead;
        Log.Error($"Team {what} out of range! {lead}");
        return Rulebook.AdvantageType.NoAdvantage;
    }
}

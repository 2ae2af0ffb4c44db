using static ZazovaZido.StopPlayInfo;

namespace ZazovaZido;

/// <summary>
/// The keeper of penalties. A foul is signalled first and enforced at the next whistle: the offender sits it out.
/// In overtime too, since his opponents have no fourth skater who could come on instead.
/// </summary>
public sealed class SinBinKeeping : RuleKeeper
{
    /// <summary>A player and the game seconds that are left of his time.</summary>
    public record PlayerTimer(Player player)
    {
        public float remainingTime;
    }

    /// <summary>One penalty, from the call to its end.</summary>
    public sealed record PlayerPenaltyTimer(Player player, Reason penaltyType, bool majorPenalty) : PlayerTimer(player);

    public const int kMaximumTeamPenaltyCount = 2;

    public readonly Event<PlayerPenaltyTimer> onPlayerDelayPenalty = new(), onConvertDelayPenalties = new();
    public readonly Event<PlayerPenaltyTimer> onPlayerStartPenalty = new(), onPlayerStartAdvantage = new();
    public readonly Event<Player> onPlayerEndPenalty = new(), onPlayerEndAdvantage = new();

    readonly List<PlayerPenaltyTimer> delayed = [], serving = [], advantages = [];

    /// <summary>A puck that enters a goal in this frame does not count.</summary>
    public bool DisallowGoalThisUpdate { get; private set; }
    public bool ConvertDelayPenaltiesAtFaceOff { get; private set; }

    public int GetPenalisedPlayerCount(Team team) => CountOf(team, serving);
    public int GetDelayPenalisedPlayerCount(Team team) => CountOf(team, delayed);
    public int GetAdvantageousPlayerCount(Team team) => advantages.Count - CountOf(team, advantages);

    public bool IsFoulPossible(Team team) =>
        CountOf(team, delayed) + CountOf(team, serving) + CountOf(team, advantages) < kMaximumTeamPenaltyCount;

    public float GetPenaltyDuration(bool major) =>
        major ? Match.Rulebook.MajorPenaltyDurationSeconds : Match.Rulebook.MinorPenaltyDurationSeconds;

    public float GetRemainingPenaltyTime(Player player) => TimerOf(player, serving)?.remainingTime ?? 0;

    /// <summary>Until the first of this team's penalties ends; 0 when it has none.</summary>
    public float GetRemainingPenaltyTime(Team team)
    {
        float shortest = MathF.Min(ShortestOf(team, serving), ShortestOf(team, advantages));
        return float.IsFinite(shortest) ? shortest : 0;
    }

    public void DelayPenalty(Player player, bool major, Reason penaltyType)
    {
        if (WhoServesFor(player) is not { } offender || TimerOf(offender, delayed) is not null) return;
        var timer = new PlayerPenaltyTimer(offender, penaltyType, major) { remainingTime = GetPenaltyDuration(major) };
        if (Clock.InOvertime) ToOvertime(timer);
        delayed.Add(timer);
        onPlayerDelayPenalty.Raise(timer);
    }

    public void ConvertDelayPenalties()
    {
        if (delayed.Count == 0) return;
        foreach (var timer in delayed)
            if (!Clock.InShootout) StartPenalty(timer);
        onConvertDelayPenalties.Raise(delayed[0]);
        delayed.Clear();
    }

    public void StartPenalty(PlayerPenaltyTimer timer)
    {
        if (TimerOf(timer.player, serving) is not null) return;
        serving.Add(timer);
        timer.player.sinBinned = true;
        timer.player.team.SendToSinBin(timer.player);
        onPlayerStartPenalty.Raise(timer);
    }

    /// <summary>
    /// The offender plays on, and his opponents get a man more. No rule calls for it: they would need a fourth skater.
    /// </summary>
    public void StartAdvantage(PlayerPenaltyTimer timer)
    {
        if (TimerOf(timer.player, advantages) is not null) return;
        advantages.Add(timer);
        onPlayerStartAdvantage.Raise(timer);
        timer.player.team.OpposingTeam.PrepareLineChange();
    }

    public void ConvertPenaltyToAdvantage(PlayerPenaltyTimer timer)
    {
        if (!serving.Contains(timer)) return;
        Release(timer);
        StartAdvantage(timer);
    }

    public void EndPlayerPenalty(PlayerPenaltyTimer timer)
    {
        onPlayerEndPenalty.Raise(timer.player);
        timer.player.sinBinned = false;
        timer.player.team.ReenterSinBinPlayer(timer.player);

        // Or he alone would move while a power has everybody stand still.
        if (Match.SpecialAbilityManager.TimeFrozen) timer.player.Frozen = true;
    }

    public void EndPlayerAdvantage(Player player)
    {
        onPlayerEndAdvantage.Raise(player);
        player.team.PrepareLineChange();
    }

    /// <summary>Ends those whose time is up.</summary>
    public void EndPlayerAdvantages()
    {
        for (int i = advantages.Count - 1; i >= 0; i--)
            if (advantages[i].remainingTime <= 0) Lift(advantages[i]);
    }

    public void ResetPenalties()
    {
        while (serving.Count > 0) Release(serving[0]);
        while (advantages.Count > 0) Lift(advantages[0]);
        delayed.Clear();
    }

    public void OnTimeElapsed(float seconds)
    {
        if (!Enabled) return;
        for (int i = serving.Count - 1; i >= 0; i--)
        {
            serving[i].remainingTime -= seconds;
            if (serving[i].remainingTime <= 0) Release(serving[i]);
        }
        foreach (var timer in advantages) timer.remainingTime -= seconds;
        EndPlayerAdvantages();
    }

    /// <summary>A team cannot score while a penalty against it is signalled.</summary>
    public void OnPuckEnteredGoal(Puck puck, Goal goal)
    {
        if (!IsWatching || CountOf(Match.FindTeam(goal, true), delayed) == 0) return;
        ConvertDelayPenalties();
        DisallowGoalThisUpdate = true;
    }

    protected override void Started()
    {
        var keepers = Match.StateManager;
        Listen(keepers.bodyCheckKeeping.OnCheckingFromBehind,
            foul => DelayPenalty(foul.CommittingPlayer, major: true, Reason.CheckFromBehind));
        Listen(keepers.bodyCheckKeeping.OnCharging, foul => DelayPenalty(foul.CommittingPlayer, major: false, Reason.Charging));
        Listen(keepers.pokeCheckKeeping.OnTripping, foul => DelayPenalty(foul.CommittingPlayer, major: false, Reason.Tripping));
        Listen(keepers.icingKeeping.OnIcing, _ => ConvertDelayPenalties());
        Listen(keepers.offsideKeeping.OnOffside, _ => ConvertDelayPenalties());
        Listen(keepers.possessionKeeping.onPlayerStartPossession, OnPlayerStartPossession);
        Listen(keepers.goalKeeping.OnGoalScored, OnGoalScored);
        Listen(Clock.onStartPeriod, OnPeriodStart);
        Listen(Clock.onEndPeriod, OnPeriodEnd);
        Listen(keepers.State(StatePaths.OutOfPlay).OnEnterState, OnOutOfPlay);
        Listen(keepers.State(StatePaths.PrepareFaceoff).OnEnterState, OnPrepareFaceoff);
        Listen(keepers.State(StatePaths.Faceoff).OnEnterState, EndPlayerAdvantages);
    }

    protected override void LateStep() => DisallowGoalThisUpdate = false;

    /// <summary>A goalie stays in his net; a skater who has no penalty of his own takes his.</summary>
    Player? WhoServesFor(Player offender) => offender.IsGoalieOrExtra
        ? offender.team.ActiveRinkPlayers.FindLast(mate =>
            !mate.IsGoalieOrExtra && TimerOf(mate, delayed) is null && TimerOf(mate, advantages) is null)
        : offender;

    // A touch after the horn or a goal is no reason for a whistle; the next faceoff, if there is one, sees to the penalty.
    void OnPlayerStartPossession(Player player)
    {
        if (IsWatching && CountOf(player.team, delayed) > 0) ConvertDelayPenalties();
    }

    /// <summary>A goal pays for one minor: the one that is signalled, or else the first that is running.</summary>
    void OnGoalScored(ScoredGoalInfo goal)
    {
        if (!Enabled || goal.ScoringPlayer is null) return;

        // Whose net it is counts, not who scored: an own goal is a goal against as well.
        var conceding = Match.FindTeam(goal.Goal, false);
        if (delayed.Find(timer => timer.player.team == conceding) is { majorPenalty: false } signalled)
        {
            delayed.Remove(signalled);
            return;
        }
        if (!conceding.IsShortHanded) return;
        if (serving.Find(IsTheirMinor) is { } served) Release(served);
        if (advantages.Find(IsTheirMinor) is { } advantage) Lift(advantage);

        bool IsTheirMinor(PlayerPenaltyTimer timer) => timer.player.team == conceding && !timer.majorPenalty;
    }

    void OnPeriodStart(Rulebook.PeriodType type, int number)
    {
        if (type == Rulebook.PeriodType.Shootout) return;
        if (type == Rulebook.PeriodType.Overtime)
            foreach (var timer in delayed.Concat(serving)) ToOvertime(timer);
        ConvertDelayPenalties();
    }

    void OnPeriodEnd()
    {
        if (!Clock.InOvertime) return;
        EndPlayerAdvantages();
        ResetPenalties();
    }

    // No penalty waits beyond a stoppage: winning the draw would else send its offender off with the puck on his stick.
    void OnOutOfPlay() => ConvertDelayPenaltiesAtFaceOff = delayed.Count > 0;

    void OnPrepareFaceoff()
    {
        if (ConvertDelayPenaltiesAtFaceOff) ConvertDelayPenalties();
        ConvertDelayPenaltiesAtFaceOff = false;
    }

    /// <summary>Overtime's clock runs slower, and he is to sit for as long as in regulation.</summary>
    void ToOvertime(PlayerPenaltyTimer timer) =>
        timer.remainingTime *= Clock.PaceOf(Rulebook.PeriodType.Overtime) / Clock.PaceOf(Rulebook.PeriodType.Regulation);

    void Release(PlayerPenaltyTimer timer)
    {
        EndPlayerPenalty(timer);
        serving.Remove(timer);
    }

    void Lift(PlayerPenaltyTimer advantage)
    {
        EndPlayerAdvantage(advantage.player);
        advantages.Remove(advantage);
    }

    static PlayerPenaltyTimer? TimerOf(Player player, List<PlayerPenaltyTimer> timers)
    {
        foreach (var timer in timers)
            if (timer.player == player) return timer;
        return null;
    }

    static int CountOf(Team team, List<PlayerPenaltyTimer> timers)
    {
        int count = 0;
        foreach (var timer in timers)
            if (timer.player.team == team) count++;
        return count;
    }

    static float ShortestOf(Team team, List<PlayerPenaltyTimer> timers)
    {
        float shortest = float.PositiveInfinity;
        foreach (var timer in timers)
            if (timer.player.team == team && timer.remainingTime > 0) shortest = MathF.Min(shortest, timer.remainingTime);
        return shortest;
    }
}

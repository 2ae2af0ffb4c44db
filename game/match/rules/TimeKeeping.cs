namespace ZazovaZido;

/// <summary>
/// The match clock. Times are game seconds, of which many pass in a real one, unless their names say real time.
/// </summary>
public sealed class TimeKeeping : RuleKeeper
{
    public TimeProfile? timeProfile;
    public float realtimeMultiplier = 1;
    public Rulebook.PeriodType currentPeriodType;

    /// <summary>Counts from 1 within the period's type.</summary>
    public int currentPeriodNumber = 1;
    public float remainingTime = float.PositiveInfinity, timeInPlay;
    public bool inPlay;

    public readonly Event<float> onTimeElapsed = new(), onRealtimeElapsed = new();
    public readonly Event onStartTimer = new(), onStopTimer = new(), onEndPeriod = new();
    public readonly Event<Rulebook.PeriodType, int> onStartPeriod = new();

    float carryOverTime;

    public bool MatchStarted { get; private set; }
    public Rulebook Rulebook => Match.Rulebook;

    public float ElapsedPeriodTime => InShootout ? float.PositiveInfinity : carryOverTime + PeriodSeconds - remainingTime;

    public float ElapsedMatchTime => Match is null
        ? 0
        : (InRegulation ? 0 : Rulebook.RegulationMatchDurationSeconds) + PeriodSeconds * (currentPeriodNumber - 1)
        + ElapsedPeriodTime;

    public float RemainingRegulationMatchTime => InRegulation ? Rulebook.RegulationMatchDurationSeconds - ElapsedMatchTime : 0;

    public float RemainingMatchTime => Rulebook.RegulationMatchDurationSeconds
        + (InRegulation ? 0 : currentPeriodNumber * Rulebook.OvertimePeriodDurationSeconds) - ElapsedMatchTime;

    public float ElapsedPeriodRealtime => ElapsedPeriodTime / realtimeMultiplier;
    public float ElapsedMatchRealtime => ElapsedMatchTime / realtimeMultiplier;
    public float RemainingRegulationMatchRealtime => RemainingRegulationMatchTime / realtimeMultiplier;
    public float RemainingMatchRealtime => RemainingMatchTime / realtimeMultiplier;
    public float RealtimeInPlay => timeInPlay / realtimeMultiplier;

    public string CurrentPeriodName => Localisation.Get((currentPeriodType, currentPeriodNumber) switch
    {
        (Rulebook.PeriodType.Shootout, _) => "HUD/Timer_Shootout",
        (Rulebook.PeriodType.Overtime, _) => "HUD/Timer_Overtime",
        (_, 2) => "HUD/Timer_2ndPeriod",
        (_, 3) => "HUD/Timer_3rdPeriod",
        _ => "HUD/Timer_1stPeriod",
    });

    public bool InRegulation => currentPeriodType == Rulebook.PeriodType.Regulation;
    public bool InOvertime => currentPeriodType == Rulebook.PeriodType.Overtime;
    public bool InShootout => currentPeriodType == Rulebook.PeriodType.Shootout;

    int PeriodSeconds => InRegulation ? Rulebook.RegulationPeriodDurationSeconds : Rulebook.OvertimePeriodDurationSeconds;

    public void InPlay()
    {
        if (inPlay) return;
        UpdateRealtimeMultiplier();
        inPlay = MatchStarted = true;
        onStartTimer.Raise();
    }

    public void OutOfPlay()
    {
        if (!inPlay) return;
        timeInPlay = 0;
        inPlay = false;
        onStopTimer.Raise();
    }

    public void UpdateRealtimeMultiplier()
    {
        if (timeProfile is not null) realtimeMultiplier = PaceOf(currentPeriodType);
    }

    /// <summary>The game seconds that pass in a real one in periods of this type.</summary>
    public float PaceOf(Rulebook.PeriodType type) => (type, timeProfile) switch
    {
        (Rulebook.PeriodType.Regulation, { } profile) =>
            Rulebook.regulationPeriodDuration / profile.RegulationPeriodRealtimeDuration,
        (Rulebook.PeriodType.Overtime, { } profile) => Rulebook.overtimePeriodDuration / profile.OvertimePeriodRealtimeDuration,
        _ => 1,
    };

    public bool MorePeriodsToPlay() => currentPeriodType switch
    {
        Rulebook.PeriodType.Regulation =>
            currentPeriodNumber != Rulebook.regulationPeriodCount || Match.IsMatchTied && !Rulebook.canTieMatchInRegulation,
        Rulebook.PeriodType.Overtime => Match.IsMatchTied && (Rulebook.hasPenaltyShootout || !Rulebook.canTieMatchInOvertime),
        _ => false,
    };

    /// <summary>
    /// Moves on to the next period, if there is one. With a carry-over its elapsed time runs on from the last one's.
    /// </summary>
    public bool NextPeriod(bool carryOverTime)
    {
        if (!MorePeriodsToPlay()) return false;
        this.carryOverTime = carryOverTime ? PeriodSeconds : 0;

        if (InOvertime && Rulebook.hasPenaltyShootout) currentPeriodType = Rulebook.PeriodType.Shootout;
        else if (InRegulation && currentPeriodNumber == Rulebook.regulationPeriodCount)
        {
            currentPeriodType = Rulebook.PeriodType.Overtime;
            currentPeriodNumber = 1;
        }
        else currentPeriodNumber++;

        remainingTime = InShootout ? float.PositiveInfinity : PeriodSeconds;
        onStartPeriod.Raise(currentPeriodType, currentPeriodNumber);
        return true;
    }

    protected override void Started()
    {
        currentPeriodType = Rulebook.PeriodType.Regulation;
        currentPeriodNumber = 0;
        inPlay = false;
        MatchStarted = false;
        NextPeriod(false);
    }

    protected override void Step()
    {
        if (!inPlay) return;
        onRealtimeElapsed.Raise(Time.Delta);
        if (float.IsPositiveInfinity(remainingTime)) return;

        float elapsed = MathF.Min(Time.Delta * realtimeMultiplier, remainingTime);
        remainingTime -= elapsed;
        timeInPlay += elapsed;
        if (remainingTime <= 0)
        {
            OutOfPlay();
            onEndPeriod.Raise();
        }
        onTimeElapsed.Raise(elapsed);
    }
}

/// <summary>How many real minutes a period lasts.</summary>
public sealed record TimeProfile(
    string Name = "", float RegulationPeriodRealtimeDuration = 1, float OvertimePeriodRealtimeDuration = 1);

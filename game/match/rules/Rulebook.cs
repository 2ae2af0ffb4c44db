namespace ZazovaZido;

/// <summary>The rules of a match. Durations are game minutes unless their names say seconds.</summary>
public sealed record Rulebook
{
    public enum PeriodType { Regulation, Overtime, Shootout }

    public enum OvertimeMode { SuddenDeath5Vs5, SuddenDeath4Vs4, SuddenDeath3Vs3 }

    public enum AdvantageType { PenaltyKillTwo = -2, PenaltyKill, NoAdvantage, PowerPlay, PowerPlayTwo }

    public float regulationPeriodDuration = 20, overtimePeriodDuration = 5;
    public int regulationPeriodCount = 3, penaltyShootoutShotCount = 3;
    public bool advancePeriodWithoutStopping, canTieMatchInRegulation, canTieMatchInOvertime, hasPenaltyShootout;
    public OvertimeMode overtimeMode = OvertimeMode.SuddenDeath3Vs3;
    public int minorPenaltyDuration = 2, majorPenaltyDuration = 5;
    public int regulationWinPointCount = 3, regulationLossPointCount, regulationDrawPointCount = 1;
    public int overtimeWinPointCount = 2, overtimeLossPointCount = 1, overtimeDrawPointCount = 1;
    public bool icingRule = true, offsideRule = true, checkingFromBehindRule = true, chargingRule = true, trippingRule = true;

    /// <summary>The same with referees who let everything go: a new rule belongs here too.</summary>
    public Rulebook WithoutCalls => this with
    {
        icingRule = false, offsideRule = false, checkingFromBehindRule = false, chargingRule = false, trippingRule = false,
    };

    /// <summary>How often a body check fells a carrier who has energy left, from 0 to 1.</summary>
    public float bodyCheckFellingChance;

    public int RegulationPeriodDurationSeconds => Maths.RoundToInt(regulationPeriodDuration * 60);
    public int OvertimePeriodDurationSeconds => Maths.RoundToInt(overtimePeriodDuration * 60);
    public int RegulationMatchDurationSeconds => RegulationPeriodDurationSeconds * regulationPeriodCount;
    public int MinorPenaltyDurationSeconds => minorPenaltyDuration * 60;
    public int MajorPenaltyDurationSeconds => majorPenaltyDuration * 60;
}

namespace ZazovaZido;

/// <summary>How many real minutes a period lasts.</summary>
public sealed record TimeProfile(
    string Name = "", float RegulationPeriodRealtimeDuration = 1, float OvertimePeriodRealtimeDuration = 1);

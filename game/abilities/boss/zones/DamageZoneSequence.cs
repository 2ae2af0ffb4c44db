namespace ZazovaZido;

/// <summary>One wave of damage zones, which share their timings and their damage.</summary>
public sealed record DamageZoneSequence
{
    /// <summary>In the order in which they are shown.</summary>
    public required DamageZone[] Zones;

    /// <summary>Seconds from one zone to the next; without any they come all at once.</summary>
    public float StaggerTime;
    public float RevealTime = 1, WarningTime = 2, ActivationTime = 0.5f, DamageAmount = 1;

    public float WaitTime => RevealTime + WarningTime + ActivationTime;
}

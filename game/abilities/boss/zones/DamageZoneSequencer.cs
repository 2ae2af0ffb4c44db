namespace ZazovaZido;

/// <summary>Plays the zones below it in waves, round and round while it is shown, and from the first when shown again.</summary>
public sealed class DamageZoneSequencer : Component
{
    public DamageZoneSequence[] Sequences = [];

    /// <summary>Seconds of rest after each wave.</summary>
    public float WaitBetweenSeqeuences = 1;

    public static void PlayDamageZone(DamageZone zone, DamageZoneSequence sequence)
    {
        zone.RevealTime = sequence.RevealTime;
        zone.WarningTime = sequence.WarningTime;
        zone.ActivationTime = sequence.ActivationTime;
        zone.DamageAmount = sequence.DamageAmount;
        zone.Owner.SetActive(true);
    }

    protected override void WhenEnabled() => Run(RunAllSequences());

    static IEnumerator<Wait> RunSequence(DamageZoneSequence sequence)
    {
        foreach (var zone in sequence.Zones)
        {
            PlayDamageZone(zone, sequence);
            if (sequence.StaggerTime > 0) yield return Wait.Seconds(sequence.StaggerTime);
        }
        yield return Wait.Seconds(sequence.WaitTime);
    }

    IEnumerator<Wait> RunAllSequences()
    {
        while (Sequences.Length > 0)
        {
            foreach (var sequence in Sequences)
            {
                yield return Wait.For(RunSequence(sequence));
                yield return Wait.Seconds(WaitBetweenSeqeuences);
            }
        }
    }
}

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

namespace ZazovaZido;

/// <summary>Runs routines on a component one after another; one that is added meanwhile waits its turn.</summary>
sealed class SequenceQueue(Component owner)
{
    readonly Queue<IEnumerator<Wait>> waiting = [];
    Routine? working;
    bool isWorking;

    public void Add(IEnumerable<IEnumerator<Wait>> sequences)
    {
        foreach (var sequence in sequences) waiting.Enqueue(sequence);
        if (isWorking) return;
        isWorking = true;
        working = owner.Run(Work());
    }

    public void Stop()
    {
        working?.Stop();
        isWorking = false;
    }

    IEnumerator<Wait> Work()
    {
        while (waiting.TryDequeue(out var sequence)) yield return Wait.For(sequence);
        isWorking = false;
    }
}

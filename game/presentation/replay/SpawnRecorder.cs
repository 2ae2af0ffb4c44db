namespace ZazovaZido;

/// <summary>Remembers what is only made when it happens, such as a blast, and makes it anew as a playback comes to it.</summary>
public sealed class SpawnRecorder : MomentRecorder<SpawnRecorder.Spawned>
{
    /// <param name="Make">Makes one that is seen and does nothing.</param>
    /// <param name="Seconds">For so long it is seen.</param>
    public readonly record struct Spawned(Func<SceneObject> Make, float Seconds);

    /// <summary>What may still be seen, of play or of a playback.</summary>
    readonly List<SceneObject> things = [];

    public static void Remember(Match match, SceneObject thing, float seconds, Func<SceneObject> makeAnother)
    {
        if (match.Owner.Get<SpawnRecorder>() is not { RecordMode: Mode.Record } recorder) return;
        recorder.Remember(new(makeAnother, seconds), RecordingClock.Now);
        recorder.Add(thing);
    }

    public override void SetRecordMode(Mode mode, float masterPlaybackStartTime, float masterPlaybackEndTime)
    {
        if (mode != RecordMode && mode != Mode.Stop) BeginAgain();
        base.SetRecordMode(mode, masterPlaybackStartTime, masterPlaybackEndTime);
    }

    protected override void Repeat(Spawned spawned)
    {
        var thing = spawned.Make();
        thing.Destroy(spawned.Seconds);
        Add(thing);
    }

    protected override void BeginAgain()
    {
        foreach (var thing in things) thing.DestroyNow();
        things.Clear();
    }

    void Add(SceneObject thing)
    {
        things.RemoveAll(static old => old.IsDestroyed);
        things.Add(thing);
    }
}

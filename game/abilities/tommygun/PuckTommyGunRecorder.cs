namespace ZazovaZido;

/// <summary>Records an extra puck from the outside, since it is switched off between its flights.</summary>
public sealed class PuckTommyGunRecorder : Recorder<PuckTommyGunRecorder.ReplayPuck>
{
    /// <summary>While the puck is off, its alpha is 0.</summary>
    public readonly record struct ReplayPuck(Vector3 Position, Quaternion Rotation, float Alpha, float Time) : IReplayFrame;

    public required PuckTommyGun Puck;

    protected override ReplayPuck Capture() =>
        new(Puck.Owner.Position, Puck.Owner.Rotation, Puck.Owner.ActiveSelf ? Puck.Alpha : 0, RecordingClock.Now);

    protected override void Show(in ReplayPuck from, in ReplayPuck to, float share, int index)
    {
        Puck.Owner.Position = Vector3.Lerp(from.Position, to.Position, share);
        Puck.Owner.Rotation = Quaternion.Lerp(from.Rotation, to.Rotation, share);
        Puck.SetAlpha(from.Alpha);
        Puck.Owner.SetActive(from.Alpha > 0);
    }

    /// <summary>A rewind may catch it in flight, with a velocity and a fade of its own.</summary>
    protected override void StartPlaying()
    {
        Puck.Owner.SetActive(false);
        Puck.SetVelocity(Vector3.Zero);
        Puck.Enabled = false;
        base.StartPlaying();
    }

    /// <summary>Play goes on from a faceoff, to which no flight lasts.</summary>
    protected override void StartRecording()
    {
        Puck.Owner.SetActive(false);
        Puck.Enabled = true;
        base.StartRecording();
    }
}

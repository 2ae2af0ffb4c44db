namespace ZazovaZido;

/// <summary>Records a player's place and, frame for frame beside it, the finished pose of his bones.</summary>
public sealed class AnimatorRecorder : TransformRecorder
{
    PoseRecording? poses;

    public Animator? Animator { get; private set; }
    public override bool Active => IsOnTheIce && base.Active;

    public override int BufferFrameCount
    {
        set
        {
            if (value == 0) return;
            poses = null;
            base.BufferFrameCount = value;
        }
    }

    PlayerEnabler? Enabler => field ??= Owner.Get<PlayerEnabler>();
    bool IsOnTheIce => Enabler?.Enabled ?? true;

    public override void ResetRecording()
    {
        if (BufferFrameCount > 0 && Animator is not null) poses ??= new(Animator.PosedBones(), BufferFrameCount);
        poses?.Clear();
        base.ResetRecording();
    }

    /// <summary>Off the ice he takes no notice, except that a playback which has hidden him must still end.</summary>
    public override void SetRecordMode(Mode mode, float masterPlaybackStartTime, float masterPlaybackEndTime)
    {
        bool endsPlayback = RecordMode == Mode.Play && mode == Mode.Record;
        if (IsOnTheIce || endsPlayback) base.SetRecordMode(mode, masterPlaybackStartTime, masterPlaybackEndTime);
    }

    protected override void Created()
    {
        base.Created();
        Animator = Owner.Get<Animator>();
    }

    /// <summary>A player who is given another look gets another state machine.</summary>
    protected override void Step()
    {
        if (Animator.Exists()) return;
        Animator = Owner.Get<Animator>();
        poses = null;
        if (Animator is not null) ResetRecording();
    }

    protected override void LateStep()
    {
        base.LateStep();
        if (RecordMode == Mode.Play) ForceTransformChange();
    }

    protected override void AddFrame()
    {
        base.AddFrame();
        poses?.Add();
    }

    protected override void Show(in ReplayTransform from, in ReplayTransform to, float share, int index)
    {
        base.Show(from, to, share, index);
        poses?.Show(index, share);
    }

    protected override void StartRecording()
    {
        Animator?.Enabled = IsOnTheIce;
        base.StartRecording();
    }

    protected override void StartPlaying()
    {
        Animator?.Enabled = false;
        base.StartPlaying();
    }

    protected override bool RunsInPlay(Component behaviour) => IsOnTheIce || Enabler?.Behaviours.Contains(behaviour) != true;
}

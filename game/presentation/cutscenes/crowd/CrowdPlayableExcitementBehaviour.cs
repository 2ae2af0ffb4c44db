namespace ZazovaZido;

/// <summary>Sets the crowd's excitement in its first frame.</summary>
public sealed class CrowdPlayableExcitementBehaviour : ClipBehaviour
{
    /// <summary>From 0 to 1.</summary>
    public float Excitement;

    bool justPlaying;

    public override void OnPlay() => justPlaying = true;

    public override void ProcessFrame(in ClipFrame frame, object? bound)
    {
        if (justPlaying && bound is Crowd crowd) crowd.SetExcitementFromPlayable(Excitement);
        justPlaying = false;
    }
}

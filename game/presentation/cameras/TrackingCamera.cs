namespace ZazovaZido;

/// <summary>A camera that eases after something, and jumps there when it is switched on or reset.</summary>
public abstract class TrackingCamera : GameCamera
{
    /// <summary>The share of the remaining way that is gone in a second.</summary>
    public float rigidity = 3;

    bool needsReset;

    public override void ForceReset() => needsReset = true;

    public override void UpdateCamera(float delta)
    {
        if (Match is null) return;
        bool snap = UpdateTarget(Match) | needsReset;
        needsReset = false;
        UpdatePosition(Match, snap ? 1 : Maths.Clamp01(rigidity * delta), delta);
    }

    protected override void WhenEnabled()
    {
        ForceReset();
        UpdateCamera(0);
    }

    /// <summary>True when the view must jump.</summary>
    protected abstract bool UpdateTarget(Match match);

    /// <summary>Goes this share of the way; 1 is a jump.</summary>
    protected abstract void UpdatePosition(Match match, float share, float delta);
}

namespace ZazovaZido;

/// <summary>A point of view that draws nothing itself: the mixer blends it into the stadium's camera.</summary>
public class GameCamera : Component
{
    /// <summary>Given by the mixer.</summary>
    public Match? Match;

    /// <summary>Vertical, in degrees.</summary>
    public float FOV;

    /// <summary>Whether it wants the depth of field.</summary>
    public bool DOF;

    public Vector3 Position { get => Owner.Position; set => Owner.Position = value; }
    public Quaternion Rotation { get => Owner.Rotation; set => Owner.Rotation = value; }

    /// <summary>Whom or what a blend from or to this camera must not lose from the picture.</summary>
    public virtual Vector3? Focus => null;

    public virtual void UpdateCamera(float delta) { }
    public virtual bool IsSuitableReplayCamera(Vector3 interestPosition) => true;

    /// <summary>Makes the next update jump to the target instead of easing.</summary>
    public virtual void ForceReset() { }
}

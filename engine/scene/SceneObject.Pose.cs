/*
 * Caches each object's world matrix and rotation and works them out only when read. A setter
 * stores the local value, and Moved marks the object and all below it stale. The next read of
 * Matrix, Rotation or PoseVersion calls Place, which brings the parents up to date on its way. So
 * a fresh object never has a stale parent, and Moved relies on this.
 */
namespace Blueline.Engine;

public sealed partial class SceneObject
{
    Vector3 localPosition, localScale = Vector3.One;
    Quaternion localRotation = Quaternion.Identity, rotation;
    Matrix4x4 matrix;
    bool stale = true;
    int poseVersion;

    public Vector3 LocalPosition { get => localPosition; set { localPosition = value; Moved(); } }
    public Quaternion LocalRotation { get => localRotation; set { localRotation = value; Moved(); } }
    public Vector3 LocalScale { get => localScale; set { localScale = value; Moved(); } }

    public Vector3 Position
    {
        get => Parent is null ? localPosition : Matrix.Translation;
        // Below a parent whose matrix has no inverse, such as one scaled to zero,
        // InverseTransformPoint gives zero and the object lands on the parent's origin.
        set => LocalPosition = Parent?.InverseTransformPoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get
        {
            if (stale) Place();
            return rotation;
        }
        set => LocalRotation = Parent is null ? value : Quaternion.Normalize(Parent.Rotation.Inverse() * value);
    }

    /// <summary>The scale in the world, as far as turned parents let three numbers tell it.</summary>
    public Vector3 Scale => Parent is null ? localScale : Parent.Scale * localScale;

    /// <summary>From local to world.</summary>
    public ref readonly Matrix4x4 Matrix
    {
        get
        {
            if (stale) Place();
            return ref matrix;
        }
    }

    /// <summary>Changes whenever the object may have moved in the world.</summary>
    public int PoseVersion
    {
        // Several moves between two reads raise it by one, since only Place counts.
        get
        {
            if (stale) Place();
            return poseVersion;
        }
    }

    public Vector3 Right => Vector3.UnitX.Rotated(Rotation);
    public Vector3 Up => Vector3.UnitY.Rotated(Rotation);
    public Vector3 Forward => Vector3.UnitZ.Rotated(Rotation);

    public void SetLocalPose(Vector3 position, Quaternion rotation)
    {
        localPosition = position;
        localRotation = rotation;
        Moved();
    }

    public void LookAt(Vector3 point) => Rotation = Rotations.Look(point - Position);
    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, Matrix);
    /// <summary>
    /// Scale and position are left out, unlike in TransformPoint.
    /// </summary>
    public Vector3 TransformDirection(Vector3 local) => local.Rotated(Rotation);
    public Vector3 InverseTransformDirection(Vector3 world) => world.Rotated(Rotation.Inverse());

    public Vector3 InverseTransformPoint(Vector3 world) =>
        Matrix4x4.Invert(Matrix, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    void Moved()
    {
        // A stale object has only stale ones below it, so the walk can end here.
        if (stale) return;
        stale = true;
        foreach (var child in children) child.Moved();
    }

    void Place()
    {
        var local = Matrix4x4.CreateFromQuaternion(localRotation);
        if (localScale != Vector3.One) local = Matrix4x4.CreateScale(localScale) * local;
        local.Translation = localPosition;
        matrix = Parent is null ? local : local * Parent.Matrix;
        // Reads the parent's field directly, which is fresh only because Parent.Matrix was read
        // just before.
        rotation = Parent is null ? localRotation : Parent.rotation * localRotation;
        stale = false;
        poseVersion++;
    }
}

namespace Blueline.Engine;

/// <summary>Draws a mesh that follows bones.</summary>
public sealed class SkinnedMeshRenderer : MeshRenderer
{
    /// <summary>How far the surface may stand off its bones, in metres.</summary>
    const float Flesh = 0.5f;

    /// <summary>In metres, more than any scene measures.</summary>
    const float Everywhere = 500;

    /// <summary>In the order of the mesh's bind poses.</summary>
    public SceneObject[] Bones = [];

    /// <summary>Off, it is drawn even while the camera looks elsewhere.</summary>
    public bool IsCulled = true;

    public override Matrix4x4 Placement => Matrix4x4.Identity;

    public override Bounds WorldBounds
    {
        get
        {
            if (!IsCulled) return new(Owner.Position, new(Everywhere));
            if (Bones is []) return new(Owner.Position, Vector3.Zero);
            Vector3 min = Bones[0].Position, max = min;
            foreach (var bone in Bones)
            {
                min = Vector3.Min(min, bone.Position);
                max = Vector3.Max(max, bone.Position);
            }
            var margin = Vector3.Abs(Bones[0].Scale) * Flesh;
            return Bounds.Between(min - margin, max + margin);
        }
    }

    public override Mesh? MeshFor(Camera camera) => Bones is [] ? null : Mesh;

    public override Component Copy(Func<SceneObject, SceneObject> counterpart) =>
        WithSameSettings(new SkinnedMeshRenderer { Bones = [.. Bones.Select(counterpart)] });

    /// <summary>The present pose as a rigid mesh in the space of this renderer's object.</summary>
    public Mesh Bake()
    {
        Matrix4x4.Invert(Owner.Matrix, out var toLocal);
        return Mesh!.Posed([.. Bones.Select((_, bone) => BoneMatrix(bone) * toLocal)]);
    }

    /// <summary>From the mesh to the world, for what hangs on one bone.</summary>
    public Matrix4x4 BoneMatrix(int bone) => Mesh!.BindPoses[bone] * Bones[bone].Matrix;
}

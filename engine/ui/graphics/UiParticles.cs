namespace Blueline.Engine;

/// <summary>
/// Draws the particle system of its object on the canvas, around the pivot of its box and in its units. The picture is the main
/// texture of its material.
/// </summary>
public sealed class UiParticles : Graphic
{
    ParticleSystem System =>
        field ??= Owner.Get<ParticleSystem>() ?? throw new ContentException($"{Owner.Path} has no particle system.");

    protected internal override void Created()
    {
        System.Local = true;
        System.IsOnCanvas = true;
    }

    protected override void Build(UiMesh mesh)
    {
        if (System.MeshFacing(Vector3.UnitX, Vector3.UnitY) is not { } quads) return;
        mesh.Use(new(Material?.MainTexture, Material));
        var corners = quads.Vertices;
        for (int i = 0; i < corners.Length; i += 4)
            mesh.Quad(Flat(corners[i]), Flat(corners[i + 1]), Flat(corners[i + 2]), Flat(corners[i + 3]));
    }

    UiVertex Flat(in Vertex corner) =>
        new(Owner.InverseTransformPoint(corner.Position).AsVector2(), corner.Uv, corner.Color * Color);
}

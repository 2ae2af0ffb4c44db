using static ZazovaZido.RinkConstants;

namespace Blueline.Content;

/// <summary>Comets of light that race round the top of the boards, in their tint.</summary>
static class RunningLights
{
    const int StepsACorner = 8, Comets = 14;
    const float Inset = 0.06f, Height = 0.97f, HalfWidth = 0.3f, CometsASecond = 1.6f;

    public static SceneObject Build()
    {
        var material = Material.Effect(ShowMaterials.Picture("running_lights"), Blend.Additive).With("_Glow", 2.2f);
        material.Tiled = true;
        return New("Running lights", new MeshRenderer(Band(), material),
            new LightScroll { scrollSpeed = new(-CometsASecond, 0) });
    }

    static Mesh Band()
    {
        List<Vector3> way = [.. RoundTheBoards()];
        List<(Vector3 From, Vector3 To)> sides = [.. way.Zip([.. way.Skip(1), way[0]])];
        float cometsAMetre = Comets / sides.Sum(side => Vector3.Distance(side.From, side.To));
        var mesh = new Mesh("Running lights");
        float u = 0;
        foreach (var (from, to) in sides)
        {
            float length = Vector3.Distance(from, to) * cometsAMetre;
            mesh.AddQuad((from + to) / 2, (to - from) / 2, Vector3.UnitY * HalfWidth, Color.White, new(u, 0, length, 1));
            u += length;
        }
        return mesh;
    }

    static IEnumerable<Vector3> RoundTheBoards()
    {
        Vector2[] corners = [new(1, 1), new(1, -1), new(-1, -1), new(-1, 1)];
        foreach (var (quarter, corner) in corners.Index())
            for (int step = 0; step <= StepsACorner; step++)
            {
                float heading = 90 * (quarter + step / (float)StepsACorner);
                var outwards = Vector3.UnitZ.Rotated(Rotations.Yaw(heading));
                yield return (corner * CornerCenter).RinkToWorldVector(Height) + outwards * (kRinkCornerRadius - Inset);
            }
    }
}

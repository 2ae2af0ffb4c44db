namespace ZazovaZido;

/// <summary>
/// Lets a lamp dazzle when the camera looks straight into it. All glows are one mesh in the world's space, which this object's
/// renderer shows.
/// </summary>
public sealed class FancySpotLights : Component
{
    const int kVerticesInQuad = 4, kIndicesInQuad = 6;
    const float kGlowWidth = 12, kGlowHeight = 6, kMinAngleBetween = 0.99f, kMinAngleBetweenScale = 100.0001f;

    /// <summary>Its children that have a mesh renderer are the lamps.</summary>
    public SceneObject? spotLightsParent;

    readonly Mesh mesh = new("Spot light glows");
    SceneObject[] spots = [];

    protected override void Started()
    {
        if (spotLightsParent is null) return;
        spots = [.. spotLightsParent.Children.Where(child => child.Get<MeshRenderer>() is not null)];
        mesh.Reserve(spots.Length * kVerticesInQuad, spots.Length * kIndicesInQuad);
        Owner.Get<MeshRenderer>()?.Mesh = mesh;
    }

    protected override void LateStep()
    {
        if (spots is [] || Camera.Main?.Owner is not { } camera) return;
        mesh.Clear();
        foreach (var spot in spots)
        {
            float withinCone = Vector3.Dot(camera.Forward, (spot.Position - camera.Position).Normalized()) - kMinAngleBetween;
            if (withinCone < 0) continue;
            float factor = withinCone * kMinAngleBetweenScale;
            mesh.AddQuad(spot.Position, camera.Right * (factor * kGlowWidth), camera.Up * (factor * kGlowHeight),
                Color.White, new(0, 0, 1, 1));
        }
    }
}

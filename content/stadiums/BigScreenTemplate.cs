namespace Blueline.Content;

/// <summary>The live picture on a stadium's big screens, and the camera that takes it.</summary>
public static class BigScreenTemplate
{
    /// <summary>A model gives this material to its screens: 16 by 9, with the whole picture on each.</summary>
    public const string MaterialName = "BigScreen";

    const int RichWidth = 640, PlainWidth = 256;

    /// <summary>Most of the picture is ice, which at full brightness would bloom into a white sheet.</summary>
    static readonly Color Exposure = new(0.82f, 0.86f, 0.92f);

    /// <summary>Dark until <see cref="Install"/> gives it a picture.</summary>
    public static Material Material() => new("Screen") { Name = MaterialName, Tint = Palette.Night };

    /// <summary>Feeds all screens below the stadium's root.</summary>
    public static void Install(Stadium stadium)
    {
        int width = GraphicsDevice.Current.IsRich ? RichWidth : PlainWidth;
        var picture = Texture.RenderTarget("Big screen", width, width * 9 / 16);
        var screens = stadium.Owner.AllBelow<MeshRenderer>(includeInactive: true).FindAll(ShowsLivePicture);
        foreach (var screen in screens) screen.SharedMaterial.With("_MainTex", picture).Tint = Exposure;

        // A long lens: the players are large enough to be known from the far end, and little of the crowd has to be drawn.
        var camera = new Camera { Target = picture, OnDemand = true, FieldOfView = 17 };
        camera.Background = stadium.camera?.Background ?? camera.Background;
        stadium.bigScreenCamera = new BigScreenCamera
        {
            CloseUpCameraPosition = stadium.Owner.Add(New("Big screen close-up").At(-3, 2.6f, 0).Turned(5, 90, 0)),
            PuckTrackingCameraPosition = new(-12, 14, 0),
        };
        var feed = new BigScreenFeed { Camera = camera, Screens = [.. screens.SelectMany(TrianglesOf)] };
        stadium.Owner.Add(New("Big screen camera", camera, stadium.bigScreenCamera, feed));
    }

    /// <summary>
    /// One mesh may hold screens at both ends of the building, and the box round all would never be out of view.
    /// </summary>
    static IEnumerable<Bounds> TrianglesOf(MeshRenderer screens)
    {
        var mesh = screens.Mesh!;
        return mesh.Indices.ToArray()
            .Select(index => screens.Owner.TransformPoint(mesh.Vertices[index].Position))
            .Chunk(3)
            .Select(corners => Bounds.Between(corners.Aggregate(Vector3.Min), corners.Aggregate(Vector3.Max)));
    }

    static bool ShowsLivePicture(Renderer renderer) => renderer.SharedMaterials is [{ Name: MaterialName }];
}

/*
 * Chooses and attaches a character's ground shadow through AddCharacterShadow. Projected shadows
 * add a shared shadow material to the character's own renderers, while blobs are a template's copy
 * that is given one of two meshes, each built on first use and then shared. The light and the
 * shadow material are looked up once, at construction, so the light must be in the scene by then.
 * CharacterShadowHipPosition keeps a blob with the hips where that is asked for.
 */
namespace ZazovaZido;

/// <summary>Gives characters a shadow on the ground: their own shape by day, a star of blobs under floodlights.</summary>
public sealed class CharacterShadow
{
    public enum DevicePerformance { PerformanceHigh, PerformanceMedium, PerformanceLow }

    public const string kShadowShader = "Tollmark/PlayerRendering/Ground Shadow MeshProjection";
    public const string LightName = "Directional Light", BlobName = "Shadow";

    const float kPlayerHeight = 2, kPlayerWidth = 0.4f;
    const int kNumberOfShadows = 4;

    static readonly float[] NightAngles = [60, 120, 240, 300];

    readonly Light? light = World.FindAll<Light>().Find(light => light.Owner.Name == LightName);
    readonly Material? shadowMaterial = Assets.Load<Material>(kShadowShader)?.Copy();

    public CharacterShadow()
    {
        if (shadowMaterial is null) Log.Info("Can't find shadow shader");
    }

    Mesh BlobMesh => field ??= MakeBlobMesh();
    Mesh NightMesh => field ??= MakeNightMesh();

    /// <summary>
    /// Cuts at the last underscore only: "Body_Arm_LOD0" gives "Body_Arm", and a name without an
    /// underscore comes back whole.
    /// </summary>
    public static string MakeNoLODName(string name) => name.LastIndexOf('_') is >= 0 and var end ? name[..end] : name;

    /// <summary>How far along the ground the shadow of something so high reaches.</summary>
    public static float calculateLightDistance(float height, Vector3 lightDirection) =>
        MathF.Max(MathF.Abs(lightDirection.X), MathF.Abs(lightDirection.Z)) * MathF.Abs(height / lightDirection.Y);

    /// <param name="generated">The objects of the character's meshes.</param>
    /// <param name="bonesRoot">Its first child is the hips.</param>
    public void AddCharacterShadow(SceneObject character, IEnumerable<SceneObject> generated, SceneObject bonesRoot,
        DevicePerformance performance, bool isDay, Template? blobTemplate, Template? nightTemplate, bool followHips)
    {
        // Low performance gets no shadow at all. High performance by day projects the real meshes;
        // medium by day gets the single blob. At night both get the star, or the single blob if
        // there is no night template.
        if (performance == DevicePerformance.PerformanceLow) return;
        var followed = followHips ? bonesRoot : null;
        if (isDay && performance == DevicePerformance.PerformanceHigh)
            foreach (var part in generated) AddProjectedShadow(part);
        else if (!isDay && nightTemplate is not null) AddBlob(character, nightTemplate, NightMesh, followed);
        else AddBlob(character, blobTemplate, BlobMesh, followed);
    }

    static void AddBlob(SceneObject character, Template? template, Mesh mesh, SceneObject? followedBones)
    {
        // The name marks a character that has its blob, so a second call adds nothing.
        if (character.Child(BlobName) is not null) return;
        if (template is null)
        {
            Log.Info("Can't find blob shadow");
            return;
        }
        var blob = template.Copy(character);
        blob.Name = BlobName;
        blob.Get<MeshRenderer>()?.Mesh = mesh;
        if (followedBones is not null)
            blob.At(0, blob.LocalPosition.Y, 0).Add(new CharacterShadowHipPosition { SkeletonRootBone = followedBones });
        blob.SetActive(true);
    }

    static Mesh MakeBlobMesh()
    {
        var mesh = new Mesh("Blob shadow");
        AddBlobQuad(mesh, Quaternion.Identity);
        return mesh;
    }

    static Mesh MakeNightMesh()
    {
        var mesh = new Mesh("Night shadow");
        // Each quad is tipped by 90 degrees and turned to its own angle. All share the origin at
        // their near edge, which makes the star.
        for (int i = 0; i < kNumberOfShadows; i++) AddBlobQuad(mesh, Rotations.Euler(90, NightAngles[i], 0));
        return mesh;
    }

    /// <summary>
    /// The quad is 0.8 wide, centred on its origin, and reaches 2 away from it: uv (0, 1) becomes
    /// the corner (-0.4, 2, 0) before the turn.
    /// </summary>
    static void AddBlobQuad(Mesh mesh, Quaternion turn)
    {
        // Indices count from the vertices already in the mesh, so the second quad of a star uses 4
        // to 7.
        int first = mesh.Vertices.Length;
        foreach (var uv in (ReadOnlySpan<Vector2>)[new(0, 1), new(1, 1), new(0, 0), new(1, 0)])
            mesh.Add(new(new Vector3((2 * uv.X - 1) * kPlayerWidth, uv.Y * kPlayerHeight, 0).Rotated(turn), uv, Color.White));
        mesh.AddTriangle(first, first + 3, first + 2);
        mesh.AddTriangle(first + 3, first, first + 1);
    }

    void AddProjectedShadow(SceneObject part)
    {
        if (shadowMaterial is null)
        {
            Log.Info("No shadow material");
            return;
        }
        // With light along (0.6, -0.8, 0) a height of 2 reaches 0.6 * 2.5 = 1.5. Without a light
        // the direction is straight up, which gives a reach of 0.
        float reach = calculateLightDistance(kPlayerHeight, light?.Owner.Forward ?? Vector3.UnitY);
        foreach (var renderer in part.AllBelow<Renderer>())
        {
            if (renderer.SharedMaterials is [])
            {
                Log.Info("skinRenderer has no materials?");
                return;
            }
            // The larger value is kept, so a reach that was already longer is not cut short.
            if (renderer is SkinnedMeshRenderer) renderer.ShadowReach = MathF.Max(renderer.ShadowReach, reach);
            if (!renderer.CastsShadow) renderer.SharedMaterials = [.. renderer.SharedMaterials, shadowMaterial];
        }
    }
}

/// <summary>Keeps a blob shadow under the hips of a character whom a clip carries away from his own place.</summary>
public sealed class CharacterShadowHipPosition : Component
{
    public required SceneObject SkeletonRootBone;

    Vector3 offset;

    SceneObject Hips => SkeletonRootBone.Children[0];

    /// <summary>
    /// The offset is taken once, in world space, so the blob follows the hips in all three axes but
    /// does not swing round them when the character turns.
    /// </summary>
    protected override void Started() => offset = Owner.Position - Hips.Position;
    protected override void LateStep() => Owner.Position = Hips.Position + offset;
}

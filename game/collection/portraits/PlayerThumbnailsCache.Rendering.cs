using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace ZazovaZido;

// How a portrait is taken. The cache stands in a diorama, so its camera sees nothing but the sitter.
public sealed partial class PlayerThumbnailsCache
{
    const float PoseSeconds = 1;

    /// <summary>So many times as many pixels a side has a portrait for a large screen.</summary>
    const float FinerScale = 1.5f;
    const int Channels = 4;

    /// <summary>Builds a player's look into the complete model, which has an animator for his pose.</summary>
    public required PlayerGenerator SkaterGenerator, GoalieGenerator;

    /// <summary>The cache's own, which it paints in each sitter's kit.</summary>
    public required Material KitMaterial, PadMaterial;
    public required Camera ThumbnailCamera;

    /// <summary>The camera looks at a point so far from the model's bone of this name.</summary>
    public required string CameraLookAtName;
    public Vector3 CameraLookAtOffset;

    /// <summary>Are shown in every portrait.</summary>
    public SceneObject[] AdditionalObjects = [];

    /// <summary>The camera's picture. A portrait is its middle, shrunk, which smooths the edges.</summary>
    public int RenderTextureWidth = 512, RenderTextureHeight = 512;

    /// <summary>How far one portrait may differ from the next, in degrees and metres.</summary>
    public float MaxPlayerRotateAdjust, MaxCameraXAdjust, MaxCameraYAdjust;
    public float MaxPlayerHeadIKWeight, MaxPlayerHeadIKXAdjust, MaxPlayerHeadIKYAdjust;

    /// <summary>A model for each look that has sat so far.</summary>
    readonly Dictionary<string, SceneObject> models = [];
    Vector3 cameraStart;
    byte[] picture = [];
    bool areFiner;

    float Scale => areFiner ? FinerScale : 1;

    /// <summary>Shows these parts of a model in a material.</summary>
    public static void EnableRenderers(SceneObject model, Material material, params ReadOnlySpan<string> paths)
    {
        model.SetActive(true);
        foreach (string path in paths) model.Child(path)?.Get<Renderer>()?.SharedMaterial = material;
    }

    internal static Vector3 Jitter(float mostX, float mostY) => new(Within(mostX), Within(mostY), 0);

    static float Within(float most) => Rng.Cosmetic.Range(-most, most);

    Texture? Render(PlayerData player, KitData? kit, int width, int height)
    {
        if (GraphicsDevice.Current is not { DrawNow: { } draw, Textures: { } memory }) return null;
        var model = ModelOf(player);
        Dress(model, kit);
        Pose(model);

        var target = SharedTarget();
        ThumbnailCamera.Target = target;
        ThumbnailCamera.Background = Color.Clear;
        ShowSet(model, true);
        draw(ThumbnailCamera);
        ShowSet(model, false);

        Array.Resize(ref picture, target.Width * target.Height * Channels);
        memory.Read(target, picture);
        var portrait = new Texture(TextureName(GetCacheID(player)), (int)(width * Scale), (int)(height * Scale));
        Shrink(target, portrait);
        return portrait;
    }

    /// <summary>Pictures that are still being decoded would hold up the frame.</summary>
    bool IsReady(in Request request)
    {
        if (GraphicsDevice.Current.Textures is not { } memory || !MustSit(request)) return true;
        if (!models.TryGetValue(request.Sitter!.Appearance.PlayerType, out var model)) return false;
        bool ready = request.Kit is null || memory.Prepare(TextureOf(request.Kit));
        foreach (var renderer in model.AllBelow<Renderer>(includeInactive: true))
            foreach (var material in renderer.SharedMaterials)
                foreach (var texture in material.Textures) ready &= memory.Prepare(texture);
        return ready;
    }

    bool MustSit(in Request request) =>
        request.Sitter is { } sitter && !portraits.ContainsKey(GetCacheID(sitter)) && StoredFile(GetCacheID(sitter)) is null;

    /// <summary>One model in a frame, for the first request that lacks his.</summary>
    void ReadyNextLook()
    {
        foreach (var request in requests)
        {
            if (request.Sitter is not { } sitter || models.ContainsKey(sitter.Appearance.PlayerType)) continue;
            if (!MustSit(request)) continue;
            ModelOf(sitter);
            IsReady(request);
            return;
        }
    }

    static Texture TextureOf(KitData kit) => Assets.RequireFile<Texture>($"Kits/{kit.KitTextureName}");

    SceneObject ModelOf(PlayerData player)
    {
        string look = player.Appearance.PlayerType;
        if (models.TryGetValue(look, out var known)) return known;

        var generator = player.position.IsGoalie() ? GoalieGenerator : SkaterGenerator;
        var model = generator.GeneratePrefab(player, 0, [KitMaterial], [PadMaterial],
            reflectCubemap: null, Owner, PlayerCollectionController.SkinType.None);
        PlayerGenerator.FindStick(model)?.SetActive(false);
        model.Add(new PlayerThumbnailsCacheIK { Cache = this });

        // Until he sits he would stand in front of whoever does.
        model.SetActive(false);
        models[look] = model;
        return model;
    }

    void Dress(SceneObject model, KitData? kit)
    {
        if (kit is not null)
        {
            KitMaterial.MainTexture = TextureOf(kit);
            TeamGenerator.Colourise(KitMaterial, kit.BaseColour, kit.SecondColour);
            TeamGenerator.Colourise(PadMaterial, kit.BaseColour, kit.SecondColour);
        }
        EnableRenderers(model, KitMaterial, CharacterSubDefinition.Kit);
        EnableRenderers(model, PadMaterial, CharacterSubDefinition.Pad);
    }

    void Pose(SceneObject model)
    {
        var camera = ThumbnailCamera.Owner;
        camera.Position = cameraStart + Jitter(MaxCameraXAdjust, MaxCameraYAdjust);
        model.Rotation = Rotations.Euler(0, Within(MaxPlayerRotateAdjust), 0);
        model.Get<Animator>()!.Evaluate(PoseSeconds);
        var bone = model.Named(CameraLookAtName) ?? throw new ContentException($"{model} has no \"{CameraLookAtName}\".");
        camera.LookAt(bone.Position + CameraLookAtOffset);
    }

    void ShowSet(SceneObject model, bool shown)
    {
        model.SetActive(shown);
        ThumbnailCamera.Owner.SetActive(shown);
        foreach (var thing in AdditionalObjects) thing.SetActive(shown);
    }

    /// <summary>After the window has become much larger or smaller, what was taken before is forgotten.</summary>
    void FollowScreen()
    {
        bool wanted = GraphicsDevice.Current.IsRich && Canvas.UsualPixelsPerUnit > Texture.MostEnlargement;
        if (wanted == areFiner) return;
        areFiner = wanted;

        // Whoever shows one may keep it.
        FreeUnusedThumbnails();
        portraits.Clear();
    }

    /// <summary>It only ever grows.</summary>
    Texture SharedTarget()
    {
        int width = (int)(RenderTextureWidth * Scale), height = (int)(RenderTextureHeight * Scale);
        var old = Shared.RenderTexture;
        if (old?.Width >= width && old.Height >= height) return old;
        old?.Release();
        Shared.RenderTexture = Texture.RenderTarget("Portraits",
            Math.Max(width, old?.Width ?? 0), Math.Max(height, old?.Height ?? 0));
        return Shared.RenderTexture;
    }

    /// <summary>Each pixel is the mean of a square in the camera's picture, which has premultiplied alpha.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Shrink(Texture target, Texture portrait)
    {
        int side = Math.Min(target.Width / portrait.Width, target.Height / portrait.Height);
        if (side == 0) throw new ContentException($"The {this} takes no portraits larger than its render texture.");
        int left = (target.Width - side * portrait.Width) / 2, top = (target.Height - side * portrait.Height) / 2;
        var from = MemoryMarshal.Cast<byte, Pixel>(picture.AsSpan());
        var into = MemoryMarshal.Cast<byte, Pixel>(portrait.Pixels.AsSpan());
        for (int y = 0; y < portrait.Height; y++)
        {
            var row = from[((top + y * side) * target.Width + left)..];
            for (int x = 0; x < portrait.Width; x++) into[y * portrait.Width + x] = Mean(row[(x * side)..], side, target.Width);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static Pixel Mean(ReadOnlySpan<Pixel> square, int side, int rowLength)
    {
        var sum = Vector4.Zero;
        for (int row = 0; row < side; row++)
            foreach (var pixel in square.Slice(row * rowLength, side)) sum += new Vector4(pixel.R, pixel.G, pixel.B, pixel.A);
        if (sum.W == 0) return default;
        var straight = Vector4.Min(sum / sum.W, Vector4.One) * byte.MaxValue;
        return new((byte)straight.X, (byte)straight.Y, (byte)straight.Z, (byte)(sum.W / (side * side)));
    }

    void ReleaseModels()
    {
        foreach (var model in models.Values) ModelHelpers.ReleaseCombinedMeshes(model);
        models.Clear();
    }

    readonly record struct Pixel(byte R, byte G, byte B, byte A);
}

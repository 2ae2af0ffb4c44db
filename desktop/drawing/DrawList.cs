namespace Blueline.Desktop;

/// <summary>What one camera has to draw, culled and in order.</summary>
sealed class DrawList(Painter painter)
{
    /// <summary>A render target with fewer rows than this shows things as if they were farther away.</summary>
    const float UsualRows = 720;

    public readonly List<Item> Opaque = [], Blended = [];

    /// <summary>The extra draws of effects, before the opaque and after the blended.</summary>
    public readonly List<Item> First = [], Last = [];

    /// <summary>What throws a shadow or is mirrored.</summary>
    public readonly List<Item> OnGround = [];

    /// <summary>Also what is switched off, empty or out of sight.</summary>
    public bool TakesEverything;

    /// <param name="coarseOnGround">Shadows and mirror images take the farthest level of detail, wherever they are.</param>
    public void Collect(Camera camera, bool coarseOnGround)
    {
        Opaque.Clear();
        Blended.Clear();
        OnGround.Clear();
        First.Clear();
        Last.Clear();
        if (TakesEverything) AddEverything(camera);
        else AddVisible(camera, coarseOnGround);
        Opaque.Sort(static (a, b) => a.Compare(b, a.Distance.CompareTo(b.Distance)));
        Blended.Sort(static (a, b) => a.Compare(b, b.Distance.CompareTo(a.Distance)));
    }

    /// <summary>Holds a thing's mirror image and its shadow.</summary>
    static Bounds OnGroundBounds(in Bounds bounds, float reach) =>
        new(bounds.Center with { Y = -bounds.Center.Y }, bounds.Extents + new Vector3(reach, 1, reach));

    void AddEverything(Camera camera)
    {
        foreach (var renderer in World.FindAll<Renderer>(includeInactive: true))
        {
            foreach (var material in renderer.SharedMaterials) painter.Foresee(material);
            var mesh = renderer.MeshFor(camera) ?? Mesh.Quad;
            Add(camera, renderer, mesh, 0, seen: true, renderer.CastsShadow || renderer.Reflected);
            foreach (var (material, instead) in renderer.Foreseen)
            {
                Last.Add(new(renderer, mesh, 0, material, 0, 0));
                if (instead && renderer.Reflected) OnGround.Add(Last[^1]);
            }
        }
    }

    void AddVisible(Camera camera, bool coarseOnGround)
    {
        var frustum = camera.Frustum;
        var eye = camera.Owner.Position;
        float zoom = camera.Orthographic ? float.MaxValue : camera.Projection.M22 / Renderer.UsualZoom;
        var settings = GraphicsDevice.Current;
        bool isRich = settings.IsRich;
        var diorama = Diorama.Around(camera);

        // A view in a menu that has fewer rows for want of time is still seen as large, and from close up.
        float usualRows = diorama is null ? UsualRows : UsualRows * settings.SceneScale;
        if (camera.Target is { } target) zoom *= MathF.Min(target.Height / usualRows, 1);
        foreach (var renderer in World.Running<Renderer>())
        {
            if (Diorama.Around(renderer) != diorama) continue;
            if ((camera.LayerMask & 1 << renderer.Owner.Layer) == 0 || ShowsPictureOf(camera, renderer)) continue;
            foreach (var material in renderer.SharedMaterials) painter.Foresee(material);
            var bounds = renderer.WorldBounds;
            float distance = Vector3.Distance(bounds.Center, eye), apparent = distance / zoom / settings.LodBias;
            if (renderer.LodGroup is { } levels) apparent = MathF.Max(apparent, levels.StartOf(settings.FinestLodLevel));
            var (min, max) = (isRich ? null : renderer.PlainDistances) ?? (renderer.MinDistance, renderer.MaxDistance);
            bool isLevel = apparent >= min && apparent < max;
            bool seen = isLevel && frustum.Touches(bounds);
            bool onGround = (renderer.CastsShadow || renderer.Reflected)
                && (coarseOnGround ? float.IsInfinity(renderer.MaxDistance) : isLevel)
                && frustum.Touches(OnGroundBounds(bounds, renderer.ShadowReach));
            if ((seen || onGround) && renderer.MeshFor(camera) is { } mesh) Add(camera, renderer, mesh, distance, seen, onGround);
        }
    }

    /// <summary>A picture can't be read while it is drawn.</summary>
    static bool ShowsPictureOf(Camera camera, Renderer renderer) =>
        camera.Target is not null && renderer.SharedMaterials is [var first, ..] && first.MainTexture == camera.Target;

    void Add(Camera camera, Renderer renderer, Mesh mesh, float distance, bool seen, bool onGround)
    {
        for (int slot = 0; slot < Math.Min(mesh.PartCount, renderer.SharedMaterials.Length); slot++)
        {
            var material = renderer.SharedMaterials[slot];
            var item = new Item(renderer, mesh, slot, material, distance, Opaque.Count + Blended.Count);
            if (seen) (material.Blend == Blend.Opaque ? Opaque : Blended).Add(item);
            if (onGround) OnGround.Add(item);
            if (seen) AddExtraDraws(camera, item);
        }
    }

    void AddExtraDraws(Camera camera, in Item item)
    {
        foreach (var draw in item.Renderer.ExtraDraws)
            if (draw.Camera is null || draw.Camera == camera)
                (draw.When == ExtraDraw.Moment.BeforeOpaque ? First : Last).Add(item with { Material = draw.Material });
    }

    /// <summary>One part of a mesh. Its number keeps the order of equals from changing between frames.</summary>
    public readonly record struct Item(Renderer Renderer, Mesh Mesh, int Slot, Material Material, float Distance, int Number)
    {
        public bool IsSkinned => Renderer is SkinnedMeshRenderer;
        public bool ShowsRenderTarget => Material.MainTexture is { IsRenderTarget: true };

        public void Draw(Painter painter, Material? instead = null) => painter.Draw(Renderer, Mesh, Slot, instead ?? Material);

        public int Compare(in Item other, int byDistance) =>
            Material.Order != other.Material.Order ? Material.Order - other.Material.Order
            : byDistance != 0 ? byDistance : Number - other.Number;
    }
}

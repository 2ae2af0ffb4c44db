using System.Diagnostics;

namespace ZazovaZido;

/// <summary>Takes the portraits for the club's cards, a few in a frame, and keeps each while somebody shows it.</summary>
public sealed partial class PlayerThumbnailsCache : Component
{
    /// <summary>A hold on a portrait. Whoever receives one disposes of it when he shows its sprite no longer.</summary>
    public sealed class PlayerThumbnail : IDisposable
    {
        readonly PlayerThumbnailsCache cache;
        readonly Portrait portrait;
        bool disposed;

        internal PlayerThumbnail(PlayerThumbnailsCache cache, Portrait portrait)
        {
            this.cache = cache;
            this.portrait = portrait;
            portrait.Holders++;
        }

        public int CacheID => portrait.CacheID;
        public Texture Texture => Sprite.Texture;
        public Sprite Sprite => portrait.Sprite;
        public bool TryFreeOnDispose { get; set; }

        public void Store() => cache.StoreThumbnail(CacheID);

        public void Dispose()
        {
            if (disposed) return;
            disposed = true;
            portrait.Holders--;
            if (TryFreeOnDispose || cache.portraits.Count > cache.CacheSizeBeforeFreeUnused) cache.FreeUnusedThumbnail(CacheID);
        }

        public override int GetHashCode() => CacheID;
        public override string ToString() => Texture.Name;
    }

    internal sealed class Portrait(int cacheID, Sprite sprite)
    {
        public readonly int CacheID = cacheID;
        public readonly Sprite Sprite = sprite;
        public int Holders;

        /// <summary>Its file holds this very picture.</summary>
        public bool IsStored;
    }

    /// <param name="Sitter">Whose portrait it may have to take.</param>
    readonly record struct Request(Action Serve, PlayerData? Sitter = null, KitData? Kit = null);

    /// <summary>What all caches have in common.</summary>
    sealed class Registry
    {
        public readonly Dictionary<string, PlayerThumbnailsCache> Caches = [];
        public Texture? RenderTexture;
    }

    /// <summary>After this much of a frame, the next sitters wait for another.</summary>
    static readonly TimeSpan LongestSitting = TimeSpan.FromMilliseconds(4);

    public int QueuedThumbnailsPerFrame = 1;
    public int CacheSizeBeforeFreeUnused = 16;

    readonly Dictionary<int, Portrait> portraits = [];
    readonly Queue<Request> requests = [];

    static Registry Shared => World.Shared<Registry>();

    /// <summary>A cache is known by the name of its object.</summary>
    public static PlayerThumbnailsCache? GetCache(string name) => Shared.Caches.GetValueOrDefault(name);

    public static int GetCacheID(PlayerData player) => player.PlayerId;

    /// <summary>Answers at once with a portrait that is in memory, and otherwise when the request's turn has come.</summary>
    public void GetThumbnail(PlayerData player, KitData? kit, int width, int height, Action<PlayerThumbnail?> answer)
    {
        FollowScreen();
        if (GetCachedThumbnail(player) is { } known) answer(known);
        else requests.Enqueue(new(() => answer(GetThumbnailImmediate(player, kit, width, height)), player, kit));
    }

    /// <summary>From memory, from its file, or taken now. Without a window none can be taken.</summary>
    public PlayerThumbnail? GetThumbnailImmediate(PlayerData player, KitData? kit, int width, int height)
    {
        FollowScreen();
        if (GetCachedThumbnail(player) is { } known) return known;
        if (portraits.Count >= CacheSizeBeforeFreeUnused) FreeUnusedThumbnails();

        int id = GetCacheID(player);
        var stored = Load(id);
        if ((stored ?? Render(player, kit, width, height)) is not { } texture) return null;
        portraits[id] = new(id, new(texture)) { IsStored = stored is not null };
        return GetCachedThumbnail(id);
    }

    public PlayerThumbnail? GetCachedThumbnail(PlayerData player) => GetCachedThumbnail(GetCacheID(player));
    public PlayerThumbnail? GetCachedThumbnail(int cacheId) =>
        portraits.TryGetValue(cacheId, out var portrait) ? new(this, portrait) : null;

    public void FreeUnusedThumbnail(PlayerData player) => FreeUnusedThumbnail(GetCacheID(player));

    public void FreeUnusedThumbnail(int cacheId)
    {
        if (portraits.GetValueOrDefault(cacheId) is not { Holders: 0 } portrait) return;
        portrait.Sprite.Texture.Release();
        portraits.Remove(cacheId);
    }

    public void FreeUnusedThumbnails()
    {
        foreach (int id in portraits.Keys.ToArray()) FreeUnusedThumbnail(id);
    }

    /// <summary>Also those that are still held.</summary>
    public void FreeAllThumbnails()
    {
        foreach (var portrait in portraits.Values) portrait.Sprite.Texture.Release();
        portraits.Clear();
    }

    /// <summary>The rate changes when the requests so far have been served.</summary>
    public void SetThumbnailsPerFrameDelayed(int count) => requests.Enqueue(new(() => QueuedThumbnailsPerFrame = count));

    protected override void Created()
    {
        cameraStart = ThumbnailCamera.Owner.Position;
        Shared.Caches[Owner.Name] = this;
    }

    protected override void Step()
    {
        long start = Stopwatch.GetTimestamp();
        for (int served = 0; served < QueuedThumbnailsPerFrame && requests.Count > 0; served++)
        {
            if (served > 0 && Stopwatch.GetElapsedTime(start) > LongestSitting) return;
            if (!IsReady(requests.Peek()))
            {
                // A look is built only at the start of a frame.
                if (served > 0) return;
                ReadyNextLook();
                if (!IsReady(requests.Peek())) return;
            }
            requests.Dequeue().Serve();
        }
    }

    protected override void Destroyed()
    {
        FreeAllThumbnails();
        ReleaseModels();
        if (GetCache(Owner.Name) == this) Shared.Caches.Remove(Owner.Name);
        Shared.RenderTexture?.Release();
        Shared.RenderTexture = null;
    }

    static string TextureName(int cacheId) => $"{cacheId}-thumbnail";
}

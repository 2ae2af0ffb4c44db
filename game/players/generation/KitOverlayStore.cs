namespace ZazovaZido;

/// <summary>Painting a team's overlay takes longer than a frame, so all who dress players alike share one, until the last lets go.</summary>
sealed class KitOverlayStore
{
    readonly Dictionary<string, (Texture Texture, int Holders)> overlays = [];

    public static KitOverlayStore Current => World.Shared<KitOverlayStore>();

    /// <param name="content">All that tells this overlay from others.</param>
    public Texture Take(string content, Func<Texture> make)
    {
        var (texture, holders) = overlays.TryGetValue(content, out var known) ? known : (make(), 0);
        overlays[content] = (texture, holders + 1);
        return texture;
    }

    public void LetGo(string content)
    {
        var (texture, holders) = overlays[content];
        if (holders > 1) overlays[content] = (texture, holders - 1);
        else
        {
            texture.Release();
            overlays.Remove(content);
        }
    }
}

namespace Blueline.Desktop;

/// <summary>
/// Knows where the rich class shows a picture enlarged and has a finer version of it, and frees those that were not needed for a
/// while.
/// </summary>
sealed class FinerPictures(ITextureMemory memory)
{
    /// <summary>Long enough to come back to a menu that was left for another.</summary>
    const float SecondsKept = 30;

    readonly Dictionary<Texture, float> lastNeeded = [];

    /// <param name="triangle">One of those that show the picture.</param>
    public Texture? NeededFor(Texture? picture, ReadOnlySpan<UiVertex> triangle)
    {
        if (picture is null || !GraphicsDevice.Current.IsRich || !IsEnlarged(picture, triangle)) return null;
        if (picture.Finer is not { } finer) return null;
        lastNeeded[finer] = Time.SinceStart;
        return finer;
    }

    public void FreeOthers()
    {
        foreach (var (finer, needed) in lastNeeded)
        {
            if (Time.SinceStart - needed < SecondsKept) continue;
            memory.Release(finer);
            lastNeeded.Remove(finer);
        }
    }

    // By its longer side, as a card that turns is narrow for a moment.
    static bool IsEnlarged(Texture picture, ReadOnlySpan<UiVertex> triangle) =>
        IsEnlarged(picture, triangle[0], triangle[1]) || IsEnlarged(picture, triangle[1], triangle[2]);

    static bool IsEnlarged(Texture picture, in UiVertex from, in UiVertex to) =>
        Vector2.Distance(from.Position, to.Position) > Texture.MostEnlargement * ((to.Uv - from.Uv) * picture.Size).Length();
}

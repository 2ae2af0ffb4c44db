namespace Blueline.Desktop;

/// <summary>
/// Knows where the rich class shows a picture enlarged and has a finer version of it, and frees those that were not needed for a
/// while.
/// </summary>
sealed class FinerPictures(ITextureMemory memory)
{
    /// <summary>Long enough to come back to a menu that was left for another.</summary>
    const float SecondsKept = 30;

    /// <summary>When each picture was last enlarged.</summary>
    readonly Dictionary<Texture, float> lastNeeded = [];

    /// <summary>What pulses about the limit would flicker, so a finer version is taken at any size until it is freed.</summary>
    /// <param name="triangle">One of those that show the picture.</param>
    public Texture? NeededFor(Texture? picture, ReadOnlySpan<UiVertex> triangle)
    {
        if (picture is null || !GraphicsDevice.Current.IsRich) return null;
        if (IsEnlarged(picture, triangle) && picture.Finer is not null) lastNeeded[picture] = Time.SinceStart;
        return lastNeeded.ContainsKey(picture) ? picture.Finer : null;
    }

    public void FreeOthers()
    {
        foreach (var (picture, needed) in lastNeeded)
        {
            if (Time.SinceStart - needed < SecondsKept) continue;
            memory.Release(picture.Finer!);
            lastNeeded.Remove(picture);
        }
    }

    // By its longer side, as a card that turns is narrow for a moment.
    static bool IsEnlarged(Texture picture, ReadOnlySpan<UiVertex> triangle) =>
        IsEnlarged(picture, triangle[0], triangle[1]) || IsEnlarged(picture, triangle[1], triangle[2]);

    static bool IsEnlarged(Texture picture, in UiVertex from, in UiVertex to) =>
        Vector2.Distance(from.Position, to.Position) > Texture.MostEnlargement * ((to.Uv - from.Uv) * picture.Size).Length();
}

namespace ZazovaZido;

/// <summary>Numbered zones of a texture that lie in one line.</summary>
public sealed record RemapZoneStrip(Vector2 InitialOffset = default, Vector2 Offset = default)
{
    public Vector2 GetRemapVector(int index) => InitialOffset + index * Offset;
}

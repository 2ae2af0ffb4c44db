namespace ZazovaZido;

/// <summary>Numbered zones of a texture that lie in rows.</summary>
public sealed record RemapZoneGrid(Vector2 InitialOffset = default, Vector2 Offset = default, int ColumnCount = 1)
{
    public Vector2 GetRemapVector(int index) => InitialOffset + Offset * new Vector2(index % ColumnCount, index / ColumnCount);
}

/// <summary>Numbered zones of a texture that lie in one line.</summary>
public sealed record RemapZoneStrip(Vector2 InitialOffset = default, Vector2 Offset = default)
{
    public Vector2 GetRemapVector(int index) => InitialOffset + index * Offset;
}

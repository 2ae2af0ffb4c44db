namespace Blueline.Engine;

/// <summary>Cells of one size, row by row from the top left.</summary>
public sealed class GridLayout : Layout
{
    // A width that was measured for so many columns must hold them, also after rounding.
    const float Slack = 0.01f;

    public required Vector2 CellSize;
    public Vector2 Gap;

    /// <summary>Without a number, as many as fit.</summary>
    public int? Columns;

    /// <summary>Towards which point of the box the block of cells is packed.</summary>
    public Vector2 Align = Anchor.Top;

    Vector2 Pitch => CellSize + Gap;

    protected override float WidthOf(List<UiRect> boxes) => BlockSize(Columns ?? boxes.Count, rows: 1).X;

    protected override float HeightOf(List<UiRect> boxes, float width) =>
        BlockSize(columns: 1, RowsFor(boxes, ColumnsIn(width))).Y;

    protected override void Arrange(List<UiRect> boxes, Rect area)
    {
        int columns = ColumnsIn(area.Width);
        var block = BlockSize(columns, RowsFor(boxes, columns));
        var corner = area.Min + (area.Size - block) * Align;
        float firstRow = corner.Y + block.Y - CellSize.Y;
        for (int i = 0; i < boxes.Count; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            boxes[i].Slot = new(corner.X + column * Pitch.X, firstRow - row * Pitch.Y, CellSize.X, CellSize.Y);
        }
    }

    int ColumnsIn(float width) => Math.Max(Columns ?? (int)((width + Gap.X + Slack) / Pitch.X), 1);
    Vector2 BlockSize(int columns, int rows) => Vector2.Max(new Vector2(columns, rows) * Pitch - Gap, Vector2.Zero);
    static int RowsFor(List<UiRect> boxes, int columns) => (boxes.Count + columns - 1) / columns;
}

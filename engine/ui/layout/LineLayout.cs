namespace Blueline.Engine;

/// <summary>
/// A row or a column. Along the line a box takes its own size, or else what its content needs; those that grow share what
/// is left, and where room is short, those without a size of their own give way. Across the line a box fills it, unless
/// it has been given a size.
/// </summary>
public sealed class LineLayout : Layout
{
    public bool Vertical;
    public float Gap;

    /// <summary>Towards which point of the box the members are packed.</summary>
    public Vector2 Align = Anchor.Center;

    /// <summary>How the length of the line is shared out.</summary>
    readonly record struct Shares(float PerGrowth, float Squeeze, float Spare);

    protected override float WidthOf(List<UiRect> boxes)
    {
        if (!Vertical) return LengthOf(boxes, breadth: 0);
        float widest = 0;
        foreach (var box in boxes) widest = MathF.Max(widest, box.PreferredWidth);
        return widest;
    }

    protected override float HeightOf(List<UiRect> boxes, float width)
    {
        if (Vertical) return LengthOf(boxes, width);
        var shares = Share(boxes, width, breadth: 0);
        float highest = 0;
        foreach (var box in boxes) highest = MathF.Max(highest, box.PreferredHeight(Granted(box, shares, breadth: 0)));
        return highest;
    }

    protected override void Arrange(List<UiRect> boxes, Rect area)
    {
        if (Vertical) ArrangeColumn(boxes, area);
        else ArrangeRow(boxes, area);
    }

    void ArrangeRow(List<UiRect> boxes, Rect area)
    {
        var shares = Share(boxes, area.Width, area.Height);
        float left = area.X + shares.Spare * Align.X;
        foreach (var box in boxes)
        {
            float width = Granted(box, shares, area.Height);
            float height = box.SpansHeight ? area.Height : box.PreferredHeight(width);
            box.Slot = new(left, area.Y + (area.Height - height) * Align.Y, width, height);
            left += width + Gap;
        }
    }

    void ArrangeColumn(List<UiRect> boxes, Rect area)
    {
        var shares = Share(boxes, area.Height, area.Width);
        float top = area.Max.Y - shares.Spare * (1 - Align.Y);
        foreach (var box in boxes)
        {
            float width = WidthInColumn(box, area.Width);
            float height = Granted(box, shares, area.Width);
            box.Slot = new(area.X + (area.Width - width) * Align.X, top - height, width, height);
            top -= height + Gap;
        }
    }

    // Boxes that grow keep their proportions, so the neediest of them decides for all.
    float LengthOf(List<UiRect> boxes, float breadth)
    {
        float length = Gaps(boxes), growth = 0, perGrowth = 0;
        foreach (var box in boxes)
        {
            growth += box.Growth;
            if (box.Growth > 0) perGrowth = MathF.Max(perGrowth, Wanted(box, breadth) / box.Growth);
            else length += Wanted(box, breadth);
        }
        return length + growth * perGrowth;
    }

    Shares Share(List<UiRect> boxes, float length, float breadth)
    {
        float room = length - Gaps(boxes), yielding = 0, growth = 0;
        foreach (var box in boxes)
        {
            if (box.Growth > 0) growth += box.Growth;
            else if (HasOwnLength(box)) room -= Wanted(box, breadth);
            else yielding += Wanted(box, breadth);
        }
        float spare = room - yielding;
        if (spare < 0 && room > 0) return new(PerGrowth: 0, Squeeze: room / yielding, Spare: 0);
        if (spare > 0 && growth > 0) return new(PerGrowth: spare / growth, Squeeze: 1, Spare: 0);
        return new(PerGrowth: 0, Squeeze: 1, spare);
    }

    float Granted(UiRect box, Shares shares, float breadth)
    {
        if (box.Growth > 0) return box.Growth * shares.PerGrowth;
        return Wanted(box, breadth) * (HasOwnLength(box) ? 1 : shares.Squeeze);
    }

    float Wanted(UiRect box, float breadth) =>
        Vertical ? box.PreferredHeight(WidthInColumn(box, breadth)) : box.PreferredWidth;

    static float WidthInColumn(UiRect box, float room)
    {
        if (box.SpansWidth) return room;
        return box.HasOwnWidth ? box.Size.X : MathF.Min(box.PreferredWidth, room);
    }

    bool HasOwnLength(UiRect box) => Vertical ? box.HasOwnHeight : box.HasOwnWidth;
    float Gaps(List<UiRect> boxes) => Gap * Math.Max(boxes.Count - 1, 0);
}

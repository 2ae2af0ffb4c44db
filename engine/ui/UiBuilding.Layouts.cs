namespace Blueline.Engine;

// Boxes that arrange their children, and what a child may ask of them.
public static partial class UiBuilding
{
    /// <summary>In place of a width or height: as much as the content needs.</summary>
    public const float Auto = 0;

    public static SceneObject Row(float gap, params ReadOnlySpan<IPart> parts) =>
        Box("Row", new LineLayout { Gap = gap }).With(parts);

    public static SceneObject Column(float gap, params ReadOnlySpan<IPart> parts) =>
        Box("Column", new LineLayout { Gap = gap, Vertical = true }).With(parts);

    /// <summary>As many cells in a row as fit.</summary>
    public static SceneObject Grid(Vector2 cellSize, float gap, params ReadOnlySpan<IPart> parts) =>
        Box("Grid", new GridLayout { CellSize = cellSize, Gap = new(gap) }).With(parts);

    /// <summary>Takes the room that is left in a row or column, and so pushes its neighbours apart.</summary>
    public static SceneObject Spacer() => Box("Spacer").Growing();

    extension(SceneObject thing)
    {
        /// <summary>Keeps the children of a row, column or grid from its edges.</summary>
        public SceneObject Padded(float left, float bottom, float right, float top)
        {
            Required<Layout>(thing).Padding = new(left, bottom, right, top);
            return thing;
        }

        public SceneObject Padded(float horizontal, float vertical) => thing.Padded(horizontal, vertical, horizontal, vertical);
        public SceneObject Padded(float all) => thing.Padded(all, all);

        /// <summary>Packs the children of a row or column towards a point of it, in place of the middle.</summary>
        public SceneObject Aligned(Vector2 anchor)
        {
            Required<LineLayout>(thing).Align = anchor;
            return thing;
        }

        /// <summary>Takes so many shares of the room that is left in its row or column.</summary>
        public SceneObject Growing(float shares = 1)
        {
            thing.Rect.Growth = shares;
            return thing;
        }

        /// <summary>Gives it a width and leaves its height alone.</summary>
        public SceneObject Wide(float width)
        {
            var rect = thing.Rect;
            rect.AnchorMin.X = rect.AnchorMax.X = rect.Pivot.X;
            rect.Size.X = width;
            return thing;
        }

        /// <summary>Gives it a height and leaves its width alone.</summary>
        public SceneObject High(float height)
        {
            var rect = thing.Rect;
            rect.AnchorMin.Y = rect.AnchorMax.Y = rect.Pivot.Y;
            rect.Size.Y = height;
            return thing;
        }
    }

    static T Required<T>(SceneObject thing) where T : class =>
        thing.Get<T>() ?? throw new ContentException($"{thing.Path} has no {typeof(T).Name}.");
}

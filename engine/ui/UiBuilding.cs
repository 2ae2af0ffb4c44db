namespace Blueline.Engine;

/// <summary>The words in which screens are written: <c>Column(8, heading, Row(8, yes, no)).Sized(400, Auto)</c>.</summary>
public static partial class UiBuilding
{
    /// <summary>A canvas that is at least 1280 by 720 units large on any screen.</summary>
    public static SceneObject Screen(string name, int order, params ReadOnlySpan<IPart> parts) =>
        Box(name, new Canvas { SortOrder = order, ScaleMode = ScaleMode.ScaleWithScreenSize }).With(parts);

    /// <summary>A rectangle that fills its parent until it is placed.</summary>
    public static SceneObject Box(string name, params ReadOnlySpan<IPart> parts) => Building.New(name, new UiRect()).With(parts);

    extension(SceneObject thing)
    {
        public UiRect Rect => thing.Get<UiRect>() ?? throw new InvalidOperationException($"{thing.Path} is no box of a canvas.");

        /// <summary>Pins the same point of the box to that point of its parent, moved by x and y.</summary>
        public SceneObject Place(Vector2 anchor, float x, float y, float width, float height)
        {
            var rect = thing.Rect;
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = anchor;
            rect.Position = new(x, y);
            rect.Size = new(width, height);
            return thing;
        }

        public SceneObject Place(float x, float y, float width, float height) => thing.Place(Anchor.Center, x, y, width, height);
        public SceneObject Sized(float width, float height) => thing.Place(0, 0, width, height);
        public SceneObject Sized(Vector2 size) => thing.Sized(size.X, size.Y);

        /// <summary>Spans the parent's width, at its bottom (0), middle or top (1).</summary>
        public SceneObject Across(float anchorY, float y, float height)
        {
            var rect = thing.Place(new Vector2(0.5f, anchorY), 0, y, 0, height).Rect;
            rect.AnchorMin.X = 0;
            rect.AnchorMax.X = 1;
            return thing;
        }

        /// <summary>Fills the parent but for margins; negative ones reach beyond it.</summary>
        public SceneObject Inset(float left, float bottom, float right, float top)
        {
            var rect = thing.Rect;
            rect.AnchorMin = Vector2.Zero;
            rect.AnchorMax = Vector2.One;
            rect.OffsetMin = new(left, bottom);
            rect.OffsetMax = new(-right, -top);
            return thing;
        }

        public SceneObject Inset(float horizontal, float vertical) => thing.Inset(horizontal, vertical, horizontal, vertical);
        public SceneObject Inset(float margin) => thing.Inset(margin, margin);

        public SceneObject Pivoted(Vector2 pivot)
        {
            thing.Rect.Pivot = pivot;
            return thing;
        }

        public SceneObject Rotated(float degrees)
        {
            thing.Rect.Rotation = degrees;
            return thing;
        }

        public SceneObject Slanted(float slant)
        {
            thing.Rect.Slant = slant;
            return thing;
        }

        /// <summary>Swaps left and right of a placed box, and leaves it where it is.</summary>
        public SceneObject Mirrored()
        {
            thing.Rect.Scale.X = -thing.Rect.Scale.X;
            thing.Rect.Pivot.X = 1 - thing.Rect.Pivot.X;
            return thing;
        }

        /// <summary>Lets the pointer stop at the graphic of this box.</summary>
        public SceneObject CatchingPointer()
        {
            Required<Graphic>(thing).CatchesPointer = true;
            return thing;
        }

        /// <summary>Names the widget that is selected when this focus scope opens, in place of its first.</summary>
        public SceneObject StartingAt(Widget widget)
        {
            Required<FocusScope>(thing).Default = widget;
            return thing;
        }

        /// <summary>Marks a button whose press spends, sells or throws away at once: see <see cref="Widget.Costs"/>.</summary>
        public SceneObject Costing()
        {
            Required<Widget>(thing).Costs = true;
            return thing;
        }

        /// <summary>Hands out the object, so that a component can be told of it further down the page.</summary>
        public SceneObject Keep(out SceneObject kept)
        {
            kept = thing;
            return thing;
        }

        /// <summary>Hands out the first component of a type at or below the object.</summary>
        public SceneObject Take<T>(out T component) where T : class?
        {
            component = thing.Subtree().SelectMany(part => part.Components).OfType<T>().FirstOrDefault()
                ?? throw new ContentException($"{thing.Path} has no {typeof(T).Name}.");
            return thing;
        }
    }
}

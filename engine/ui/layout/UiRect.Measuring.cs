namespace Blueline.Engine;

// How much room a box would like. While the canvases are laid out, each answer is worked out once.
public sealed partial class UiRect
{
    readonly Ui ui = Ui.Current;
    (long Pass, float Width) knownWidth;
    (long Pass, float Width, float Height) knownHeight;

    /// <summary>Its anchors lie apart, so that its size follows its parent's.</summary>
    public bool SpansWidth => AnchorMin.X != AnchorMax.X;
    public bool SpansHeight => AnchorMin.Y != AnchorMax.Y;

    public bool HasOwnWidth => !SpansWidth && Size.X != 0;
    public bool HasOwnHeight => !SpansHeight && Size.Y != 0;

    /// <summary>Its own width if it has one, else what its content needs.</summary>
    public float PreferredWidth
    {
        get
        {
            if (HasOwnWidth) return Size.X;
            if (!ui.IsInPass(knownWidth.Pass)) knownWidth = (ui.Pass, MeasureWidth());
            return knownWidth.Width;
        }
    }

    /// <summary>Its own height if it has one, else what its content needs at that width.</summary>
    public float PreferredHeight(float width)
    {
        if (HasOwnHeight) return Size.Y;
        if (!ui.IsInPass(knownHeight.Pass) || knownHeight.Width != width)
            knownHeight = (ui.Pass, width, MeasureHeight(width));
        return knownHeight.Height;
    }

    // A plain box needs what the children that fill it need, with their margins: a button is as wide as its label.
    float MeasureWidth()
    {
        if (Owner.Get<LayoutElement>() is { } element) return element.PreferredSize.X;
        if (Owner.Get<IContent>() is { } content) return content.PreferredWidth;
        float widest = 0;
        foreach (var child in Owner.ChildSpan)
            if (Ui.IsPartOfCanvas(child) && child.Get<UiRect>() is { SpansWidth: true } box)
                widest = MathF.Max(widest, box.PreferredWidth - box.Size.X);
        return widest;
    }

    float MeasureHeight(float width)
    {
        if (Owner.Get<LayoutElement>() is { } element) return element.PreferredSize.Y;
        if (Owner.Get<IContent>() is { } content) return content.PreferredHeight(width);
        float highest = 0;
        foreach (var child in Owner.ChildSpan)
            if (Ui.IsPartOfCanvas(child) && child.Get<UiRect>() is { SpansHeight: true } box)
                highest = MathF.Max(highest, box.PreferredHeight(box.WidthIn(width)) - box.Size.Y);
        return highest;
    }

    float WidthIn(float parentWidth) => SpansWidth ? parentWidth * (AnchorMax.X - AnchorMin.X) + Size.X : PreferredWidth;
}

namespace Blueline.Engine;

/// <summary>Gives each active child of its box a place, in their order, and asks for the room that they need.</summary>
public abstract class Layout : Component, IContent
{
    public Margins Padding;

    readonly List<UiRect> members = [];

    public float PreferredWidth => WidthOf(Members()) + Padding.Horizontal;

    public float PreferredHeight(float width) => HeightOf(Members(), width - Padding.Horizontal) + Padding.Vertical;

    internal void Arrange(Rect bounds) => Arrange(Members(), Padding.Inside(bounds));

    protected abstract float WidthOf(List<UiRect> boxes);
    protected abstract float HeightOf(List<UiRect> boxes, float width);

    /// <summary>Sets the <see cref="UiRect.Slot"/> of each box.</summary>
    protected abstract void Arrange(List<UiRect> boxes, Rect area);

    protected internal override void Created() => ChildrenChanged();
    protected internal override void Rehearse() => ChildrenChanged();
    protected internal override void ChildrenChanged() => members.EnsureCapacity(Owner.Children.Count);

    List<UiRect> Members()
    {
        members.Clear();
        foreach (var child in Owner.ChildSpan)
            if (Ui.IsPartOfCanvas(child) && child.Get<UiRect>() is { } member) members.Add(member);
        return members;
    }
}

/// <summary>A component that knows how much room its box needs.</summary>
public interface IContent
{
    float PreferredWidth { get; }

    /// <summary>The width comes first, because a narrower text has more lines.</summary>
    float PreferredHeight(float width);
}

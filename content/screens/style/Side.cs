namespace Blueline.Content;

/// <summary>The left or right half of a screen that shows both teams. Places count inwards from its outer edge.</summary>
readonly record struct Side(int Sign)
{
    public static readonly Side Home = new(-1), Away = new(1);

    public Vector2 Outer => new(0.5f + Sign * 0.5f, 0.5f);
    public Vector2 Inner => new(0.5f - Sign * 0.5f, 0.5f);

    public SceneObject Put(SceneObject box, float inwards, float y, float width, float height) =>
        box.Place(Outer, -Sign * inwards, y, width, height);

    /// <summary>Fills its parent but for a margin at either end.</summary>
    public SceneObject Inset(SceneObject box, float outer, float inner) =>
        this == Home ? box.Inset(outer, 0, inner, 0) : box.Inset(inner, 0, outer, 0);

    /// <summary>A row that runs inwards from the outer edge.</summary>
    public SceneObject Row(float gap, params SceneObject[] boxes) =>
        UiBuilding.Row(gap, this == Home ? boxes : [.. Enumerable.Reverse(boxes)]);
}

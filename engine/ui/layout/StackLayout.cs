namespace Blueline.Engine;

/// <summary>
/// Puts the active children in a row or column, each at its own size. A text without a width takes what it needs,
/// an empty one nothing.
/// </summary>
public sealed class StackLayout : Component
{
    public bool Vertical;
    public float Gap;

    /// <summary>0 packs to the left or top, 1 to the right or bottom.</summary>
    public float Align = 0.5f;

    internal void Arrange()
    {
        float total = -Gap;
        for (int i = 0; i < Owner.Children.Count; i++)
            if (Member(i) is { } member) total += Length(member) + Gap;

        var anchor = Vertical ? new Vector2(0.5f, 1 - Align) : new Vector2(Align, 0.5f);
        float along = -total * Align;
        for (int i = 0; i < Owner.Children.Count; i++)
        {
            if (Member(i) is not { } member) continue;
            float length = Length(member), middle = along + length / 2;
            member.AnchorMin = anchor;
            member.AnchorMax = anchor;
            member.Pivot = Anchor.Center;
            member.Position = Vertical ? new(0, -middle) : new(middle, 0);
            along += length + Gap;
        }
    }

    UiRect? Member(int index) => Owner.Children[index] is { ActiveSelf: true } child ? child.Get<UiRect>() : null;

    float Length(UiRect member) => member.Owner.Get<Text>() switch
    {
        { PreferredWidth: 0 } => 0,
        { } text when !Vertical && member.Size.X == 0 => text.PreferredWidth,
        _ => Vertical ? member.Size.Y : member.Size.X,
    };
}

namespace Blueline.Engine;

/// <summary>One of a list, leafed through with left and right or by a click on either half.</summary>
public sealed class Chooser : Widget
{
    public Text? Label;
    public readonly Event<int> OnChanged = new();

    public IReadOnlyList<string> Options { get; private set; } = [];

    /// <summary>Goes round at both ends.</summary>
    public int Index
    {
        get;
        set
        {
            int count = Options.Count;
            field = count == 0 ? 0 : (value % count + count) % count;
            Label?.Value = count == 0 ? "" : Options[field];
            if (count > 0) OnChanged.Raise(field);
        }
    }

    public void Fill(IEnumerable<string> options, int index = 0)
    {
        Options = [.. options];
        Index = index;
    }

    public override void Clicked(PointerEvent pointer)
    {
        if (IsUsable) Index += pointer.Position.X < Owner.Rect.ScreenCenter.X ? -1 : 1;
    }

    protected internal override bool Nudge(Vector2 way)
    {
        if (way.X == 0 || Options.Count == 0) return false;
        Index += (int)way.X;
        return true;
    }
}

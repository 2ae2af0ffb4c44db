namespace Blueline.Engine;

/// <summary>Gives keys and pad to the widgets below it, in their order. Of several menus the one shown last has them.</summary>
public sealed class FocusScope : Component
{
    /// <summary>
    /// Selected when the menu opens; it also takes the confirming key where the selected widget has no use for it.
    /// </summary>
    public Widget? Default;

    List<Widget> widgets = [];
    Canvas? canvas;

    internal bool IsShown => canvas?.Enabled != false;

    public Widget? Selected
    {
        get;
        set
        {
            field?.IsSelected = false;
            field = value;
            field?.IsSelected = true;
        }
    }

    protected internal override void WhenEnabled()
    {
        canvas = Owner.Above<Canvas>();
        widgets = Owner.AllBelow<Widget>(includeInactive: true).FindAll(widget => widget.Selectable);
        Selected = Default ?? widgets.FirstOrDefault();
    }

    internal bool Offers(Widget widget) => widget.IsUsable && widgets.Contains(widget);

    internal bool Submit() =>
        Selected is { IsUsable: true } && Selected.Submit() || Default is { IsUsable: true } && Default.Submit();

    internal void Sideways(int direction)
    {
        if (Selected is { IsUsable: true } && Selected.Nudge(direction)) return;
        if ((direction < 0 ? Selected?.ToLeft : Selected?.ToRight) is { IsUsable: true } neighbour) Selected = neighbour;
        else Move(direction);
    }

    internal void Move(int direction)
    {
        int index = Selected is null ? 0 : widgets.IndexOf(Selected);
        for (int tries = widgets.Count; tries > 0; tries--)
        {
            index = (index + direction + widgets.Count) % widgets.Count;
            if (!widgets[index].IsUsable) continue;
            Selected = widgets[index];
            return;
        }
    }
}

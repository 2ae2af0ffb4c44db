namespace Blueline.Engine;

/// <summary>
/// The toggles below it, of which at most one is on. As a widget it moves through them with left and right; where keys
/// should stop at each toggle instead, make it not selectable.
/// </summary>
public sealed class ToggleGroup : Widget
{
    public bool AllowSwitchOff;

    /// <summary>The confirming key goes on to the next one, as in a setting. A chosen tab it leaves as it is.</summary>
    public bool Cycles;

    /// <summary>In the order of the content, hidden ones too.</summary>
    public List<Toggle> Toggles => Owner.AllBelow<Toggle>(includeInactive: true).FindAll(toggle => toggle.Group == this);
    public List<Toggle> ActiveToggles => Toggles.FindAll(toggle => toggle.IsOn);

    public int IndexOf(Toggle toggle) => Toggles.IndexOf(toggle);

    /// <summary>A click between its toggles means nothing.</summary>
    public override void Clicked(PointerEvent pointer) { }

    internal bool MayGoOff(Toggle toggle) => AllowSwitchOff || ActiveToggles.Exists(other => other != toggle);

    internal void SwitchOffAllBut(Toggle kept, bool notify)
    {
        foreach (var toggle in Toggles)
            if (toggle != kept) toggle.Set(false, notify);
    }

    protected internal override bool Submit() => !Cycles || Advance((chosen, count) => (chosen + 1) % count);

    protected internal override bool Nudge(Vector2 way) =>
        way.X != 0 && Advance((chosen, count) => Math.Clamp(chosen + (int)way.X, 0, count - 1));

    bool Advance(Func<int, int, int> next)
    {
        var offered = Toggles.FindAll(toggle => toggle.IsUsable);
        if (offered.Count == 0) return false;
        offered[next(offered.FindIndex(toggle => toggle.IsOn), offered.Count)].IsOn = true;
        return true;
    }
}

namespace Blueline.Engine;

/// <summary>The toggles below it, of which one is on; left and right move through them.</summary>
public sealed class ToggleGroup : Widget
{
    List<Toggle> Toggles => field ??= Owner.AllBelow<Toggle>(includeInactive: true);
    int Chosen => Toggles.FindIndex(static toggle => toggle.IsOn);

    internal void SwitchOffAllBut(Toggle kept)
    {
        foreach (var toggle in Toggles)
            if (toggle != kept) toggle.IsOn = false;
    }

    protected internal override void Clicked(in PointerEvent pointer) { }
    protected internal override bool Submit() => Toggles[(Chosen + 1) % Toggles.Count].Submit();
    protected internal override bool Nudge(int direction) =>
        Toggles[Math.Clamp(Chosen + direction, 0, Toggles.Count - 1)].Submit();
}

using TollmarkGameControls;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The panel with the special button, hidden until a skater has an ability to fire.</summary>
static class SpecialButtonTemplate
{
    const float Size = 92, Badge = 34, RingBeyond = 9, FromBelow = 146, FromTheRight = 26;

    public static SceneObject Panel()
    {
        var face = Box("Face",
            Portrait().Inset(9).Take(out Image portrait),
            Picture("ring_player", Navy).Inset(-RingBeyond),
            Picture("ring_player", Gold).Inset(-RingBeyond).Take(out Image fill),
            Picture("disc", Navy).Place(Anchor.BottomLeft, -14, 0, Badge, Badge)
                .With(Slot("Group").Inset(4).Take(out Image group)))
            .Inset(0);
        fill.FillMethod = FillMethod.Radial;

        var button = ControlButton.Round(2, face, Violet, "Special", Binding.Special,
            new(ActionNames.SpecialPress), new(ActionNames.SpecialRelease, ButtonTrigger.ButtonUp));
        var picture = AtItsPlace(button.Picture!);
        picture.Add(new SpecialButton
        {
            FillImage = fill, PlayerImage = portrait, GroupImages = [group],
            Animator = picture.Add(new Animator { Graph = Graph(picture) }),
        });

        var panel = ControlButton.PanelOf(PanelNames.SpecialAbility, "", button);
        panel.Get<Canvas>()!.Enabled = false;
        return panel;
    }

    public static SceneObject AtItsPlace(SceneObject box) => box.Place(Anchor.BottomRight, -FromTheRight, FromBelow, Size, Size);

    static StateGraph Graph(SceneObject picture)
    {
        var graph = new StateGraph(MachineRole.Interface).Triggers(
            SpecialButton.StartCooldownTrigger, SpecialButton.FinishCooldownTrigger, SpecialButton.StartReadyLoopTrigger);
        graph.Base.State("Cooling").FromAny(SpecialButton.StartCooldownTrigger).Again();
        graph.Base.State("Ready").Animates(Breath(picture, amount: 0.07f, seconds: 1.2f)).Loops()
            .FromAny(SpecialButton.FinishCooldownTrigger).Again().FromAny(SpecialButton.StartReadyLoopTrigger).Again();
        return graph;
    }
}

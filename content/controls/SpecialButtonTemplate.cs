using TollmarkGameControls;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The panel with the special button, hidden until a skater has an ability to fire.</summary>
static class SpecialButtonTemplate
{
    public static SceneObject Panel()
    {
        var button = ControlButton.Round(2, "ability", Gold, "Special", Binding.Special,
            new(ActionNames.SpecialPress), new(ActionNames.SpecialRelease, ButtonTrigger.ButtonUp));
        var picture = button.Picture!;
        picture.Rect.Position.Y += 108;

        var fill = picture.Add(Picture("ring_player", Gold).Inset(-6)).Get<Image>()!;
        fill.FillMethod = FillMethod.Radial;
        picture.Add(new SpecialButton
        {
            FillImage = fill,
            PlayerImage = picture.Add(Portrait().Inset(6)).Get<Image>()!,
            GroupImages = [picture.Add(Slot("Group").Place(Anchor.BottomLeft, -10, 0, 24, 24)).Get<Image>()!],
            Animator = picture.Add(new Animator { Graph = Graph(picture) }),
        });

        var panel = ControlButton.PanelOf(PanelNames.SpecialAbility, "", button).Explained(BossTip());
        panel.Get<Canvas>()!.Enabled = false;
        return panel;
    }

    static StateGraph Graph(SceneObject picture)
    {
        var graph = new StateGraph(MachineRole.Interface).Triggers("StartCooldown", "FinishCooldown", "StartReadyLoop");
        graph.Base.State("Cooling").FromAny("StartCooldown").Again();
        graph.Base.State("Ready").Animates(Breath(picture, amount: 0.07f, seconds: 1.2f)).Loops()
            .FromAny("FinishCooldown").Again().FromAny("StartReadyLoop").Again();
        return graph;
    }

    static SceneObject BossTip() => Style.Panel("BossTip",
            new ActionButtonPanelTutorial { TriggerEvent = "BossTutorial", ShouldDisplay = true, MaxUsesToTrigger = 9999 },
            Label(Term("Controls/BossTip"), 20))
        .Place(Anchor.BottomRight, -110, 148, 380, 44).Inactive();
}

using TollmarkGameControls;
using static Blueline.Content.ControlButton;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using static TollmarkGameControls.ButtonTrigger;
using Does = TollmarkGameControls.VirtualButton.Action;

namespace Blueline.Content;

/// <summary>The panels that the game switches between, and the buttons on each.</summary>
static class ControlPanels
{
    const string Play = "Play", Alone = "";

    /// <summary>A press that lasts this long is a hold, not a tap.</summary>
    const float Hold = 0.22f;

    public static SceneObject[] All() =>
    [
        PanelOf("PossessionShot", Play, Pass(), Shoot()),
        PanelOf("PossessionClearance", Play, Pass(), Clear()),
        PanelOf("PossessionShootout", Play, Shoot()),
        PanelOf("PossessionShotOnly", Play, Shoot()),
        PanelOf("PossessionPassOnly", Play, Pass()),
        PanelOf("PossessionDummy", Play),
        PanelOf("NonPossession", Play, Select(), Check(), Poke()),
        PanelOf("NonPossessionPokeOnly", Play, Poke()),
        PanelOf("NonPossessionBodyOnly", Play, Check()),
        PanelOf("NonPossessionDummy", Play),
        PanelOf("Nothing", Play),

        // Skaters always sprint and the goalie is never pulled, so these two have nothing to show.
        PanelOf("Sprint", Alone, new ControlButton(null, Binding.Sprint, new Does("Sprint", ButtonHeldContinuous))),
        PanelOf("Strategy", Alone),

        Faceoff(),
        PanelOf("Flow", Alone, Skip("Skip")),
        PanelOf("Replay", Alone, Skip("ReplaySkip"),
            Round(0, "select", Blue, "Camera", Binding.Shoot, new Does("ReplaySwitchCamera"))),
    ];

    static ControlButton Pass() => Round(0, "pass", Blue, "Pass", Binding.Pass, new Does("ShortPass"));
    static ControlButton Select() => Round(0, "select", Blue, "Select", Binding.Pass, new Does("SelectPlayer"));

    // The wind-up is asked for all through the hold, so it also begins when the puck arrives late or he was busy at first.
    static ControlButton Shoot() => Round(1, "shoot", Red, "Shoot", Binding.Shoot,
        new("WristShot", ButtonUp, 0, Hold), new("SlapShotStart", ButtonHeldContinuous, Hold, float.MaxValue),
        new("SlapShotEnd", ButtonUp, Hold));

    static ControlButton Clear() => Round(1, "shoot", Violet, "Clear", Binding.Shoot,
        new("SoftClearance", ButtonUp, 0, Hold), new("HardClearance", ButtonHeld, Hold));

    static ControlButton Check() => Round(1, "check", Orange, "Check", Binding.Shoot,
        new("BodyCheckChaseStart"), new("BodyCheckChaseEnd", ButtonUp));

    static ControlButton Poke() =>
        Round(2, "poke", Green, "Poke", Binding.Poke, new("PokeCheckChaseStart"), new("PokeCheckChaseEnd", ButtonUp));

    static ControlButton Skip(string action) =>
        new(Prompt(Binding.Skip, "Skip", 24, 150).With(new VirtualButton()).Place(Anchor.BottomRight, -20, 20, 150, 42),
            Binding.Skip, new Does(action));

    /// <summary>A click anywhere below the HUD's top row is the tap.</summary>
    static SceneObject Faceoff()
    {
        var prompt = Prompt(Binding.Tap, "TakePuck", 32, 300).Place(Anchor.Bottom, 0, 36, 300, 56);
        var anywhere = Box("Anywhere", new VirtualButton(), prompt).Inset(0, 0, 0, 90);
        return PanelOf("Faceoff", Alone, new ControlButton(anywhere, Binding.Tap, new Does("FaceoffTakePuck")))
            .Explained(HelpScreen.Build());
    }

    static SceneObject Prompt(Binding keys, string term, float height, float width) => Box(term,
        Plate(Night.Faded(0.78f)),
        Hint(keys, height, Picture("mouse").Sized(height * 1.2f, height * 1.2f)).Place(Anchor.Left, 8, 0, height * 2.9f, height),
        Label(Term($"Controls/{term}"), height * 0.75f).Place(Anchor.Right, -8, 0, width - height * 2.9f - 16, height));

    public static SceneObject Explained(this SceneObject panel, SceneObject overlay)
    {
        panel.Get<ActionButtonPanel>()!.TutorialCanvases = [overlay.Get<ActionButtonPanelTutorial>()!];
        return panel.With(overlay);
    }
}

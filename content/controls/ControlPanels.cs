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

    /// <summary>Who pressed for a shot just as he lost the puck has seen it by then, and let go.</summary>
    const float MeansCheck = 0.5f;

    /// <summary>So long after a goal one may still press what was meant for the shot or the next stride.</summary>
    const float MeantForPlay = 0.75f;

    public static SceneObject[] All() =>
    [
        PanelOf(PanelNames.PossessionShot, Play, Pass(), Shoot()),
        PanelOf(PanelNames.PossessionClearance, Play, Pass(), Clear()),
        PanelOf(PanelNames.PossessionShootout, Play, Shoot()),
        PanelOf(PanelNames.PossessionShotOnly, Play, Shoot()),
        PanelOf(PanelNames.PossessionPassOnly, Play, Pass()),
        PanelOf(PanelNames.PossessionDummy, Play),
        PanelOf(PanelNames.NonPossession, Play, Select(), Check(), Poke()),
        PanelOf(PanelNames.NonPossessionPokeOnly, Play, Poke()),
        PanelOf(PanelNames.NonPossessionBodyOnly, Play, Check()),
        PanelOf(PanelNames.NonPossessionDummy, Play),

        // Against the boss SHOOT does nothing without the puck, but whoever holds it until he has one means the shot.
        PanelOf(PanelNames.Nothing, Play, new ControlButton(null, Binding.Shoot, new Does("", ButtonUp))),

        // Skaters always sprint and the goalie is never pulled, so these two have no buttons to show.
        PanelOf(PanelNames.Sprint, Alone,
            new ControlButton(null, Binding.Sprint, new Does(ActionNames.Sprint, ButtonHeldContinuous))),
        PanelOf(PanelNames.Strategy, Alone).Explained(LessonCards.InPlay()),

        Faceoff(),
        PanelOf(PanelNames.Flow, Alone, Skip(ActionNames.Skip)).Explained(LessonCards.MatchComplete()),
        PanelOf(PanelNames.Replay, Alone, [Skip(ActionNames.ReplaySkip), .. Camera()]),
        Anywhere(),
    ];

    static ControlButton Pass() => Round(0, "pass", Blue, "Pass", Binding.Pass, new Does(ActionNames.ShortPass));
    static ControlButton Select() => Round(0, "select", Blue, "Select", Binding.Pass, new Does(ActionNames.SelectPlayer));

    // The wind-up and the hard clearance are asked for all through the hold, so they also come when the puck arrives late or he
    // was busy at first.
    static ControlButton Shoot() => Round(1, "shoot", Red, "Shoot", Binding.Shoot,
        new(ActionNames.WristShot, ButtonUp, 0, Hold), new(ActionNames.SlapShotStart, ButtonHeldContinuous, Hold, float.MaxValue),
        new(ActionNames.SlapShotEnd, ButtonUp, Hold), new(ActionNames.HoldsShot, ButtonHeldContinuous, 0, Hold));

    static ControlButton Clear() => Round(1, "shoot", Violet, "Clear", Binding.Shoot,
        new(ActionNames.SoftClearance, ButtonUp, 0, Hold),
        new(ActionNames.HardClearance, ButtonHeldContinuous, Hold, float.MaxValue));

    static ControlButton Check() => Round(1, "check", Orange, "Check", Binding.Shoot,
        new(ActionNames.BodyCheckChaseStart), new(ActionNames.BodyCheckChaseStart, ButtonHeld, MeansCheck),
        new(ActionNames.BodyCheckChaseEnd, ButtonUp));

    static ControlButton Poke() =>
        Round(2, "poke", Green, "Poke", Binding.Poke, new(ActionNames.PokeCheckChaseStart),
            new(ActionNames.PokeCheckChaseEnd, ButtonUp));

    static ControlButton Skip(string action) =>
        new(Prompt(Binding.Skip, "Skip", 24, 150).With(new VirtualButton()).Place(Anchor.BottomRight, -20, 20, 150, 42),
            Binding.Skip, new Does(action));

    /// <summary>With its name and a little room around it, where a click would else skip the replay.</summary>
    static ControlButton[] Camera()
    {
        const float Room = 26;
        var switches = new Does(ActionNames.ReplaySwitchCamera);
        return
        [
            Round(0, "select", Blue, "Camera", Binding.Shoot, switches),
            new(AtPlace(Box("Around", new VirtualButton()), 0, Room), null, switches),
        ];
    }

    /// <summary>A click anywhere below the HUD's top row is the tap.</summary>
    static SceneObject Faceoff()
    {
        var prompt = Prompt(Binding.Tap, "TakePuck", 32, 300).Place(Anchor.Bottom, 0, 36, 300, 56);
        var anywhere = Box("Anywhere", new VirtualButton(), prompt).Inset(0, 0, 0, 90);
        return PanelOf(PanelNames.Faceoff, Alone, new ControlButton(anywhere, Binding.Tap, new Does(ActionNames.FaceoffTakePuck)))
            .Explained(LessonCards.Faceoff());
    }

    /// <summary>
    /// It comes last, so that other controls claim their clicks first. The pause button is none of them, and is left out.
    /// Where nothing is to be skipped, it sends an explanation away.
    /// </summary>
    static SceneObject Anywhere()
    {
        var skips = new Does(ActionNames.Skip);
        var screen = new ControlButton(Box("Screen", new VirtualButton()).Inset(0), null, skips);
        var pause = new ControlButton(Scoreboard.AtPauseButton(Box("Pause", new VirtualButton())), null);
        var keys = Binding.Each.Select(key => new ControlButton(null, key, skips));
        var panel = PanelOf(PanelNames.Anywhere, Alone, [pause, screen, .. keys]);
        panel.Get<ActionButtonPanel>()!.DeafSeconds = MeantForPlay;
        return panel.Explained(LessonCards.Boss());
    }

    static SceneObject Prompt(Binding keys, string term, float height, float width) => Box(term,
        Plate(Navy.Faded(0.92f), Night.Faded(0.92f), Rim(Steel.Faded(0.4f))),
        Hint(keys, height, Picture("mouse").Sized(height * 1.2f, height * 1.2f)).Place(Anchor.Left, 8, 0, height * 2.9f, height),
        Label(Term($"Controls/{term}"), height * 0.75f).Place(Anchor.Right, -8, 0, width - height * 2.9f - 16, height));

    public static SceneObject Explained(this SceneObject panel, params SceneObject[] overlays)
    {
        panel.Get<ActionButtonPanel>()!.TutorialCanvases =
            [.. overlays.Select(overlay => overlay.Get<ActionButtonPanelTutorial>()!)];
        return panel.With([.. overlays]);
    }
}

using TollmarkGameControls;

namespace ZazovaZido;

/// <summary>Keeps the marks of the overlays that were shown in the tutorial progress of the player's club.</summary>
public sealed class GameControlsData : GameControlsAbstractSerializer
{
    static TutorialProgressData Progress => FranchiseTeamManager.Instance.Tutorials;

    public static string GetTutorialName(string overlay) => $"match{overlay}";

    public override bool Load(GameControls controls)
    {
        foreach (var overlay in Overlays(controls))
            overlay.ShownCount = Progress.HasEventFired(GetTutorialName(overlay.Owner.Name)) ? 1 : 0;
        return true;
    }

    public override bool Save(GameControls controls)
    {
        foreach (var overlay in Overlays(controls).Where(overlay => overlay.ShownCount > 0))
            Progress.AddEvent(GetTutorialName(overlay.Owner.Name));
        return true;
    }

    static IEnumerable<ActionButtonPanelTutorial> Overlays(GameControls controls) =>
        controls.ButtonPanels.SelectMany(panel => panel.TutorialCanvases);
}

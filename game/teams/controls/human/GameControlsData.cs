using TollmarkGameControls;

namespace ZazovaZido;

/// <summary>Keeps the marks of the overlays that were shown in the tutorial progress of the player's club.</summary>
public sealed class GameControlsData : GameControlsAbstractSerializer
{
    static TutorialProgressData Progress => FranchiseTeamManager.Instance!.GetFranchise().Tutorials;

    public static string GetTutorialName(string overlay) => $"match{overlay}";
    public static void MarkAsShown(string overlay) => Progress.AddEvent(GetTutorialName(overlay));

    public override bool Load(GameControls controls)
    {
        foreach (var overlay in Overlays(controls))
            overlay.ShownCount = Progress.HasEventFired(GetTutorialName(overlay.Owner.Name)) ? 1 : 0;
        return true;
    }

    public override bool Save(GameControls controls)
    {
        foreach (var overlay in Overlays(controls).Where(overlay => overlay.ShownCount > 0)) MarkAsShown(overlay.Owner.Name);
        return true;
    }

    static IEnumerable<ActionButtonPanelTutorial> Overlays(GameControls controls) =>
        controls.ButtonPanels.SelectMany(panel => panel.TutorialCanvases);
}

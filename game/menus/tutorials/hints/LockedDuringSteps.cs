namespace ZazovaZido;

/// <summary>Dims and locks what lies over all menus, and so over their spotlights, while one of those is on.</summary>
public sealed class LockedDuringSteps : Component
{
    const float DimmedAlpha = 0.3f;

    public required CanvasGroup Group;

    protected override void Step()
    {
        Group.Interactable = !UITutorialHighlighter.IsAnyOn;
        Group.Alpha = Group.Interactable ? 1 : DimmedAlpha;
    }
}

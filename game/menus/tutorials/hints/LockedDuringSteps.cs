namespace ZazovaZido;

/// <summary>Dims and locks what lies over all menus, and so over their spotlights, while one of those is on.</summary>
public sealed class LockedDuringSteps : Component
{
    const float DimmedAlpha = 0.3f;

    public required CanvasGroup Group;

    /// <summary>With it, nothing is locked in its home menu: whoever wants a game of his own gets to it from there.</summary>
    public MenuNavigation? OpenAtHome;

    bool IsAtHome => OpenAtHome is { ShownPopup: null } navigation && navigation.GetCurrentMenu() == navigation.HomeMenu;

    protected override void Step()
    {
        Group.Interactable = !UITutorialHighlighter.IsAnyOn || IsAtHome;
        Group.Alpha = Group.Interactable ? 1 : DimmedAlpha;
    }
}

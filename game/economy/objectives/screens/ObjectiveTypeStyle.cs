namespace ZazovaZido;

/// <summary>How a type of objective may be shown, and where in the menus it is met.</summary>
public sealed class ObjectiveTypeStyle
{
    public enum ObjectiveIcon
    {
        Matches, Goals, Player, Captain, AltCaptain, Shutouts, Increase, TeamLine, Trade, CardPack,
        Arena, Seating, Scoreboard, Trophies, DailyGoals,
    }

    public ObjectiveIcon Icon;
    public string? I2Term;
    public SceneObject? GoMenu;
    public Toggle? GoActiveToggle;
    public MenuNavigation.FlowType FlowType;
    public SceneObject? GoPopup;
    public UiRect? ScrollTo;
}

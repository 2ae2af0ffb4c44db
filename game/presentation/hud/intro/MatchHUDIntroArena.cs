/*
 * Writes the arena's name once, on connecting, while the base class ties the panel's visibility to
 * its event.
 */
namespace ZazovaZido;

/// <summary>Names the stadium during the intro.</summary>
public sealed class MatchHUDIntroArena : MatchHUDIntroBase
{
    public required Text ArenaNameText;

    public override string PresenterEventName => PanelEvents.IntroArena;

    /// <summary>
    /// A scene without a term keeps its raw name.
    /// </summary>
    public static string NameOf(string stadiumScene) => Localisation.Find($"ArcadeArenas/{stadiumScene}") ?? stadiumScene;

    protected override void Connect()
    {
        base.Connect();
        ArenaNameText.Value = NameOf(World.ActiveScene.Name);
    }
}

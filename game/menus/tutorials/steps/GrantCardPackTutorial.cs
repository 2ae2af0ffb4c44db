namespace ZazovaZido;

/// <summary>A step that does and records nothing: once it is due, no later step of its list comes up.</summary>
public sealed class GrantCardPackTutorial : BaseTutorial
{
    public PackOpening? PackOpeningScreen;
    public SceneObject? PackTutorialPopup;
    public Pack.PackType PackType;
    public int Tier;

    public override void RunAction() { }
}

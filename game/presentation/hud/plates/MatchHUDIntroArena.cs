namespace ZazovaZido;

/// <summary>Names the stadium during the intro.</summary>
public sealed class MatchHUDIntroArena : MatchHUDPanel
{
    public required Text ArenaNameText;

    public static string NameOf(string stadiumScene) => Localisation.Find($"ArcadeArenas/{stadiumScene}") ?? stadiumScene;

    protected override void Connect()
    {
        ArenaNameText.Value = NameOf(World.ActiveScene.Name);
        FollowCutScenes("IntroArena");
    }
}

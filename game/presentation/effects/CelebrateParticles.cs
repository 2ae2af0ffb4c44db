namespace ZazovaZido;

/// <summary>Showers the camera with its first child when the human has won the match.</summary>
public sealed class CelebrateParticles : MatchObserver
{
    SceneObject Celebration => Owner.Children[0];

    protected override void Created() => Celebration.SetActive(false);

    protected override void Started()
    {
        Owner.SetParent(Camera.Main?.Owner);
        Listen(Match.StateManager.State(StatePaths.PostMatch).OnEnterState, OnPostMatch);
    }

    void OnPostMatch() => Celebration.SetActive(Match.WinningTeamAtMatchComplete is { humanControl: true });
}

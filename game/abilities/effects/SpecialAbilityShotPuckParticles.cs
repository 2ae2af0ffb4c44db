namespace ZazovaZido;

/// <summary>Shows a special shot's particles on the puck, from its user's action until the shot is over.</summary>
public sealed class SpecialAbilityShotPuckParticles : Component
{
    public Player Player => field ??= Owner.Above<Player>()!;
    public SceneObject? ShotPuckParticles { get; private set; }
    public Template? PuckParticlesPrefab =>
        (Player.playerData.SpecialAbility as ArcadeSpecialAbilityShot)?.PuckParticlesPrefab.GetValue();

    protected override void Started()
    {
        if (PuckParticlesPrefab is not { } template) return;
        var match = Player.Match;
        ShotPuckParticles = World.Spawn(template.Build().Inactive(), match.Puck.Owner);
        PropRecorder.Follow(ShotPuckParticles, match);
        Listen(match.OnSpecialAbilityAction, OnSpecialAbilityAction);
        Listen(match.Puck.Shot.OnInProgressStateChange, OnInProgressStateChange);
        Listen(match.StateManager.State(StatePaths.InPlay).OnExitState, () => OnInProgressStateChange(false));
    }

    void OnSpecialAbilityAction(SpecialAbilityActionInfo action)
    {
        if (action.Player == Player) ShotPuckParticles?.SetActive(true);
    }

    void OnInProgressStateChange(bool inProgress)
    {
        if (!inProgress) ShotPuckParticles?.SetActive(false);
    }
}

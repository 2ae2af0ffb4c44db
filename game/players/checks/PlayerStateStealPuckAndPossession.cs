namespace ZazovaZido;

/// <summary>Catches a moving puck: the faster it is, the less often.</summary>
public sealed class PlayerStateStealPuckAndPossession : PlayerStateStealPuck
{
    /// <summary>Real seconds for which the puck must have been free.</summary>
    public float stealDelay;

    bool IsStickBusy => PlayerMotion.CurrentAnimationState
        is > AnimationState.FaceoffReady or AnimationState.PokeCheckedLose or AnimationState.BodyCheckedLose;

    protected override void UpdateStealPuck()
    {
        if (Puck.Shot.IsUnstoppable || !IsLoosePuckInReach || Possession.OutOfPossessionRealtime < stealDelay) return;
        if (IsStickBusy || !Puck.HasClearWayTo(Player.Position)) return;
        if (Rng.Value < PlayerConstants.PASS_INTERCEPT_SPEED_RANGE.GetInverseLerp(Puck.GetVelocity().Length())) return;
        bool isPass = StateManager.GetOwnTeamPossession() || StateManager.GetOpposingTeamPossession();
        if (!isPass || Rng.Range(0f, 100f) > TeamDifficultySettings.passInterceptFailPercentage) TakePuck();
    }
}

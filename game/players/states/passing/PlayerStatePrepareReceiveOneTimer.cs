namespace ZazovaZido;

/// <summary>Receives a pass by shooting it straight on.</summary>
public sealed class PlayerStatePrepareReceiveOneTimer : PlayerStatePrepareReceivePass
{
    const float Reach = 3.6f;

    /// <summary>How many seconds before the puck arrives the swing may begin.</summary>
    public float shotSetupTime;

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        if (shotSetupTime < targetTime - Time.Now || !Clock.inPlay) return;
        if (Vector2.Distance(Puck.RinkPosition, Player.RinkPosition) > Reach || (Carrier ?? Player) != Player) return;
        Match.PossessionPlayer = Player;
        StateManager.TriggerOneTimerShot();
    }
}

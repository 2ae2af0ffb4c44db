namespace ZazovaZido;

/// <summary>Hides a player while the bench shows him seated.</summary>
public sealed class PlayerStateBench : PlayerStateBase
{
    public Bench? targetBench;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        Player.SetVisible(false);
        if (!targetBench.Exists()) return;
        Player.RinkPosition = targetBench.EntryExitPointRinkPosition;
        targetBench.OccupyBench(Player);
    }
}

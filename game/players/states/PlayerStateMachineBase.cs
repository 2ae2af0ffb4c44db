namespace ZazovaZido;

/// <summary>A behaviour that begins to think when its sub-machine is entered and goes on through all states inside.</summary>
public abstract class PlayerStateMachineBase : PlayerStateBlank
{
    public override void OnStateMachineEnter(Animator animator)
    {
        base.OnStateMachineEnter(animator);
        BeginThinking();
    }
}

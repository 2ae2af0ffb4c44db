namespace ZazovaZido;

/// <summary>A behaviour that begins to think when its state is entered.</summary>
public abstract class PlayerStateBase : PlayerStateBlank
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        BeginThinking();
    }
}

namespace ZazovaZido;

/// <summary>Hides the animator's object when a state with the closing tag is left.</summary>
public sealed class DisableAnimatorParent : StateBehaviour
{
    public const string ClosingTag = "OUT";

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        if (state.TagHash == Animator.Hash(ClosingTag)) animator.Owner.SetActive(false);
    }
}

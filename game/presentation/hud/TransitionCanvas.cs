namespace ZazovaZido;

/// <summary>The wipe that covers the screen, so that the match can change its scene unseen.</summary>
public sealed class TransitionCanvas : Component
{
    public const string ClearTrigger = "Clear";

    static readonly int kClearActionTrigger = Animator.Hash(ClearTrigger);

    Animator animator = null!;
    AudioSource source = null!;
    Action? clearAction;

    /// <summary>A wipe is running and its action has not run yet.</summary>
    public bool TransitionActive { get; set; }

    public void DoTransition(Action whenCovered)
    {
        if (TransitionActive)
        {
            Log.Warning("Cannot run a transition while a transition is already being played.");
            return;
        }
        clearAction = whenCovered;
        animator.SetTrigger(kClearActionTrigger);
        source.Play();
        TransitionActive = true;
    }

    /// <summary>Called by the animation at the moment when the screen is covered.</summary>
    public void TransitionReady()
    {
        if (clearAction is null) return;
        try
        {
            clearAction();
        }
        finally
        {
            clearAction = null;
            TransitionActive = false;
        }
    }

    protected override void Created()
    {
        animator = Owner.Get<Animator>()!;
        source = Owner.Get<AudioSource>()!;
    }
}

using TollmarkGameControls;

namespace ZazovaZido;

/// <summary>An observer that teaches through the prompts of the human's controls.</summary>
public abstract class TutorialBase : MatchObserver
{
    /// <summary>The lesson of the faceoff begins.</summary>
    public readonly Event OnTutorialBaseTriggeredFaceoff = new();

    protected HumanGameControls? _humanGameControls;

    protected MatchStateFaceoff Faceoff => (MatchStateFaceoff)Match.StateManager.State(StatePaths.Faceoff);

    /// <summary>The prompt that comes up, if a live panel has one for the event.</summary>
    public ActionButtonPanelTutorial? TriggerEvent(string triggerName) =>
        _humanGameControls?.GameControls.RecieveTutorialTriggerEvent(triggerName);

    protected override void Started() => _humanGameControls = Match.Observers.OfType<HumanGameControls>().FirstOrDefault();

    protected static bool IsShown(ActionButtonPanelTutorial? prompt) => prompt is { Owner.ActiveSelf: true };

    /// <summary>
    /// Waits for what a prompt asks of the player. If he is holding the button already, as the last prompt may have told him to, he
    /// gets the time to read this one, and then it counts.
    /// </summary>
    /// <param name="meanwhile">Done in every frame.</param>
    protected IEnumerator<Wait> UntilAnswered(Func<bool> isAnswered, Action? meanwhile = null)
    {
        const float ReadingSeconds = 2.5f;
        for (float read = 0; !isAnswered(); read += Time.UnscaledDelta)
        {
            if (read > ReadingSeconds)
            {
                _humanGameControls!.GameControls.PressWhatIsHeld();
                read = 0;
            }
            meanwhile?.Invoke();
            yield return Wait.NextFrame;
        }
    }

    protected Wait UntilEntered(string path) => Wait.For(new WaitForMatchState(Match, path, WaitForMatchState.Trigger.Entry));
    protected Wait UntilLeft(string path) => Wait.For(new WaitForMatchState(Match, path, WaitForMatchState.Trigger.Exit));

    /// <summary>
    /// No tap can come too early, and the prompt comes at the moment at which one wins. Whoever holds the key gets the time to let
    /// go and tap; then he has been too early, as he would be in any other faceoff.
    /// </summary>
    protected IEnumerator<Wait> FaceoffTutorial()
    {
        const float SecondsToLetGo = 4;
        var faceoff = Faceoff;
        faceoff.IgnoreInput = true;
        OnTutorialBaseTriggeredFaceoff.Raise();
        yield return Wait.Until(() => faceoff.HitGround);

        faceoff.IgnoreInput = false;
        if (TriggerEvent(LessonPrompts.Faceoff) is not { } prompt) yield break;
        yield return Wait.RealSeconds(SecondsToLetGo);
        if (!IsShown(prompt)) yield break;

        // What he holds answers the prompt in the next frame, and is no tap.
        faceoff.IgnoreInput = true;
        _humanGameControls!.GameControls.PressWhatIsHeld();
        yield return Wait.NextFrame;
        faceoff.IgnoreInput = false;
        if (!IsShown(prompt)) faceoff.LoseByEarlyTap();
        else yield return Wait.Until(() => !IsShown(prompt));
    }
}

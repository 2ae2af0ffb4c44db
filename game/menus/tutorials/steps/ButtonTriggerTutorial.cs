/*
 * Completes the step with its events on a click of the one button; waiting begins before
 * listening, and without a button no click is listened for.
 */
namespace ZazovaZido;

/// <summary>A step that waits for a button.</summary>
public sealed class ButtonTriggerTutorial : BaseTutorial
{
    public Button? TriggerButton;
    public string[] EventsToSetOnPress = [];

    public override void RunAction()
    {
        BeginWaiting();
        if (TriggerButton is not null) Listen(TriggerButton.OnClick, OnButtonClicked);
        base.RunAction();
    }

    void OnButtonClicked() => Complete(EventsToSetOnPress);
}

namespace ZazovaZido;

/// <summary>A step that waits for any of several buttons.</summary>
public sealed class MultiButtonTutorial : BaseTutorial
{
    public Button[] TriggerButtons = [];
    public string[] EventsToSetOnPress = [];

    public override void RunAction()
    {
        BeginWaiting();
        foreach (var button in TriggerButtons) Listen(button.OnClick, OnButtonClicked);
        base.RunAction();
    }

    void OnButtonClicked() => Complete(EventsToSetOnPress);
}

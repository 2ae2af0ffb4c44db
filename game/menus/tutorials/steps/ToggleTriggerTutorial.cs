namespace ZazovaZido;

/// <summary>A step that waits for a toggle to be switched on.</summary>
public class ToggleTriggerTutorial : BaseTutorial
{
    public Toggle? TriggerToggle;
    public string[] EventsToSetOnPress = [];

    public override void RunAction()
    {
        BeginWaiting();
        if (TriggerToggle is not null) Listen(TriggerToggle.OnChanged, OnToggleClicked);
        base.RunAction();
    }

    void OnToggleClicked(Toggle toggle)
    {
        if (toggle.IsOn) Complete(EventsToSetOnPress);
    }
}

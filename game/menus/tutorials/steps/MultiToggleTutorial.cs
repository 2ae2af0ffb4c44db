namespace ZazovaZido;

/// <summary>A step that waits for any of several toggles to be switched on.</summary>
public sealed class MultiToggleTutorial : BaseTutorial
{
    public Toggle[] TriggerToggles = [];

    /// <summary>Is switched on with the one that the player chose.</summary>
    public Toggle? AutoToggle;
    public string[] EventsToSetOnPress = [];

    public override void RunAction()
    {
        BeginWaiting();
        foreach (var toggle in TriggerToggles) Listen(toggle.OnChanged, OnToggleClicked);
        base.RunAction();
    }

    void OnToggleClicked(Toggle toggle)
    {
        if (!toggle.IsOn) return;
        StopListening();
        AutoToggle?.IsOn = true;
        Complete(EventsToSetOnPress);
    }
}

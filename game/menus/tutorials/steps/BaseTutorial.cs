namespace ZazovaZido;

/// <summary>One of a newcomer's steps through the menus: when it is due, and how it changes its screen.</summary>
public class BaseTutorial : Component
{
    public string TutorialName = "";

    /// <summary>The events that must have happened before it, and those that must not.</summary>
    public string[] IfEvent = [], UnlessEvent = [];
    public SceneObject[] ObjectsToHide = [], ObjectsToShow = [];
    public Widget[] ButtonsToDisable = [];
    public DragDropPlayerContainer[] DragDropsToDisable = [];

    /// <summary>Recorded and removed as soon as the step runs.</summary>
    public string[] EventsToSet = [], EventsToClear = [];
    public Metrics.UsageGoal[] MetricsGoals = [];

    Action? _callback;
    bool _needsUIReverse;

    /// <summary>Otherwise no step is ever due, and the screens treat a newcomer like any other player.</summary>
    public static bool AreOn => FranchiseTeamManager.Instance is { DisableTutorials: false };

    protected static Franchise? Club => FranchiseTeamManager.Instance?.GetFranchise();

    /// <summary>Whether it comes straight after an event.</summary>
    public bool Follows(string tutorialEvent) => IfEvent.FirstOrDefault() == tutorialEvent;

    public virtual bool ConditionsMet()
    {
        if (!AreOn || Club?.Tutorials is not { } events) return false;
        if (IfEvent is [] && UnlessEvent is [])
            Log.Info($"Tutorial {TutorialName} seems to have no conditions, is that correct?");
        return Array.TrueForAll(IfEvent, events.HasEventFired) && !Array.Exists(UnlessEvent, events.HasEventFired);
    }

    /// <summary>It has run, and waits for the player.</summary>
    public virtual bool IsActive() => _needsUIReverse;

    public virtual void RunAction()
    {
        Log.Info($"Run {TutorialName}");
        Record(EventsToSet, EventsToClear);
        ChangeScreen(running: true);
        foreach (var goal in MetricsGoals) Metrics.LogUsageGoal(goal);
    }

    /// <param name="callback">Called when the player has done what the step asks for.</param>
    public virtual void RunActionWithCallback(Action? callback)
    {
        _callback = callback;
        RunAction();
    }

    /// <summary>What was recorded stays.</summary>
    public virtual void ReverseUIActions()
    {
        _needsUIReverse = false;
        StopListening();
        ChangeScreen(running: false);
    }

    /// <summary>A step that is run again while it waits listens only once.</summary>
    protected void BeginWaiting()
    {
        _needsUIReverse = true;
        StopListening();
    }

    protected void Complete(string[] events)
    {
        ReverseUIActions();
        Record(events, cleared: []);
        _callback?.Invoke();
    }

    static void Record(string[] added, string[] cleared)
    {
        if (Club is not { } club || added is [] && cleared is []) return;
        foreach (string name in added) club.Tutorials.AddEvent(name);
        foreach (string name in cleared) club.Tutorials.RemoveEvent(name);
        club.Save();
    }

    void ChangeScreen(bool running)
    {
        foreach (var thing in ObjectsToHide) thing.SetActive(!running);
        foreach (var thing in ObjectsToShow) thing.SetActive(running);
        foreach (var widget in ButtonsToDisable) widget.Interactable = !running;
        foreach (var container in DragDropsToDisable) container.SetDragDropEnabled(!running);
    }
}

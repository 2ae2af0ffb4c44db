namespace ZazovaZido;

/// <summary>The steps of a screen, of which the first that is due is the active one.</summary>
public sealed class TutorialCollection
{
    public List<BaseTutorial> Steps = [];

    public BaseTutorial? GetActiveTutorial() => Steps.Find(static step => step.ConditionsMet());

    /// <summary>Runs the active step; false if there is none.</summary>
    public bool RunTutorials()
    {
        var step = GetActiveTutorial();
        step?.RunAction();
        return step is not null;
    }

    /// <summary>Runs each step that takes over from the running one, and gives the last. One may make the next due.</summary>
    public BaseTutorial? RunStepsAfter(BaseTutorial? running)
    {
        while (GetActiveTutorial() is { } step && step != running)
        {
            running = step;
            step.RunAction();
        }
        return running;
    }
}

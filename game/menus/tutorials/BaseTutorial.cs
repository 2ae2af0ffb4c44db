namespace ZazovaZido;

/// <summary>One of a newcomer's steps through the menus. No screen has any yet.</summary>
public abstract class BaseTutorial : Component
{
    /// <summary>The events that must have happened before it, and those that must not.</summary>
    public string[] IfEvent = [], UnlessEvent = [];
    public SceneObject[] ObjectsToHide = [], ObjectsToShow = [];

    /// <summary>Whether it comes straight after an event.</summary>
    public bool Follows(string tutorialEvent) => IfEvent.FirstOrDefault() == tutorialEvent;

    public abstract bool ConditionsMet();
    public abstract void RunAction();
    public abstract void ReverseUIActions();
}

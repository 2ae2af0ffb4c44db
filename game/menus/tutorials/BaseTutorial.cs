namespace ZazovaZido;

/// <summary>One of a newcomer's steps through the menus. No screen has any yet.</summary>
public abstract class BaseTutorial : Component
{
    /// <summary>The events that must have happened before it.</summary>
    public string[] IfEvent = [];
    public SceneObject[] ObjectsToHide = [];

    public abstract bool ConditionsMet();
    public abstract void RunAction();
    public abstract void ReverseUIActions();
}

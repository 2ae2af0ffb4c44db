namespace ZazovaZido;

/// <summary>The tutorial steps of a hub. No hub has any yet.</summary>
public sealed class TutorialCollection : Component
{
    public List<BaseTutorial> Tutorials = [];

    public BaseTutorial? GetActiveTutorial() => Tutorials.Find(step => step.ConditionsMet());
}

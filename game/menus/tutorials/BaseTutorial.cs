namespace ZazovaZido;

/// <summary>A step of the menus' guidance, which changes its screen while it is due. No menu carries one yet.</summary>
public class BaseTutorial : Component
{
    /// <summary>It is due when all of the first events have happened, and none of the second.</summary>
    public List<string> IfEvent = [], UnlessEvent = [];
    public List<SceneObject> ObjectsToHide = [], ObjectsToShow = [];

    static TutorialProgressData Tutorials => FranchiseTeamManager.Instance!.GetFranchise().Tutorials;

    public bool IsDue => TutorialConstants.kFrontEndTutorialActive && ConditionsMet();

    public virtual bool ConditionsMet() => IfEvent.All(Tutorials.HasEventFired) && !UnlessEvent.Any(Tutorials.HasEventFired);
    public virtual void RunAction() => Show(true);
    public virtual void ReverseUIActions() => Show(false);

    /// <summary>Whether this is the step that comes straight after an event.</summary>
    public bool Follows(string tutorialEvent) => IfEvent is [var first, ..] && first == tutorialEvent;

    void Show(bool running)
    {
        foreach (var thing in ObjectsToHide) thing.SetActive(!running);
        foreach (var thing in ObjectsToShow) thing.SetActive(running);
    }
}

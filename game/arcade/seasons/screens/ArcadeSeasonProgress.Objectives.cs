namespace ZazovaZido;

// The two lists of objectives, which are built at each showing.
public sealed partial class ArcadeSeasonProgress
{
    public required SceneObject ObjectivesContainer, LongTermObjectivesContainer;
    public required Text ObjectiveRemainingTimeText, LongTermObjectiveRemainingTimeText;

    static bool IsTheDayDone => true;

    void ShowObjectives() { }
    void HideObjectives() { }
    void UpdateObjectiveClocks() { }
    void LogExpiryIfAsked() { }
}

using static ZazovaZido.TutorialConstants;

namespace Blueline.Content;

/// <summary>What the coach points out in the club's menus, each thing once.</summary>
static class FranchiseSteps
{
    const string NextMatchPressed = "nextMatchPressed";

    public static void InHub(FranchiseHub hub, SceneObject play, SceneObject store, SceneObject arena) => hub.Tutorials = new()
    {
        Steps =
        [
            Pressing(hub, play, "Steps/League", after: kFranchiseCreated, NextMatchPressed),
            Pressing(hub, store, "Steps/ClubStore", after: kStoreReady, kStoreSeen),
            Pressing(hub, arena, "Steps/Arena", after: kArenaIntroReady, kArenaIntroSeen),
        ],
    };

    /// <summary>A step that ends, and records its event, with the press of its button.</summary>
    static ButtonTriggerTutorial Pressing(Component screen, SceneObject button, string term, string after, string done) =>
        screen.Owner.Add(new ButtonTriggerTutorial
        {
            TutorialName = term, IfEvent = [after], UnlessEvent = [done], EventsToSetOnPress = [done],
            TriggerButton = button.Get<Button>()!,
            ObjectsToShow = [screen.Owner.Add(Coach.Pointing(() => button, term, insisting: false))],
        });
}

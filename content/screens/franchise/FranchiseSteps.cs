using static ZazovaZido.TutorialConstants;

namespace Blueline.Content;

/// <summary>What the coach points out in the club's menus, each thing once.</summary>
static class FranchiseSteps
{
    const string NextMatchPressed = "nextMatchPressed", PlaceChosen = kSwapPlayers1, CardsOpened = kSwapPlayers2;
    const float HandDownSeconds = 0.5f, HandMoveSeconds = 0.9f, HandRestSeconds = 0.5f;

    static readonly Vector2 BelowNextMatch = new(-336, -237), AboveThePlace = new(300, 205);

    /// <summary>In the roster. Anywhere else the words would lie over the line, or over the player whom one has opened.</summary>
    static readonly Vector2 OverTheBalances = new(145, -271);
    const float RoomBetweenButtons = 448;

    public static void InHub(FranchiseHub hub, SceneObject play, SceneObject store, SceneObject arena) => hub.Tutorials = new()
    {
        Steps =
        [
            Pressing(hub, play, "Steps/League", after: kFranchiseCreated, NextMatchPressed, BelowNextMatch),
            Pressing(hub, store, "Steps/ClubStore", after: kStoreReady, kStoreSeen, AboveThePlace),
            Pressing(hub, arena, "Steps/Arena", after: kArenaIntroReady, kArenaIntroSeen, AboveThePlace),
        ],
    };

    /// <summary>The swap comes last, since it stays due, and shows nothing, until the club has a card.</summary>
    public static void InRoster(TeamManagement roster, SceneObject strategies, Button browse)
    {
        var places = roster.LinePlayerToggles;
        var hand = roster.Owner.Add(Coach.Hand().Inactive());
        BaseTutorial[] steps =
        [
            new ButtonTriggerTutorial
            {
                TutorialName = "Strategies", IfEvent = [kStrategyIntroReady], UnlessEvent = [kStrategyIntroSeen],
                TriggerButton = strategies.Get<Button>()!, EventsToSetOnPress = [kStrategyIntroSeen],
                ObjectsToShow = Hint("Steps/Strategies", () => strategies),
            },
            new MultiToggleTutorial
            {
                TutorialName = "Training", IfEvent = [kTrainingReady], UnlessEvent = [kTrainingBought],
                TriggerToggles = places, AutoToggle = roster.TrainingTabToggle, EventsToSetOnPress = [kTrainingBought],
                ObjectsToShow = Hint("Steps/Training", () => places[0].Owner),
            },
            new SelectPlayerTutorial
            {
                TutorialName = "Select a player", UnlessEvent = [PlaceChosen, kSwappedPlayers], ManagementMenu = roster,
                EventsToSetOnPress = [PlaceChosen], ButtonsToDisable = [browse, roster.CollectionTabToggle],
                ObjectsToShow =
                    Hint("Steps/SelectPlayer", () => Array.Find(places, static place => place.Interactable)?.Owner),
            },
            new ToggleTriggerTutorial
            {
                TutorialName = "Open the cards", IfEvent = [PlaceChosen], UnlessEvent = [CardsOpened, kSwappedPlayers],
                TriggerToggle = roster.CollectionTabToggle, EventsToSetOnPress = [CardsOpened],
                ObjectsToShow = Hint("Steps/OpenCards", () => roster.CollectionTabToggle.Owner),
            },
            new PlayerSwapTutorial
            {
                TutorialName = "Swap", IfEvent = [CardsOpened], UnlessEvent = [kSwappedPlayers], ManagementMenu = roster,
                EventsToSetOnSwap = [kSwappedPlayers], AnimatedObject = hand,
                DownTime = HandDownSeconds, MoveTime = HandMoveSeconds, UpTime = HandRestSeconds, ResetTime = HandRestSeconds,
                ObjectsToShow = [roster.Owner.Add(Coach.Words("Steps/Swap")
                    .Place(Anchor.Center, OverTheBalances.X, OverTheBalances.Y, RoomBetweenButtons, Auto).Inactive())],
            },
        ];
        roster.Tutorials = new() { Steps = [.. steps.Select(step => roster.Owner.Add(step))] };

        SceneObject[] Hint(string term, Func<SceneObject?> control) =>
            [roster.Owner.Add(Coach.Pointing(control, term, insisting: false, OverTheBalances, RoomBetweenButtons))];
    }

    /// <summary>A step that ends, and records its event, with the press of its button.</summary>
    static ButtonTriggerTutorial Pressing(
        Component screen, SceneObject button, string term, string after, string done, Vector2 wordsAt) =>
        screen.Owner.Add(new ButtonTriggerTutorial
        {
            TutorialName = term, IfEvent = [after], UnlessEvent = [done], EventsToSetOnPress = [done],
            TriggerButton = button.Get<Button>()!,
            ObjectsToShow = [screen.Owner.Add(Coach.Pointing(() => button, term, insisting: false, wordsAt))],
        });
}

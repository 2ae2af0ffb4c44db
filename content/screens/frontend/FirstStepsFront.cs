using static Blueline.Content.Style;
using static ZazovaZido.TutorialConstants;

namespace Blueline.Content;

/// <summary>
/// A newcomer's way through the arcade's menus: he wins, unlocks a character, takes him into the squad, wins again, upgrades
/// him, and is shown the ladder. The screens record most events themselves.
/// </summary>
static class FirstStepsFront
{
    /// <summary>After this event the hub is free, whichever steps were left out.</summary>
    const string Finished = kCharacterUnlockedViewed2;

    public static void AddSteps(FrontEnd front)
    {
        front.Navigation.TutorialMatchSetup.Add(front.Navigation, () => front.Get<GameModeController>().GoIntoTutorialGame());
        InHub(front.Get<ArcadeHUB>());
        InReadyPopup(front.Get<ArcadeCharacterReadyPopup>());
        InUpgrade(front.Get<ArcadePlayerUpgrade>(), front.Navigation);
        InModeSelect(front.Get<ArcadeModeSelect>());
        InTeamSelect(front.Get<ArcadeTeamSelect>());
        OnLadder(front.Get<ArcadeLevelProgression>());
    }

    static void InHub(ArcadeHUB hub)
    {
        var play = DefaultOf(hub);
        hub.Tutorials = new()
        {
            Steps =
            [
                Step(hub, Coach.Pointing(play, "Steps/FirstMatch"),
                    [kFranchiseCreated], [kFirstMatchTried, kPlayPressed, Finished]),
                .. AfterDefeats(hub, play, "Steps/FirstWin", "Steps/FirstWinPower", "Steps/FirstWinCheck"),
                Step(hub, Coach.Pointing(play, "Steps/ToModes"), [kCharacterUnlockedPressed], [kGameModeViewed, Finished]),
                Step(hub, Coach.Pointing(() => play, "Steps/SecondWin", insisting: false),
                    [kGameModeViewed], [kForceUpgrade, Finished]),
            ],
        };
    }

    static IEnumerable<BaseTutorial> AfterDefeats(ArcadeHUB hub, SceneObject play, params string[] advice) =>
        advice.Select((term, turn) => hub.Owner.Add(new DefeatTutorial
        {
            TutorialName = term, IfEvent = [kFirstMatchTried], UnlessEvent = [Finished],
            ObjectsToShow = [hub.Owner.Add(Coach.Pointing(() => play, term, insisting: false))],
            Turn = turn, Turns = advice.Length,
        }));

    static void InReadyPopup(ArcadeCharacterReadyPopup popup)
    {
        var go = popup.Owner.AllBelow<Button>(includeInactive: true)[^1].Owner;
        popup.Owner.Add(new BaseTutorial
        {
            TutorialName = "Character ready", IfEvent = [kCharacterUnlocked], UnlessEvent = [kCharacterUnlockedPressed, Finished],
            ObjectsToHide = [popup.CloseButton],
            ObjectsToShow = [go.Add(Coach.Hand().Place(Anchor.Bottom, 70, 0, 1, 1).Rotated(180).Inactive())],
        });
    }

    static void InUpgrade(ArcadePlayerUpgrade screen, MenuNavigation navigation)
    {
        var upgrade = screen.Sheet.UpgradeButton.Owner;
        Step(screen, Coach.Pointing(upgrade, "Steps/Unlock"), [kCharacterUnlockedViewed], [kCharacterUnlockedPressed, Finished]);
        Onwards(screen, "Steps/Unlocked", screen.OnCharacterUnlockedContinuePressed,
            [kCharacterUnlockedPressed], [kGameModeViewed, kForceUpgrade]);
        Step(screen, Coach.Pointing(upgrade, "Steps/Upgrade"), [kForceUpgrade], [kCharacterUnlockedViewed2Pressed, Finished]);
        Onwards(screen, "Steps/Upgraded", navigation.NavigateBack, [kCharacterUnlockedViewed2Pressed], [Finished]);
    }

    static void InModeSelect(ArcadeModeSelect screen)
    {
        var first = screen.Buttons[0].Button;
        Pressing(screen, first, [Coach.Pointing(first.Owner, "Steps/Mode")],
            [kCharacterUnlockedPressed], [kGameModeViewed, Finished]);
    }

    static void InTeamSelect(ArcadeTeamSelect screen) => screen.Tutorials = new()
    {
        Steps =
        [
            Step(screen, Coach.Pointing(screen.LineupContainers[^1].Taken, "Steps/RemovePlayer"),
                [kGameModeViewed], [kTeamSelectRemovePlayer, Finished]),
            Step(screen, Coach.Pointing(() => screen.TutorialCard, "Steps/AddPlayer"),
                [kTeamSelectRemovePlayer], [kTeamSelectAddPlayer, Finished]),
            Step(screen, Coach.Pointing(DefaultOf(screen), "Steps/SecondMatch"),
                [kTeamSelectAddPlayer], [kTeamSelectPlay, Finished]),
        ],
    };

    static void OnLadder(ArcadeLevelProgression map)
    {
        // Elsewhere the words would hide the opponent's rewards.
        var underTheMap = new Vector2(-25, -272);
        Step(map, Coach.Pointing(() => map.SuggestedOpponent, "Steps/Opponent"), [Finished], [kOpponentSelect]);
        Step(map, Coach.Pointing(() => map.PlayButton.Owner, "Steps/Climb", insisting: false, underTheMap),
            [kOpponentSelect], [kOpponentSelectPlay]);
    }

    static SceneObject DefaultOf(Component screen) => screen.Owner.Below<FocusScope>(includeInactive: true)!.Default!.Owner;

    /// <summary>A step that its screen ends.</summary>
    static BaseTutorial Step(Component screen, SceneObject pointer, string[] after, string[] unless) =>
        screen.Owner.Add(new BaseTutorial
        {
            TutorialName = pointer.Name, IfEvent = after, UnlessEvent = unless, ObjectsToShow = [screen.Owner.Add(pointer)],
        });

    /// <summary>A step that ends with the press of its button.</summary>
    static void Pressing(Component screen, Button button, SceneObject[] shown, string[] after, string[] unless)
    {
        screen.Owner.Add(shown[0]);
        screen.Owner.Add(new ButtonTriggerTutorial
        {
            TutorialName = shown[0].Name, IfEvent = after, UnlessEvent = unless, ObjectsToShow = shown, TriggerButton = button,
        });
    }

    /// <summary>A step that brings its own button, under the character.</summary>
    static void Onwards(ArcadePlayerUpgrade screen, string term, Action pressed, string[] after, string[] unless)
    {
        var button = PushButton(Term("Steps/Continue"), Palette.Gold, pressed, size: 36)
            .Place(Anchor.Bottom, 0, HintBarHeight + Gap.Medium, 320, 72).Inactive();
        screen.Owner.Below<FocusScope>(includeInactive: true)!.Owner.Add(button);
        Pressing(screen, button.Get<Button>()!, [Coach.Pointing(button, term), button], after, unless);
    }
}

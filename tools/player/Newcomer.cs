namespace Blueline.Tools;

/// <summary>Somebody who starts the game for the first time: he plays its matches, and goes where its menus lead him.</summary>
/// <param name="step">Lets one frame pass.</param>
sealed class Newcomer(Action step, Action<Key, bool> holdKey)
{
    /// <summary>How long he looks at a menu before he acts, and how often he tries to get the keys to a button.</summary>
    const int LookingFrames = 50, MostMoves = 12;

    Match? match;
    KeyPlayer? player;
    int matches, looked;

    /// <summary>With both he uses the mouse and none of the keyboard's keys.</summary>
    public Action<Vector2>? Point { get; init; }
    public Action<bool>? HoldMouse { get; init; }

    /// <summary>Called just before he presses something in a menu.</summary>
    public Action? BeforePress { get; init; }

    public static bool IsFree => FranchiseTeamManager.Instance!.GetFranchise().Tutorials
        .HasEventFired(TutorialConstants.kCharacterUnlockedViewed2);

    public static Match? RunningMatch => MatchLoader.Instance?.Generator?.GeneratedMatch;

    /// <summary>Plays at least one frame.</summary>
    public void Step()
    {
        if (RunningMatch != match) Enter(RunningMatch);
        if (Ui.Current.TopScope?.Selected is { IsUsable: true } selected && (match is not null || FrontEndScripts.IsSettled))
        {
            player?.LetGo();
            looked++;
            if (looked >= LookingFrames && !DeclineToSignIn() && !LeaveUpgrades()) Press(Wanted() ?? selected);
        }
        else
        {
            looked = 0;
            player?.Step();
        }
        step();
    }

    /// <summary>False if there is none.</summary>
    public bool ClosePopup()
    {
        if (MenuNavigation.Instance?.ShownPopup is not { } popup) return false;
        if (Point is null) Tap(Key.Escape);
        else Press((popup.Named("Close") ?? popup).Below<Button>()!);
        return true;
    }

    /// <summary>What a step points at; in the club's editor he is content with what is offered.</summary>
    static Widget? Wanted()
    {
        if (MenuNavigation.Instance is not { ShownPopup: null } navigation) return null;

        // The question for his consent lies over all menus, and over what the step points at.
        if (Ui.Current.TopScope?.Owner.Above<MenuNavigation>() is null) return null;
        if (navigation.GetCurrentMenu()?.Get<EditTeamInfo>() is { IntroCloseButton.IsUsable: false } editor)
            return editor.ConfirmButton;
        return Lessons.Pointer?.Target()?.Below<Widget>();
    }

    /// <summary>He stays a guest.</summary>
    bool DeclineToSignIn()
    {
        if (MenuNavigation.Instance?.ShownPopup?.Get<CloudIdentityLoginPopup>() is null) return false;
        looked = 0;
        return ClosePopup();
    }

    /// <summary>Where no step leads him on, more upgrades would only lead him to the store.</summary>
    bool LeaveUpgrades()
    {
        if (Point is not null || Wanted() is not null) return false;
        if (MenuNavigation.Instance is not { ShownPopup: null } menus) return false;
        if (menus.GetCurrentMenu()?.Name != MenuNames.PlayerUpgrade) return false;
        looked = 0;
        Tap(Key.Escape);
        return true;
    }

    void Enter(Match? next)
    {
        player?.LetGo();
        match = next;
        player = null;
        if (next is null) return;
        matches++;
        var mouse = Point is null ? null : new MouseForKeys(Point, HoldMouse!, holdKey);
        player = new(next, World.Current.Seed + matches, mouse is null ? holdKey : mouse.Hold) { Mouse = mouse };
    }

    void Press(Widget widget)
    {
        looked = 0;
        BeforePress?.Invoke();
        if (Point is not null)
        {
            Point(widget.Owner.Rect.ScreenCenter);
            HoldMouse!(true);
            HoldMouse(false);
            return;
        }
        for (int move = 0; move < MostMoves && !widget.IsSelected; move++) Tap(Key.Down);
        Tap(Key.Enter);
    }

    void Tap(Key key)
    {
        holdKey(key, true);
        step();
        holdKey(key, false);
        step();
    }
}

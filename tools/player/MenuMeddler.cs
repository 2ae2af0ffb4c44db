using Nimbar.Cloud;
using Nimbar.Economy;
using Nimbar.Identity;

namespace Blueline.Tools;

/// <summary>
/// Presses keys, clicks and drags at seeded random in the front end of the present world and in the matches that this starts,
/// most of which are cut short, and has other players sign in. It throws when a balance goes below nothing, a price is taken
/// twice at once, or there is no way back to the hub.
/// </summary>
sealed class MenuMeddler(int seed)
{
    const int FramesASecond = 60, SecondsBetweenWaysHome = 40, MostPressesHome = 120, LongestMatchSeconds = 300;
    const int LongestBeforeHurrySeconds = 20;

    // One time in so many.
    const int PlayerChangesEvery = 3, PlayerStaysEvery = 4, MatchIsPlayedOutEvery = 4;

    /// <summary>Each as often as it stands here.</summary>
    static readonly Key[] Keys =
    [
        Key.Up, Key.Down, Key.Down, Key.Left, Key.Right, Key.Right, Key.Enter, Key.Enter, Key.Enter, Key.Space, Key.Escape,
        Key.Tab, Key.Backspace, Key.Q, Key.E, Key.PadSouth, Key.PadNorth, Key.PadWest, Key.PadDown, Key.PadRightBumper,
    ];

    static readonly string[] Players = ["Ann", "Ben", "Robin"];

    readonly Random random = new(seed);
    readonly Dictionary<string, int> lastPayments = [];
    int framesInMenus;

    /// <summary>The menus and popups that have been shown.</summary>
    public SortedSet<string> Seen { get; } = [];
    public int Matches { get; private set; }
    public int PlayersChanged { get; private set; }

    /// <summary>Of the matches that are cut short.</summary>
    public float ShareWon { get; set; } = 2 / 3f;

    /// <summary>Called after every frame, in the menus and out of them.</summary>
    public Action? AfterFrame { get; init; }

    static MenuNavigation? Navigation => MenuNavigation.Instance;
    public static string Place => Navigation?.ShownPopup?.Name ?? Navigation?.GetCurrentMenu()?.Name ?? "";

    /// <summary>The seconds are those spent in the menus.</summary>
    public void Meddle(int seconds)
    {
        Currency.Events.OnBalanceChange.Add(this, CheckBalance);
        while (framesInMenus < seconds * FramesASecond)
        {
            int end = framesInMenus + SecondsBetweenWaysHome * FramesASecond;
            while (framesInMenus < end) DoAnything();
            GoHome();
            if (random.Next(PlayerChangesEvery) == 0) ChangePlayer();
        }
        Currency.Events.OnBalanceChange.Remove(this);
    }

    /// <summary>Leaving would end the run.</summary>
    public void StayInGame()
    {
        if (Navigation is { ShownPopup: { } popup } && popup == Navigation.ExitAppPopupMenu) Tap(Key.Escape);
    }

    public void DoAnything()
    {
        StayInGame();
        switch (random.Next(21))
        {
            case < 9: Tap(Keys[random.Next(Keys.Length)]); break;
            case < 16: Drag(AnyWidget(), Vector2.Zero); break;
            case < 17: Drag(AnyPoint(), Vector2.Zero); break;
            case < 19: Drag(AnyWidget(), AnyPoint() - World.Current.ScreenSize / 2); break;
            case < 20: PressOn(); break;
            default: Input.Feed.Type("a<é {0}".AsSpan(random.Next(7))); break;
        }
        Frames(random.Next(2) * random.Next(30));
    }

    /// <summary>Takes what each screen offers first, which leads deep into the menus and onto the ice.</summary>
    void PressOn()
    {
        for (int presses = random.Next(6); presses > 0; presses--)
        {
            Frames(FramesASecond / 2);
            Tap(Key.Enter);
        }
    }

    /// <summary>Signs in at the test accounts' dialog, and mostly agrees to leave the game of whoever played before.</summary>
    void ChangePlayer()
    {
        string before = CloudServices.CurrentUserID ?? "";
        FacebookManager.Instance!.Logout();
        FacebookManager.Instance.LoginDefaultPermissions();
        Frames(FramesASecond / 2);
        TestAccounts.Choose(Players[random.Next(Players.Length)]);
        Frames(FramesASecond);
        if (Place == "IdentitySwitchAccount")
        {
            // Before a new game, the keys stand on the way back.
            if (random.Next(PlayerStaysEvery) > 0) FrontEndScripts.Find<CloudIdentityLoginSwitchAccount>().Switch.Click();
            PressOn();
        }
        GoHome();
        if (CloudServices.CurrentUserID != before) PlayersChanged++;
    }

    /// <summary>The back key leads there; where it doesn't, other keys are tried in between.</summary>
    void GoHome()
    {
        for (int presses = 0; Place != MenuNames.Hub; presses++)
        {
            if (presses > MostPressesHome) throw Fault($"there is no way out of {Place}");
            if (UiInput.Current.Typing is not null || Place == MenuNames.ClubEditor) NameTheClub();
            bool isStuck = presses > MostPressesHome / 4 && int.IsOddInteger(presses)
                && Navigation?.ShownPopup != Navigation?.ExitAppPopupMenu;
            Tap(isStuck ? Keys[random.Next(Keys.Length)] : Key.Escape);
            Frames(FramesASecond / 2);
        }
    }

    public void TryToGoHome(int presses)
    {
        for (; presses > 0 && Place != MenuNames.Hub; presses--)
        {
            if (UiInput.Current.Typing is not null || Place == MenuNames.ClubEditor) NameTheClub();
            Tap(Key.Escape);
            Frames(FramesASecond / 2);
        }
    }

    /// <summary>The editor rightly keeps a player whose club has no name.</summary>
    static void NameTheClub()
    {
        UiInput.Current.Typing?.EndEditing();
        var editor = FrontEndScripts.Find<EditTeamInfo>();
        editor.TeamName.Value = "MEDDLERS";
        editor.ShortName.Value = "MED";
        if (editor.ConfirmButton.IsUsable) editor.ConfirmButton.Click();
    }

    Vector2 AnyPoint() => World.Current.ScreenSize * new Vector2(random.NextSingle(), random.NextSingle());

    /// <summary>Mostly one of the page on top, or the bar of currencies would draw him into the store again and again.</summary>
    Vector2 AnyWidget()
    {
        const int OneInAllOver = 10;
        var widgets = random.Next(OneInAllOver) == 0 ? World.Running<Widget>() : Ui.Current.TopScope?.Owner.AllBelow<Widget>();
        return widgets is { Count: > 0 } ? widgets[random.Next(widgets.Count)].Owner.Rect.ScreenCenter : AnyPoint();
    }

    void Tap(Key key)
    {
        Input.Feed.Press(key);
        Input.Feed.Release(key);
        Frames(2);
    }

    /// <summary>Without a way it is a click.</summary>
    void Drag(Vector2 from, Vector2 way)
    {
        const int Steps = 3;
        Input.Feed.Touch(PointerPhase.Down, from);
        for (int step = 1; step <= Steps; step++)
        {
            Frames(1);
            Input.Feed.MousePosition = from + way * step / Steps;
            Input.Feed.Touch(step < Steps ? PointerPhase.Move : PointerPhase.Up, Input.Feed.MousePosition);
        }
        Frames(1);
    }

    public void Frames(int count)
    {
        for (int frame = 0; frame < count; frame++)
        {
            Step();
            framesInMenus++;
            if (Place != "") Seen.Add(Place);
            if (World.Running<Match>() is [var match]) Play(match);
        }
    }

    void Step()
    {
        World.Current.Step();
        AfterFrame?.Invoke();
    }

    void Play(Match match)
    {
        Matches++;
        bool won = random.NextSingle() < ShareWon;
        bool isPlayedOut = random.Next(MatchIsPlayedOutEvery) == 0;
        int hurriesAt = isPlayedOut ? LongestMatchSeconds / 2 : random.Next(LongestBeforeHurrySeconds);
        var fidgeter = new Fidgeter(random.Next());
        for (int frame = 0; !FrontEndScripts.IsSettled || MatchLoader.Instance!.IsBusy; frame++)
        {
            if (frame > LongestMatchSeconds * FramesASecond) throw Fault("the match doesn't lead back to the menus");
            if (!match.IsDestroyed)
            {
                fidgeter.Step();
                if (frame > hurriesAt * FramesASecond) Hurry(match, won);
            }
            Step();
        }
        fidgeter.LetGo();
    }

    static void Hurry(Match match, bool won)
    {
        string state = match.StateManager.StateMachine.CurrentPath;
        if (state is StatePaths.Intro or StatePaths.MatchResults) match.StateManager.StateMachine.Skip();
        if (state != StatePaths.InPlay) return;
        var clock = match.StateManager.timeKeeping;
        var winners = won ? match.HumanTeam! : match.HumanTeam!.OpposingTeam;
        winners.score = Math.Max(winners.score, winners.OpposingTeam.score + 1);
        clock.currentPeriodNumber = match.Rulebook.regulationPeriodCount;
        clock.remainingTime = MathF.Min(clock.remainingTime, 0.01f);
    }

    void CheckBalance(Currency? currency, long before, long after)
    {
        if (after < 0) throw Fault($"the balance of {currency!.ID} is {after}");
        if (after >= before) return;
        if (lastPayments.GetValueOrDefault(currency!.ID) == Time.Frame) throw Fault($"{currency.ID} was taken twice at once");
        lastPayments[currency.ID] = Time.Frame;
    }

    InvalidOperationException Fault(string what) => new($"Seed {seed}, after {framesInMenus / FramesASecond} s: {what}.");
}

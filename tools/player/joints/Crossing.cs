using Blueline.Platform;
using Nimbar.Identity;

namespace Blueline.Tools;

/// <summary>
/// Goes through a joint, disturbs it at a certain moment, and takes what it has brought. He who plays knows nothing but the
/// screen before him: he collects and picks, and goes home.
/// </summary>
/// <param name="newWorld">Starts the program with a data folder.</param>
sealed class Crossing(Joint joint, string folder, Action<string> newWorld)
{
    public const int FramesATenth = 6;

    /// <summary>He looks so long before he presses a key. A hub that is quiet for longer has no more news.</summary>
    const int LookingFrames = 50, QuietFrames = 150;

    const int AwaySeconds = 30, LongestSeconds = 300, MostPressesToMatch = 30;

    /// <summary>What may happen to anybody. The window's closing and the kill are followed by another start.</summary>
    public static readonly (string Name, Action<Crossing> Do)[] Disturbances =
    [
        ("kill", crossing => crossing.Begin()),
        ("close", crossing => crossing.Close()),
        ("enter", _ => Tap(Key.Enter)),
        ("haste", crossing => crossing.HurryToMatch()),
        ("escape", _ => Tap(Key.Escape)),
        ("away", crossing => crossing.GoAway()),
    ];

    readonly List<string?> taught = [];
    readonly HashSet<int> changes = [];
    Queue<string> hubs = new(joint.Ends);
    Match? match;

    /// <summary>Plays the lessons' match. The others are decided.</summary>
    KeyPlayer? player;
    int looked, quiet;
    string scene = "";

    /// <param name="Owned">In the end.</param>
    /// <param name="Taught">The lesson that was up in each frame since the disturbance, or all the way if there is none.</param>
    /// <param name="Changes">The tenths in which the screen changed or something was booked, if nothing disturbed him.</param>
    public sealed record Result(Dictionary<string, string> Owned, List<string?> Taught, HashSet<int> Changes);

    /// <summary>The keys are at a button, such as the pause menu's.</summary>
    static bool IsAsked => Ui.Current.TopScope?.Selected is { IsUsable: true };

    static MenuNavigation Navigation => MenuNavigation.Instance!;

    /// <summary>Leaves a profile for this joint in the folder.</summary>
    public void Prepare()
    {
        Begin();
        if (joint.Prepare is { } prepare)
        {
            Until(() => FrontEndScripts.IsSettled);
            SignIn();
            prepare();
        }
        Quit();
    }

    /// <param name="disturb">None lets everything take its course.</param>
    public Result Go(int tenths = 0, Action<Crossing>? disturb = null)
    {
        Begin();
        if (joint.Reach is { } reach)
        {
            Until(() => FrontEndScripts.IsSettled);
            reach(Until);
            match = Newcomer.RunningMatch;
        }
        taught.Clear();
        for (int frame = 0; frame < tenths * FramesATenth; frame++) PlayOn();
        if (disturb is not null)
        {
            taught.Clear();
            disturb(this);
            hubs = new(joint.Ends);
        }
        Until(() => hubs.Count == 0, disturb is null ? PlayOnAndNoteChange : PlayOn);
        return new(Owned(), [.. taught], changes);
    }

    public static void Tap(Key key)
    {
        Input.Feed.Press(key);
        Input.Feed.Release(key);
    }

    /// <summary>Whose account is looked up at each start, and who is past a newcomer's rewards.</summary>
    void SignIn()
    {
        FacebookManager.Instance!.LoginDefaultPermissions();
        Wait(QuietFrames);
        TestAccounts.Choose("Ann");
        Wait(QuietFrames);
        foreach (string reward in (string[])[TutorialConstants.kForceUnlock, TutorialConstants.kForceUpgrade])
            FranchiseTeamManager.Instance!.GetFranchise().NoteTutorialEvent(reward);
    }

    static string Place() => Newcomer.RunningMatch is { } match
        ? match.StateManager.StateMachine.CurrentPath
        : $"{Navigation?.GetCurrentMenu()?.Name} under {Navigation?.ShownPopup?.Name ?? "no popup"}";

    void Step()
    {
        if (Newcomer.RunningMatch is not null && !IsAsked) player?.Step();
        World.Current.Step();
        taught.Add(Lesson());
        if (Time.Frame % 60 == 0) LocalPlatform.Current.Machine.Steering.MoveClock(TimeSpan.FromSeconds(1));
    }

    void Wait(int frames)
    {
        for (int frame = 0; frame < frames; frame++) Step();
    }

    void Until(Func<bool> condition) => Until(condition, Step);

    void Until(Func<bool> condition, Action step)
    {
        int end = Time.Frame + LongestSeconds * 60;
        while (!condition())
        {
            if (Time.Frame > end) throw new TimeoutException($"He is stuck in {Place()}.");
            step();
        }
    }

    void Begin()
    {
        newWorld(folder);
        LocalPlatform.Current.Machine.Steering.StopClock();
        match = null;
        player = null;
        if (joint.Prepare is null) BeginLessons();
        else FrontEndScripts.Begin(Until);
    }

    void BeginLessons()
    {
        World.Current.Scenes.Load(SceneNames.PreFrontEnd);
        Until(() => FrontEndScripts.IsSettled || Newcomer.RunningMatch is not null && !Loading.Instance!.Owner.ActiveSelf);
        match = Newcomer.RunningMatch;
        if (match is not null) player = new(match, World.Current.Seed);
    }

    string? Lesson() => player is null || Newcomer.RunningMatch is null
        ? null
        : Lessons.Shown(match!.Observers.OfType<HumanGameControls>().Single());

    void Close()
    {
        if (World.Current.MayClose?.Invoke() == false) throw new InvalidOperationException("The window can't be closed.");
        Quit();
        Begin();
    }

    /// <summary>With the last frame, in which the services end.</summary>
    static void Quit()
    {
        World.Current.Quit();
        World.Current.Step();
    }

    void GoAway()
    {
        World.Current.ApplicationPaused = true;
        Wait(AwaySeconds * 60);
        World.Current.ApplicationPaused = false;
    }

    void PlayOnAndNoteChange()
    {
        PlayOn();
        string before = scene;
        scene = $"{Place()}, {string.Join(", ", Holdings.Now().Values)}";
        if (scene != before) changes.Add(taught.Count / FramesATenth);
    }

    void PlayOn()
    {
        Step();
        quiet = IsQuiet(hubs.Peek()) ? quiet + 1 : 0;
        if (quiet >= QuietFrames)
        {
            quiet = 0;
            hubs.Dequeue();
        }
        looked++;
        if (looked < LookingFrames || hubs.Count == 0) return;
        looked = 0;
        if (Newcomer.RunningMatch is { } running) PlayOn(running);
        else if (FrontEndScripts.IsSettled) GoHome();
    }

    /// <summary>Into another match he has only stumbled.</summary>
    void PlayOn(Match running)
    {
        if (running != match && !Loading.Instance!.Owner.ActiveSelf) running.OnExitRequest.Raise();
        else if (IsAsked || running.StateManager.StateMachine.CurrentPath == StatePaths.Replay) Tap(Key.Enter);
    }

    void GoHome()
    {
        string hub = hubs.Peek();
        var menu = Navigation.GetCurrentMenu()!;
        if (IsCovered()) Tap(Key.Escape);
        else if (menu.Name is MenuNames.RewardSelect or MenuNames.Champions or MenuNames.ClubEditor) Tap(Key.Enter);
        else if (menu.Name == MenuNames.Hub && hub != menu.Name) Navigation.NavigateForward(FrontEndScripts.Named(hub));
        else if (menu.Name != hub) Tap(Key.Escape);
    }

    static bool IsQuiet(string hub) => Newcomer.RunningMatch is null && FrontEndScripts.IsSettled
        && Navigation.GetCurrentMenu()!.Name == hub && !IsCovered();

    /// <summary>Something lies over the menus.</summary>
    static bool IsCovered() => Navigation.ShownPopup is not null || AdvertisementController.Instance!.IsAdShowing
        || GDPRConsentController.Instance!.IsPromptActive()
        || World.Running<CurrencyReceivedPopup>().Count > 0 || World.Running<PackOpening>().Count > 0;

    /// <summary>A key may have begun to unlock a pack, or led to another ladder. Both are no loss.</summary>
    static Dictionary<string, string> Owned()
    {
        var owned = Holdings.Now();
        owned.Remove("pack timer");
        owned["ladder"] = string.Join("; ", LadderScripts.Controller.Modes.Select(Holdings.Describe));
        return owned.ToDictionary(entry => entry.Key.Split("Pack")[0], entry => entry.Value);
    }

    /// <summary>To the next one, by the key that confirms. False if that doesn't lead there.</summary>
    public bool HurryToMatch()
    {
        for (int press = 0; press < MostPressesToMatch; press++)
        {
            Tap(Key.Enter);
            for (int frame = 0; frame < LookingFrames; frame++)
            {
                Step();
                if (MatchLoader.Instance!.IsBusy && Newcomer.RunningMatch != match) return true;
            }
        }
        return false;
    }
}

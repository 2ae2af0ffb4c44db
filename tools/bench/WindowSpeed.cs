using System.Diagnostics;
using Blueline.Desktop;
using Blueline.Platform;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// How fast the game starts and draws in the low class. Where the screen paces the window, its rate is the ceiling.
/// </summary>
sealed class WindowSpeed(Window window)
{
    const int FramesASecond = 60;

    readonly List<double> milliseconds = new(4000);
    KeyPlayer? player;
    long allocatingFrames, smoothedFrames;

    static double SinceStart => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;

    /// <summary>
    /// The player's way from the program's start to the hub, and every stage of a match. It has to be the first thing that the
    /// process does.
    /// </summary>
    public static void Print()
    {
        LocalPlatform.ReadAhead(Assets.ContentFolder);
        InWindow(speed => speed.TimeStart(), speed =>
        {
            speed.Measure("hub", seconds: 4);
            speed.AwaitOrders();
            speed.Play(speed.Load());
        });
    }

    /// <summary>Every stage of a match in each stadium.</summary>
    public static void PrintStadiums() => InWindow(speed => speed.AwaitOrders(), speed =>
    {
        foreach (var (stadium, look) in StadiumLook.All.Index()) speed.Visit(speed.Load(stadium), look.Folder);
    });

    /// <summary>Each ability from its start, the first time that the process shows it.</summary>
    public static void PrintAbilities(params string[] powers)
    {
        string[] all = [.. Abilities.Definitions.Where(ability => ability.State is not null).Select(ability => ability.Name)];
        WrongArgumentException.ThrowIfUnknown(powers, all);
        InWindow(speed => speed.AwaitOrders(), speed =>
        {
            foreach (string power in powers is [] ? all : powers) speed.Perform(power);
        });
    }

    /// <summary>The hub, the way from it into a match of the ladder, and back.</summary>
    public static void PrintHub() => InWindow(speed => speed.StartInHub(), speed => speed.GoToMatchAndBack());

    /// <summary>Every menu and popup, for the second in which it opens.</summary>
    public static void PrintMenus() => InWindow(speed => speed.StartInHub(), speed => speed.OpenMenus());

    /// <summary>The newcomer against the first boss.</summary>
    public static void PrintBoss() => InWindow(speed => speed.StartInHub(), speed => speed.FightBoss());

    /// <summary>A full roster, from its opening through the first scroll down its cards, and up again.</summary>
    public static void PrintRoster() => InWindow(
        speed => speed.StartInHub(() => ClubScripts.AddCards(Franchise.kMaximumCollectionPlayers)),
        speed => speed.ScrollRoster());

    static void InWindow(Action<WindowSpeed> start, Action<WindowSpeed> measure)
    {
        try
        {
            using var window = new Window(DrawingClass.Low);
            var speed = new WindowSpeed(window);
            start(speed);
            measure(speed);
        }
        catch (PlatformNotSupportedException fault)
        {
            Console.Error.WriteLine($"The window's figures are left out (xvfb-run gives a screen): {fault.Message}");
        }
    }

    static bool IsIn(Match match, string state) => match.StateManager.StateMachine[state]!.Active;

    static void Score(Match match)
    {
        match.PossessionPlayer = match.HomeTeam.players[1];
        MatchScripts.DropPuckIntoNet(match.AwayTeam);
    }

    void NewWorld()
    {
        _ = new World(2) { Strict = true };
        window.Introduce();
        Catalog.Register();
    }

    void TimeStart()
    {
        double firstPicture = 0;
        NewWorld();
        FrontEndScripts.Start(condition =>
        {
            while (!condition())
            {
                window.Frame();
                if (firstPicture == 0) firstPicture = SinceStart;
            }
        });
        Figure.Print("start to first picture", firstPicture, "s");
        Figure.Print("start to menu", SinceStart, "s");
    }

    void StartInHub(Action? prepare = null)
    {
        NewWorld();
        FrontEndScripts.Start(DrawUntil, prepare);
    }

    void GoToMatchAndBack()
    {
        Measure("hub", seconds: 4);
        LadderScripts.AskForMatch();
        PrintWait("hub to match", () => FrontEndScripts.AwaitMatch(DrawUntil));
        MatchLoader.Instance!.Generator!.EndMatch(Match.MatchEndReason.Quit, unloadScene: false);
        PrintWait("match to hub", () => DrawUntil(() => FrontEndScripts.IsSettled));
    }

    void OpenMenus()
    {
        var navigation = MenuNavigation.Instance!;
        Measure("hub", seconds: 4);
        foreach (var screen in navigation.Owner.Subtree().Where(FrontEndScripts.IsScreen).ToList())
        {
            // This one needs a character to tell of.
            if (screen.Get<ArcadeCharacterReadyPopup>() is not null) continue;
            FrontEndScripts.Open(screen, until: _ => Measure($"opening {screen.Name}", seconds: 1));
            navigation.PopupHideAll();
            navigation.NavigateHome();
            DrawUntil(() => FrontEndScripts.IsSettled);
        }
    }

    void FightBoss()
    {
        BossScripts.ChooseFirst();
        var boss = BossScripts.Start(DrawUntil);
        var match = boss.Match;
        Measure("boss intro", () => !IsIn(match, StatePaths.Intro));
        player = new(match, seed: 2);

        // He first reads what it is about, and the game stands still meanwhile.
        Skip(() => match.StateManager.timeKeeping.remainingTime < boss.MatchDuration - 1);
        Measure("boss match", seconds: 20);
    }

    void ScrollRoster()
    {
        const float UnitsPerFrame = 14;
        FrontEndScripts.Open(FrontEndScripts.Named(MenuNames.FranchiseHub), DrawUntil);
        Measure("club's hub", seconds: 1);
        var roster = FrontEndScripts.Find<TeamManagement>();
        FrontEndScripts.Open(roster.Owner, DrawUntil);
        roster.OnCollectionButtonPressed();
        roster.FilterToggle(TeamManagement.PlayerFilter.All).IsOn = true;
        Measure("roster, opening the cards", seconds: 1);
        var list = ScrollView.Around(roster.CollectionParent)!;
        Measure("roster, first scroll", () => !list.GlideBy(new(0, UnitsPerFrame)));
        Measure("roster, second scroll", () => !list.GlideBy(new(0, -UnitsPerFrame)));
    }

    static void PrintWait(string name, Action wait)
    {
        long start = Stopwatch.GetTimestamp();
        wait();
        Figure.Print(name, Stopwatch.GetElapsedTime(start).TotalSeconds, "s");
    }

    void DrawUntil(Func<bool> condition)
    {
        while (!condition()) window.Frame();
    }

    /// <summary>A new world in which only the loader of any match stands.</summary>
    void AwaitOrders()
    {
        NewWorld();
        World.Current.Scenes.Load(MatchContent.BareLoaderScene);
        DrawUntil(() => World.Find<TestLoader>() is not null);
    }

    Match Load(int stadium = 0)
    {
        long start = Stopwatch.GetTimestamp();
        var loader = World.Find<TestLoader>()!;
        var generator = loader.Generator;
        loader.Play(new() { AwayTeam = 1, HomeTeamHuman = true, StadiumScene = stadium });
        while (generator.GeneratedMatch is null) window.Frame();
        window.Frame();
        Figure.Print("load to the match's first picture", Stopwatch.GetElapsedTime(start).TotalSeconds, "s");
        return generator.GeneratedMatch;
    }

    void Play(Match match)
    {
        Measure("intro", () => IsIn(match, StatePaths.Faceoff));
        player = new(match, seed: 2);
        Measure("faceoff", () => IsIn(match, StatePaths.InPlay));
        Measure("play", seconds: 15);
        Figure.Print("play with its stoppages, frames that allocate", 100.0 * allocatingFrames / milliseconds.Count, "%");

        Skip(() => IsIn(match, StatePaths.InPlay));
        player = null;
        Tap(Key.Escape);
        Measure("pause", seconds: 2);
        Tap(Key.Escape);

        Score(match);
        Measure("goal", () => IsIn(match, StatePaths.Replay));
        Tap(Key.Space);

        player = new(match, seed: 2);
        WatchAgain(match);
        Skip(() => IsIn(match, StatePaths.PostMatch));
        player = null;
        Measure("result", seconds: 5);
    }

    void Visit(Match match, string stadium)
    {
        Measure($"{stadium}, intro", () => IsIn(match, StatePaths.Faceoff));
        player = new(match, seed: 2);
        Measure($"{stadium}, faceoff", () => IsIn(match, StatePaths.InPlay));
        Skip(() => IsIn(match, StatePaths.InPlay) && match.RecorderManager.Duration > 2);
        Measure($"{stadium}, play", seconds: 4);

        Skip(() => IsIn(match, StatePaths.InPlay));
        player.LetGo();
        player = null;
        Score(match);
        Measure($"{stadium}, goal", () => IsIn(match, StatePaths.Replay));
        Measure($"{stadium}, replay", seconds: 4);

        player = new(match, seed: 2);
        Skip(() => IsIn(match, StatePaths.PostMatch));
        player.LetGo();
        player = null;
        Measure($"{stadium}, result", seconds: 4);

        Quit();
    }

    void Perform(string ability)
    {
        var loader = World.Find<TestLoader>()!;
        loader.Generator.Rules = Rulebooks.Arcade;
        AbilityScripts.Equip(loader.Teams.teams[0], ability);
        var match = Load();
        AbilityScripts.ForbidComputer(match);
        while (!IsIn(match, StatePaths.Faceoff)) window.Frame(draw: Time.Frame % FramesASecond == 0);
        Skip(() => IsIn(match, StatePaths.InPlay));
        for (int frame = 0; frame < FramesASecond / 2; frame++) window.Frame(hurried: true);

        var caster = AbilityScripts.CasterOf(match);
        AbilityScripts.Stage(caster);
        caster.specialAbility!.Release();
        if (!caster.stateManager.SpecialAbilityInProgress) throw new InvalidOperationException($"{ability} did not start.");
        Measure(ability, seconds: 4);
        Quit();
    }

    void Quit()
    {
        World.Find<MatchGenerator>()!.EndMatch(Match.MatchEndReason.Quit, unloadScene: false);
        Skip(() => World.Find<TestLoader>() is not null);
        window.Frame();
    }

    void WatchAgain(Match match)
    {
        const int ReplayCameras = 4, RecordedSeconds = 5;
        bool HasRecorded() => IsIn(match, StatePaths.InPlay) && match.RecorderManager.Duration > RecordedSeconds;
        var keys = player;

        Skip(HasRecorded);
        match.StateManager.StopPlayRewind();
        player = null;
        Measure("rewind", () => !IsIn(match, StatePaths.Rewind));

        player = keys;
        Skip(HasRecorded);
        keys?.LetGo();
        player = null;
        Score(match);
        Skip(() => IsIn(match, StatePaths.Replay));
        for (int camera = 1; camera <= ReplayCameras; camera++)
        {
            Measure($"replay, camera {camera}", seconds: 3);
            Tap(Key.K);
        }
        player = keys;
    }

    void Tap(Key key)
    {
        Input.Feed.Press(key);
        window.Frame();
        Input.Feed.Release(key);
    }

    void Skip(Func<bool> until)
    {
        while (!until())
        {
            player?.Step();
            window.Frame(draw: false);
        }
    }

    void Measure(string stage, int seconds) => Measure(stage, () => milliseconds.Count >= seconds * FramesASecond);

    void Measure(string stage, Func<bool> until)
    {
        milliseconds.Clear();
        allocatingFrames = 0;
        smoothedFrames = 0;
        do
        {
            player?.Step();
            var start = Stopwatch.GetTimestamp();
            var before = GC.GetAllocatedBytesForCurrentThread();
            window.Frame(hurried: true);
            if (GC.GetAllocatedBytesForCurrentThread() > before) allocatingFrames++;
            if (window.SmoothsEdges) smoothedFrames++;
            milliseconds.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        while (!until());
        milliseconds.Sort();
        Figure.Print($"{stage}, mean", 1000 / milliseconds.Average(), "frames a second");
        Figure.Print($"{stage}, slowest tenth", 1000 / milliseconds[milliseconds.Count * 9 / 10], "frames a second");
        Figure.Print($"{stage}, with smoothed edges", 100.0 * smoothedFrames / milliseconds.Count, "% of frames");
        Figure.Print($"{stage}, longest frame", milliseconds[^1], "ms");
    }
}

using System.Diagnostics;
using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>The real window: it draws the present world and feeds it the player's keys. There is one at a time.</summary>
public sealed unsafe class Window : IDisposable
{
    /// <summary>The benchmark from which a computer gets the high class.</summary>
    const int HighBenchmark = 30000;

    /// <summary>A frame that takes so many times as long as it may is too late to be made up for.</summary>
    const float TooLate = 1.25f;

    /// <summary>Frames a second while the player is elsewhere: the music, the clocks and a glance at the window need no more.</summary>
    const int RateWhenAway = 10;

    readonly Painter painter;
    readonly SceneDrawing scene;
    readonly InterfaceDrawing canvases;
    readonly Controls controls = new();
    readonly FrameRoom room = new();
    CardRoom cardRoom = new();
    readonly FramePacer pacer = new();
    readonly int benchmark;
    Task? precompiler;
    Rehearsal? rehearsal;
    bool hadFocus, unshown, fillsScreen, playsInRealTime;
    int refreshRate, swapInterval = 1, loadedFrames;
    double nextLookAtScreen;
    DateTime lastPoll = DateTime.UtcNow;
    long frameStart;
    Vector2 followedSize;

    /// <param name="quality">None lets a measurement decide.</param>
    public Window(DrawingClass? quality = null, int width = 1280, int height = 720)
    {
        NativeHeap.GiveBackLargeBlocks();
        Content.Catalog.ReadAhead();
        WindowOpening.Open(width, height);
        DesktopScale.Follow(new(width, height));
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);

        // Some drivers learn the window's size only when they show a picture.
        Gl.Clear(Gl.ColorBit);
        Raylib.SwapScreenBuffer();
        Raylib.SetWindowMinSize(480, 270);
        Raylib.SetExitKey(KeyboardKey.Null);
        painter = new();
        scene = new(painter, Show);
        canvases = new(painter);
        benchmark = quality switch { DrawingClass.High => HighBenchmark, DrawingClass.Low => 1, _ => Measure() };
    }

    /// <summary>The triangles of the last picture, over all its passes.</summary>
    public int Triangles => painter.Triangles;

    /// <summary>Whether the low class had the time to smooth the edges of the last picture.</summary>
    public bool SmoothsEdges => scene.SmoothsEdges;

    /// <summary>Tells the present world about this computer. It comes before the game's services start.</summary>
    public void Introduce()
    {
        var graphics = GraphicsDevice.Current;
        graphics.Name = Gl.Text(Gl.RendererName);
        graphics.Vendor = Gl.Text(Gl.Vendor);
        graphics.ShaderLevel = 33;
        graphics.Benchmark = benchmark;
        graphics.Textures = painter.Textures;
        graphics.DrawNow = camera => scene.DrawToTarget(camera, camera.Target!);
        TollmarkTitleSafe.TitleSafeManager.Provide(new WindowSafeArea());
        Input.Feed.Clipboard = new SystemClipboard();
        TakeSize();
    }

    /// <summary>Plays in real time until the world quits, the window is closed or a signal ends the program.</summary>
    public void Run()
    {
        using var signals = new EndSignals();
        playsInRealTime = true;
        FillScreenFromTheStart();
        var clock = Stopwatch.StartNew();
        while (!World.Current.HasQuit)
        {
            if (signals.HaveCome) Close();
            double now = clock.Elapsed.TotalSeconds;
            LookAtScreen(now);
            Frame(pacer.Begin(now), draw: !Raylib.IsWindowMinimized(), hurried: true);
            now = clock.Elapsed.TotalSeconds;
            double due = pacer.End(now);
            if (now < due) Show();
            bool wasAway = World.Current.ApplicationPaused;
            while (due - clock.Elapsed.TotalSeconds is > 0 and var left && World.Current.ApplicationPaused == wasAway)
            {
                Thread.Sleep(left > 0.0015 ? 1 : 0);
                if (left > 0.003) Poll();
            }
        }
    }

    /// <summary>One frame that counts as so many seconds, however long it takes.</summary>
    /// <param name="hurried">
    /// The next frame may follow at once. On a software renderer, it is then begun while this picture's last pixels are filled.
    /// </param>
    public void Frame(float seconds = 1 / 60f, bool draw = true, bool hurried = false)
    {
        frameStart = Stopwatch.GetTimestamp();
        Poll();
        if (World.Current.HasQuit) return;
        World.Current.Draw = draw ? DrawCall : null;
        scene.KeepsStills = hurried;
        World.Current.Advance(seconds);
        FollowVSyncSetting();
        FollowScreenSetting();
        unshown |= draw;
        if (draw && hurried && painter.IsSoftwareRenderer)
        {
            // A picture that is kept back waits for half of the next one, which is short only where frames are.
            float allowed = 1f / GraphicsDevice.Current.TargetFrameRate;
            if (seconds < allowed * TooLate) Gl.Flush();
            else Show();

            if (TellsOfPlay) room.Note(Stopwatch.GetElapsedTime(frameStart).TotalSeconds, allowed);
            scene.SmoothsEdges = room.HasRoom;
            GraphicsDevice.Current.SceneScale = room.Scale;
        }
        else Show();
        if (draw && hurried && !painter.IsSoftwareRenderer) FollowCard(seconds);
    }

    /// <summary>Draws the world as it stands: red, green, blue and alpha, top row first.</summary>
    public byte[] Photograph()
    {
        scene.KeepsStills = false;
        Draw(complete: true);
        var width = (int)World.Current.ScreenSize.X;
        var height = (int)World.Current.ScreenSize.Y;
        var pixels = new byte[width * height * 4];
        fixed (byte* first = pixels) Gl.ReadPixels(0, 0, width, height, Gl.Rgba, Gl.Byte, first);
        return [.. pixels.Chunk(width * 4).Reverse().SelectMany(row => row)];
    }

    public void Dispose() => Raylib.CloseWindow();

    /// <summary>A picture that stands still tells nothing of those that move, and a load nothing of play.</summary>
    bool TellsOfPlay => Time.Delta > 0 && loadedFrames <= 0 && !LoadsUnseen && !World.Current.ApplicationPaused;

    /// <summary>A loading screen hides a scene that is yet to be rehearsed.</summary>
    static bool LoadsUnseen => GraphicsDevice.Current.RehearsalAhead && Ui.Current.HidesScene;

    Action DrawCall => field ??= () => Draw(complete: HasJustLoaded());

    static void TakeSize() =>
        World.Current.ScreenSize = new(Math.Max(Raylib.GetRenderWidth(), 1), Math.Max(Raylib.GetRenderHeight(), 1));

    // However many cores it has, a software renderer is no match for the high class, and the start needn't wait for its figure.
    int Measure() =>
        painter.IsSoftwareRenderer ? 1 : Math.Max(DrawingBenchmark.Measure(painter, ScreenPixels(), enough: HighBenchmark), 1);

    // The window may come to fill its screen at any time, and a class is for the whole run.
    static double ScreenPixels()
    {
        int monitor = Raylib.GetCurrentMonitor();

        // Only macOS measures its screens in points, which a scaled desktop makes larger than pixels.
        double pixelsAPoint = OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI().X : 1;
        return Raylib.GetMonitorWidth(monitor) * pixelsAPoint * Raylib.GetMonitorHeight(monitor) * pixelsAPoint;
    }

    void FollowCard(double seconds)
    {
        // What was learnt at another size is worth nothing.
        if (followedSize != World.Current.ScreenSize) cardRoom = new();
        followedSize = World.Current.ScreenSize;
        if (TellsOfPlay) cardRoom.Note(seconds, pacer.Interval, scene.CardSeconds);
        GraphicsDevice.Current.SceneScale = cardRoom.Scale;
    }

    // The window may be moved to another screen. A software renderer's pictures wait for none.
    void LookAtScreen(double now)
    {
        const double SecondsBetweenLooks = 2;
        if (now >= nextLookAtScreen)
        {
            nextLookAtScreen = now + SecondsBetweenLooks;
            refreshRate = painter.IsSoftwareRenderer ? 0 : Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());
        }
        var graphics = GraphicsDevice.Current;
        if (World.Current.ApplicationPaused) pacer.Aim(RateWhenAway, 0);
        else pacer.Aim(graphics.TargetFrameRate, graphics.VSyncCount > 0 ? refreshRate : 0);
    }

    void FollowVSyncSetting()
    {
        int wanted = GraphicsDevice.Current.VSyncCount > 0 ? Math.Max(pacer.Refreshes, 1) : 0;
        if (wanted == swapInterval) return;
        swapInterval = wanted;
        SwapInterval.Set(wanted);
    }

    // The first picture stands for as long as the game then loads, and the desktop takes a moment to enlarge the window.
    void FillScreenFromTheStart()
    {
        const int MostWaits = 50;
        var before = World.Current.ScreenSize;
        FollowScreenSetting();
        if (!fillsScreen) return;
        for (int wait = 0; World.Current.ScreenSize == before && wait < MostWaits; wait++)
        {
            Thread.Sleep(10);
            Raylib.PollInputEvents();
            TakeSize();
        }
        Gl.Clear(Gl.ColorBit);
        Raylib.SwapScreenBuffer();
    }

    void FollowScreenSetting()
    {
        if (GraphicsDevice.Current.FillsScreen == fillsScreen) return;
        fillsScreen = !fillsScreen;
        FullScreen.Set(fillsScreen);
    }

    void Poll()
    {
        Raylib.PollInputEvents();
        if (Raylib.WindowShouldClose() && World.Current.MayClose?.Invoke() != false) Close();
        if (!Raylib.IsWindowMinimized()) TakeSize();

        // Without a window manager the focus never comes, and that is no reason to pause.
        hadFocus |= Raylib.IsWindowFocused();
        bool isAway = Raylib.IsWindowMinimized() || hadFocus && !Raylib.IsWindowFocused();
        bool hasSlept = HasSlept();
        World.Current.ApplicationPaused = isAway || hasSlept;
        controls.Report(Input.Feed, isAway);
    }

    /// <summary>A computer that wakes up gives the window back with its focus, but the player may still be away.</summary>
    bool HasSlept()
    {
        // The stopwatch stands still during a sleep on some systems, the date on none.
        const double LongestLoad = 30;
        double gap = (DateTime.UtcNow - lastPoll).TotalSeconds;
        lastPoll = DateTime.UtcNow;

        // A tool's frame may take as long as it likes.
        return playsInRealTime && gap > LongestLoad;
    }

    // What is saved on quitting arrives in one more frame, in which the services end too.
    static void Close()
    {
        if (World.Current.HasQuit) return;
        World.Current.Quit();
        World.Current.Draw = null;
        World.Current.Step();
    }

    // No frame takes so long to play unless it loads. What it has loaded is shown within the next few, and at once whole.
    bool HasJustLoaded()
    {
        const double LoadingMilliseconds = 50;
        const int FramesUntilShown = 4;
        bool loads = Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds > LoadingMilliseconds;
        loadedFrames = loads ? FramesUntilShown : loadedFrames - 1;
        return loadedFrames > 0;
    }

    void Show()
    {
        if (unshown) Raylib.SwapScreenBuffer();
        unshown = false;
    }

    void Rehearse()
    {
        rehearsal ??= new();
        rehearsal.BeginFrame(isLast: !scene.KeepsStills || !LoadsUnseen);
        scene.Rehearse(GraphicsDevice.Current, rehearsal);
        canvases.Rehearse(rehearsal);
        if (!rehearsal.IsComplete) return;
        rehearsal = null;
        GraphicsDevice.Current.RehearsalWanted = GraphicsDevice.Current.RehearsalAhead = false;
    }

    void Draw(bool complete)
    {
        // Any earlier, it would be in the way of the start; the first picture is the driver's work.
        precompiler ??= Precompiler.Start();
        if (GraphicsDevice.Current.RehearsalWanted) Rehearse();
        painter.Triangles = painter.NewPixels = 0;

        // Seen for the first time, a new stadium would hold up the loading screen that hides it.
        if (LoadsUnseen) scene.DrawNothing();
        else scene.Draw(GraphicsDevice.Current);
        canvases.Draw(Ui.Current.Paint(), complete, finest: !scene.KeepsStills);
        Gl.DeleteDiscarded();
    }
}

using System.Diagnostics;
using Blueline.Desktop;

namespace Blueline.Pictures;

/// <summary>
/// What a scenario works with. Every frame counts as 1/60 s, so a scenario gives the same pictures on any computer.
/// </summary>
public sealed class Studio
{
    readonly string folder, format;
    readonly List<Launch> launches = [];
    Camera? camera;

    public Studio(Window window, int seed, string folder, string format)
    {
        Window = window;
        this.folder = folder;
        this.format = format;
        Launch(seed, dataFolder: null);
    }

    public Window Window { get; }
    public bool LoggedAnError => launches.Exists(launch => launch.LoggedAnError);

    /// <summary>Starts the game anew in the same window, on what is kept in a folder.</summary>
    public void Relaunch(string dataFolder) => Launch(World.Current.Seed, dataFolder);

    /// <summary>Lets frames pass. Without drawing that is fast.</summary>
    public void Frames(int count, bool draw = false)
    {
        for (int i = 0; i < count; i++) Window.Frame(draw: draw);
    }

    public void Seconds(float seconds) => Frames(Maths.RoundToInt(seconds * 60));

    public void Until(Func<bool> condition, float mostSeconds = 120)
    {
        for (int frame = 0; !condition(); frame++)
        {
            if (frame > mostSeconds * 60)
                throw new TimeoutException($"What the scenario waits for did not come in {mostSeconds} s.");
            Frames(1);
        }
    }

    public void Load(string scene = MatchContent.BareLoaderScene)
    {
        World.Current.Scenes.Load(scene);
        Frames(2);
    }

    /// <summary>Starts a match between two computer teams, and waits for its intro.</summary>
    public Match WatchMatch(int stadium = 0)
    {
        Load();
        return Start(new() { AwayTeam = 1, StadiumScene = stadium });
    }

    /// <summary>Starts a match for a human, and waits for its intro.</summary>
    public Match PlayMatch()
    {
        Load();
        return Start(new() { AwayTeam = 1, HomeTeamHuman = true });
    }

    /// <summary>Starts a match as soon as its loader stands, which comes back after each, and waits for its intro.</summary>
    /// <param name="prepare">Changes what the match will be made of.</param>
    public Match Start(MatchOptions options, Action<TestLoader>? prepare = null)
    {
        Until(() => World.Find<TestLoader>() is not null);
        var loader = World.Find<TestLoader>()!;
        prepare?.Invoke(loader);
        loader.Play(options);
        Until(() => World.Find<Match>()?.StateManager.State(StatePaths.Intro).Active == true);
        return World.Find<Match>()!;
    }

    /// <summary>Lets a match run to a state. Replays are skipped, since they go round until they are.</summary>
    public void Reach(Match match, string state, float thenSeconds = 0)
    {
        var states = match.StateManager;
        Until(() =>
        {
            if (states.State(StatePaths.Replay).Active) states.StateMachine.Skip();
            return states.State(state).Active;
        }, mostSeconds: 1200);
        Seconds(thenSeconds);
    }

    /// <summary>
    /// Presses a real key of the virtual screen, by its X name ("space", "Return", "Left", "w"), and lets one frame see it.
    /// </summary>
    public void Press(string key) => Send("keydown", key);
    public void Release(string key) => Send("keyup", key);

    /// <summary>Presses or releases a real key or button of the mouse, which the next frame sees.</summary>
    public void Hold(Key key, bool down)
    {
        if (key is Key.MouseWheel or Key.MouseRight)
            Type(down ? "mousedown" : "mouseup", key == Key.MouseWheel ? "2" : "3");
        else Type(down ? "keydown" : "keyup",
            key <= Key.Z || key == Key.Space ? key.ToString().ToLowerInvariant() : key == Key.Enter ? "Return" : $"{key}");
    }

    public void Tap(string key)
    {
        Press(key);
        Release(key);
    }

    /// <summary>Clicks the real mouse at a point in pixels from the top left, as in a picture.</summary>
    public void Click(int x, int y)
    {
        var corner = Raylib_cs.Raylib.GetWindowPosition();
        Send("mousemove", $"{corner.X + x}", $"{corner.Y + y}", "click", "1");
        Frames(1);
    }

    /// <summary>Moves the real mouse to a screen point, which counts from the bottom left.</summary>
    public void Point(Vector2 screenPoint)
    {
        var place = Raylib_cs.Raylib.GetWindowPosition() + screenPoint with { Y = World.Current.ScreenSize.Y - screenPoint.Y };
        Send("mousemove", $"{(int)place.X}", $"{(int)place.Y}");
    }

    public void HoldMouse(bool down) => Send(down ? "mousedown" : "mouseup", "1");
    public void TurnWheelDown() => Send("click", "5");

    /// <summary>Types on the real keyboard.</summary>
    public void Write(string text) => Send("type", text);

    /// <summary>Shows the world through the studio's own camera until <see cref="LookAsTheGame"/>.</summary>
    public void Look(Vector3 from, Vector3 at, float fieldOfView = 48)
    {
        if (!camera.Exists()) camera = World.Spawn(new("Studio camera")).Add(new Camera { Priority = int.MaxValue, Near = 0.2f });
        camera.FieldOfView = fieldOfView;
        camera.Owner.Position = from;
        camera.Owner.LookAt(at);
    }

    public void LookAsTheGame() => camera?.Owner.DestroyNow();

    /// <summary>The world as it stands, without letting time pass.</summary>
    public Picture Photograph() => new((int)World.Current.ScreenSize.X, (int)World.Current.ScreenSize.Y, Window.Photograph());

    /// <summary>An empty picture is logged as an error.</summary>
    public void Save(string name, Picture? picture = null)
    {
        picture ??= Photograph();
        if (picture.IsEmpty) Log.Error($"The picture \"{name}\" is empty.");
        string file = Path.Combine(Directory.CreateDirectory(folder).FullName, $"{name}.{format}");
        picture.Save(file);
        Console.WriteLine($"{file} ({Window.Triangles} triangles)");
    }

    void Launch(int seed, string? dataFolder)
    {
        launches.Add(new(Window, seed, dataFolder));

        // The quality class settles in the first frames.
        Frames(3);
    }

    void Send(params string[] command)
    {
        Type(command);
        Frames(1);
    }

    static void Type(params string[] command)
    {
        using var sender = Process.Start("xdotool", command);
        sender.WaitForExit();
        if (sender.ExitCode != 0) throw new InvalidOperationException($"xdotool {string.Join(' ', command)} failed.");

        // The event is on its way from the screen's server to the window.
        Thread.Sleep(20);
    }
}

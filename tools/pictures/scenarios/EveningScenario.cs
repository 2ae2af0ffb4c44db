/*
 * Carries out commands from a text file in a running game, so that it can be played from outside.
 * Play polls the file, splits each new line into words and passes them to Do, then reports the
 * line as done on the console, which tells the sender when to look or go on. Simple commands act
 * on the studio's mouse, keys and camera. Match and Guide instead hand the controls to a KeyPlayer
 * or a Newcomer for a while and save what happened as sheets.
 */
using System.Globalization;
using Blueline.Tools;
using ZazovaZido;

namespace Blueline.Pictures;

/// <summary>Plays by commands that a file brings.</summary>
public sealed class EveningScenario : Scenario
{
    Studio studio = null!;
    string folder = "";

    public override string About => "[data folder] [fifo]: plays by hand";

    public override void Play(Studio studio, string[] arguments)
    {
        this.studio = studio;
        // An existing folder is kept with its contents, so an earlier profile can be played on.
        folder = Directory.CreateDirectory(arguments[0]).FullName;
        Launch();
        int done = 0;
        while (true)
        {
            // Reads the whole file each time and takes only lines beyond those done, so commands
            // must be appended. If the file is shortened, nothing runs until it has more lines
            // than were already carried out.
            string[] lines = File.Exists(arguments[1]) ? File.ReadAllLines(arguments[1]) : [];
            if (lines.Length <= done) { Thread.Sleep(50); continue; }
            string line = lines[done++];
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words is ["quit"]) return;
            // A failing command is printed and the loop goes on. The line counts as done all the
            // same and is not tried again.
            try { Do(words); }
            catch (Exception problem) { Console.WriteLine($"! {problem}"); }
            Console.WriteLine($"done {done}: {line}");
        }
    }

    /// <summary>
    /// Reads a point as the decimal sign whatever the language of the machine is.
    /// </summary>
    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    void Launch()
    {
        studio.Relaunch(folder);
        studio.Load(SceneNames.PreFrontEnd);
    }

    void Do(string[] words)
    {
        switch (words)
        {
            case ["launch"]: Launch(); break;
            case ["click", var x, var y]: studio.Click((int)Number(x), (int)Number(y)); studio.Frames(2); break;
            // The words are joined again with single spaces, so a label may have several words but
            // no run of spaces.
            case ["press", .. var label]: PressNamed(string.Join(' ', label)); break;
            case ["tap", var key]: studio.Tap(key); break;
            case ["down", var key]: studio.Press(key); break;
            case ["up", var key]: studio.Release(key); break;
            case ["write", .. var rest]: studio.Write(string.Join(' ', rest)); studio.Frames(2); break;
            case ["wait", var seconds]: studio.Seconds(Number(seconds)); break;
            case ["settle"]: studio.Until(() => FrontEndScripts.IsSettled); studio.Seconds(1); break;
            case ["shot", var name]: studio.Save(name); break;
            case ["film", var name, var every, var count]: Film(name, Number(every), (int)Number(count)); break;
            // Like film, but the frames between the pictures are drawn as well.
            case ["watch", var name, var every, var count]: Film(name, Number(every), (int)Number(count), draw: true); break;
            case ["match", var name, var every, var most]: Match(name, Number(every), Number(most)); break;
            case ["guide", var name, var most]: Guide(name, Number(most)); break;
            case ["hours", var hours]: Blueline.Platform.LocalPlatform.Current.Machine.Steering.MoveClock(TimeSpan.FromHours(Number(hours))); break;
            case ["where"]: Where(); break;
            case ["cheer"]: World.Running<MenuPlayer>().ForEach(player => player.DoUpgrade()); break;
            case ["boss"]: PlayerCollectionController.Instance!.ActiveGameMode!.Climb(1); break;
            case ["drag", var x, var y, var toX, var toY]: Drag(Number(x), Number(y), Number(toX), Number(toY)); break;
            default: Console.WriteLine("?"); break;
        }
    }

    /// <summary>
    /// Takes y from the top of the screen and turns it over for the pointer, so 100 on a screen 720
    /// high becomes 620. The pointer moves in ten equal steps with the button held, from 100 to 200
    /// by way of 110, 120 and so on, so the interface sees a movement and not a jump. The tenth
    /// step is exactly the target, where the button is released.
    /// </summary>
    void Drag(float x, float y, float toX, float toY)
    {
        float height = World.Current.ScreenSize.Y;
        studio.Point(new(x, height - y));
        studio.HoldMouse(true);
        for (int i = 1; i <= 10; i++) studio.Point(new(x + (toX - x) * i / 10, height - y - (toY - y) * i / 10));
        studio.HoldMouse(false);
        studio.Seconds(0.5f);
    }

    /// <summary>
    /// Turns seconds into frames at 60 to the second, so an interval of 0.5 is 30 frames.
    /// </summary>
    void Film(string name, float every, int count, bool draw = false)
    {
        List<Picture> pictures = [];
        for (int i = 0; i < count; i++)
        {
            pictures.Add(studio.Photograph());
            studio.Frames((int)(every * 60), draw);
        }
        SaveSheets(name, pictures);
    }

    /// <summary>
    /// Puts six halved pictures on a sheet in two columns and numbers the sheets from 0. Fourteen
    /// pictures give three sheets, the last with two; an empty list saves nothing.
    /// </summary>
    void SaveSheets(string name, List<Picture> pictures)
    {
        foreach (var (index, six) in pictures.Chunk(6).Index())
            studio.Save($"{name}-{index}", Picture.Sheet([.. six.Select(picture => picture.Halved())], 2));
    }

    /// <summary>Plays until something is to be pressed.</summary>
    void Match(string name, float every, float most)
    {
        List<Picture> pictures = [];
        Match? match = null;
        KeyPlayer? player = null;
        string? lastLesson = null;
        int waited = 0, nextPicture = 0;
        // The limit is given in seconds and counted as 60 frames each, so 30 allows 1800 frames.
        for (int frame = 0; frame < most * 60; frame++)
        {
            // Matches may begin and end within one command. The old player lets go of his keys
            // before he is replaced, or they would stay held in whatever comes next. The frame is
            // added to the seed so that a further match is not played with the same one.
            if (Newcomer.RunningMatch != match)
            {
                player?.LetGo();
                match = Newcomer.RunningMatch;
                player = match is null ? null : new(match, World.Current.Seed + frame, studio.Hold);
            }
            // A usable selection means that a menu waits for a press; outside a match it counts
            // only once the front end is settled. The keys are released, and the loop ends when
            // this has lasted more than 90 frames in a row. A selection that goes away sooner
            // resets the count and play resumes.
            if (Ui.Current.TopScope?.Selected is { IsUsable: true } && (match is not null || FrontEndScripts.IsSettled))
            {
                player?.LetGo();
                waited++;
                if (waited > 90) break;
            }
            else
            {
                waited = 0;
                player?.Step();
            }
            studio.Frames(1);
            string? lesson = match?.Observers.OfType<HumanGameControls>().SingleOrDefault() is { } controls ? Lessons.Shown(controls) : null;
            // A change of lesson overrides the regular interval. A new one is photographed 55
            // frames later, when it has had time to appear, and the end of one after 20.
            if (lesson != lastLesson) { nextPicture = lesson is null ? frame + 20 : frame + 55; Console.WriteLine($"lesson {lesson}"); }
            lastLesson = lesson;
            if (frame < nextPicture) continue;
            pictures.Add(studio.Photograph());
            nextPicture = frame + (int)(every * 60);
        }
        // Releases the keys however the loop ended, and adds a last picture of the state in which
        // the command leaves the game.
        player?.LetGo();
        pictures.Add(studio.Photograph());
        SaveSheets(name, pictures);
        Where();
    }

    /// <summary>Goes where the coach leads, with a picture before each press.</summary>
    void Guide(string name, float most)
    {
        List<Picture> pictures = [];
        // The newcomer runs the frames himself through the first callback, so the loop below only
        // calls Step. It ends as soon as a match runs, which is then left to the match command.
        var newcomer = new Newcomer(() => studio.Frames(1), studio.Hold) { BeforePress = () => pictures.Add(studio.Photograph()) };
        for (int frame = 0; frame < most * 60 && Newcomer.RunningMatch is null; frame++) newcomer.Step();
        SaveSheets(name, pictures);
        Where();
    }

    /// <summary>
    /// Joins the first three visible texts that are not empty and puts them on one line. PressNamed
    /// searches the same string that Where prints, so any part of a printed label can be used to
    /// press it.
    /// </summary>
    static string Label(SceneObject thing) => string.Join(" / ", thing.AllBelow<Text>().Where(text => text.ActiveAndEnabled)
        .Select(text => text.Value).Where(text => text.Length > 0).Take(3)).Replace('\n', ' ');

    void PressNamed(string label)
    {
        // Part of a label is enough, but an object's name must match in full, both without regard
        // to case. If several widgets fit, the first one wins. If none does, the usable ones are
        // listed so that the sender can choose again.
        var widget = Usable().FirstOrDefault(each => Label(each.Owner).Contains(label, StringComparison.OrdinalIgnoreCase)
            || each.Owner.Name.Equals(label, StringComparison.OrdinalIgnoreCase));
        if (widget is null) { Console.WriteLine($"! no \"{label}\""); Where(); return; }
        studio.Point(widget.Owner.Rect.ScreenCenter);
        studio.HoldMouse(true);
        studio.HoldMouse(false);
    }

    static IEnumerable<Widget> Usable() => World.Running<Widget>().Where(each => each.IsUsable);

    static void Where()
    {
        var navigation = MenuNavigation.Instance;
        Console.WriteLine($"menu {navigation?.GetCurrentMenu()?.Name} popup {navigation?.ShownPopup?.Name} match {Newcomer.RunningMatch is not null}"
            + $" pointer {Lessons.Pointer?.Owner.Name} selected {Ui.Current.TopScope?.Selected?.Owner.Name}");
        // Prints y from the top, as Drag takes it, while the widget's centre is measured from the
        // bottom.
        float height = World.Current.ScreenSize.Y;
        foreach (var widget in Usable())
        {
            var center = widget.Owner.Rect.ScreenCenter;
            Console.WriteLine($"   {center.X,5:0} {height - center.Y,5:0}  {widget.Owner.Name}: {Label(widget.Owner)}");
        }
    }
}

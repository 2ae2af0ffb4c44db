using static Blueline.Engine.UiBuilding;

namespace Blueline.Tests;

/// <summary>A screen of 1280 by 720 pixels with buttons that note their clicks, and a hand to work it.</summary>
public abstract class UiTest : WorldTest
{
    protected static readonly Vector2 Middle = new(640, 360);

    protected readonly List<string> Clicks = [];

    protected static string? Selected => Ui.Current.TopScope?.Selected?.Owner.Name;
    protected static UiVertex[] Drawn => Ui.Current.Paint().Vertices.ToArray();

    /// <summary>Opens a screen that takes the keys.</summary>
    protected static SceneObject Open(params ReadOnlySpan<IPart> parts)
    {
        var screen = World.Spawn(Screen("Screen", 0, new FocusScope()).With(parts));
        Frames(2);
        return screen;
    }

    protected SceneObject Pressable(string name)
    {
        var button = new Button();
        button.OnClick.Add(this, () => Clicks.Add(name));
        return Box(name, button, Box("Face", new Image { CatchesPointer = true }));
    }

    /// <summary>Presses, moves in even steps of one a frame, and lets go.</summary>
    protected static void Drag(Vector2 from, Vector2 to, int steps = 1, float rest = 0)
    {
        Input.Feed.Touch(PointerPhase.Down, from);
        for (int step = 1; step <= steps; step++)
        {
            Input.Feed.Touch(PointerPhase.Move, Vector2.Lerp(from, to, (float)step / steps));
            Frames();
        }
        Seconds(rest);
        Input.Feed.Touch(PointerPhase.Up, to);
        Frames();
    }

    protected static void Click(Vector2 point) => Drag(point, point, steps: 0);

    /// <summary>What some frames allocate, with their triangles.</summary>
    protected static long Allocated(int frames, Action<int> beforeEach)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < frames; frame++)
        {
            beforeEach(frame);
            Frames();
            Ui.Current.Paint();
        }
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}

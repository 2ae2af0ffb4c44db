using System.Runtime.InteropServices;

namespace Blueline.Engine;

/// <summary>Lays out all canvases once a frame, and knows what lies over what.</summary>
public sealed class Ui
{
    readonly List<Canvas> canvases = [];
    readonly UiMesh frame = new(vertexRoom: 32768, batchRoom: 512);
    readonly UiMesh scratch = new(vertexRoom: 4096, batchRoom: 32);

    /// <summary>What is shown, from back to front, as of the last layout.</summary>
    readonly List<(Graphic Graphic, Inherited State)> shown = new(1024);
    readonly List<FocusScope> scopes = new(8);
    readonly List<Rect> covered = new(32);
    bool layingOut;

    /// <summary>So many of the first graphics lie behind something solid that fills the screen.</summary>
    int buried;

    /// <summary>What a box has from those above it. The clip is in screen pixels.</summary>
    /// <param name="PileStart">So many graphics lie behind the nearest <see cref="Pile"/>.</param>
    readonly record struct Inherited(float Alpha, bool BlocksPointer, Rect? Clip, int PileStart);

    public static Ui Current => World.Shared<Ui>();

    /// <summary>The focus scope that lies over all others, and so has keys and pad.</summary>
    public FocusScope? TopScope =>
        scopes.FindLast(static scope => scope.ActiveAndEnabled && scope.Owner.Above<Canvas>() is { Enabled: true });

    /// <summary>The parts of the screen in which nothing of the scene can be seen, as of the last layout.</summary>
    public ReadOnlySpan<Rect> Covered => CollectionsMarshal.AsSpan(covered);

    /// <summary>Something solid fills the screen, as of the last layout.</summary>
    public bool HidesScene { get; private set; }

    internal long Pass { get; private set; }

    /// <summary>Runs in every frame; call it to have places that are right at once.</summary>
    public void LayOut()
    {
        SortCanvases();
        shown.Clear();
        scopes.Clear();
        covered.Clear();
        buried = 0;
        HidesScene = false;
        Pass++;
        layingOut = true;
        foreach (var canvas in canvases)
            LayOut(canvas.Owner, canvas.CoverScreen(), new(Alpha: 1, canvas.ReceivesPointer, Clip: null, shown.Count));
        layingOut = false;
    }

    /// <summary>The triangles of this frame in screen pixels, for whoever draws.</summary>
    public UiMesh Paint()
    {
        frame.Clear();
        foreach (var (graphic, state) in CollectionsMarshal.AsSpan(shown)[buried..])
            if (graphic.ActiveAndEnabled && state.Alpha > 0)
                frame.Append(graphic.Shape(scratch), graphic.Rect.ToScreen, state.Alpha, state.Clip);
        return frame;
    }

    /// <summary>The topmost graphic that catches the pointer at a screen point.</summary>
    public Graphic? Hit(Vector2 screenPoint)
    {
        for (int i = shown.Count - 1; i >= 0; i--)
        {
            var (graphic, state) = shown[i];
            if (!graphic.CatchesPointer || !state.BlocksPointer || state.Clip?.Contains(screenPoint) == false) continue;
            if (graphic.Catches(screenPoint)) return graphic;
        }
        return null;
    }

    internal bool IsInPass(long pass) => layingOut && pass == Pass;

    /// <summary>Places the boxes that are the children of an object, inside the nearest box at or above it.</summary>
    internal static void PlaceChildren(SceneObject thing, UiRect rect)
    {
        var layout = thing.Get<Layout>() is { Enabled: true } enabled ? enabled : null;
        layout?.Arrange(rect.Bounds);
        foreach (var child in thing.ChildSpan)
        {
            if (!IsPartOfCanvas(child) || child.Get<UiRect>() is not { } box) continue;
            if (layout is null) box.PlaceByAnchors(rect);
            else box.PlaceInSlot(rect);
        }
    }

    /// <summary>A canvas inside a canvas stands for itself.</summary>
    internal static bool IsPartOfCanvas(SceneObject child) => child.ActiveSelf && child.Get<Canvas>() is null;

    void SortCanvases()
    {
        canvases.Clear();
        foreach (var canvas in World.Running<Canvas>())
        {
            int place = canvases.Count;
            while (place > 0 && canvases[place - 1].SortOrder > canvas.SortOrder) place--;
            canvases.Insert(place, canvas);
        }
    }

    void LayOut(SceneObject thing, UiRect rect, Inherited state)
    {
        foreach (var component in thing.ComponentSpan)
            if (component.Enabled) Inherit(component, rect, ref state);
        int graphicsBehind = shown.Count, coversBehind = covered.Count;
        foreach (var component in thing.ComponentSpan)
            if (component.Enabled) Enter(component, state);
        if (covered.Count > coversBehind && FillsScreen(covered[^1]))
        {
            buried = graphicsBehind;
            HidesScene = true;
        }
        if (!thing.ChildSpan.IsEmpty) LayOutChildren(thing, rect, state);
        if (thing.Get<Underlay>() is not null) MoveBehind(state.PileStart, graphicsBehind);
    }

    void LayOutChildren(SceneObject thing, UiRect rect, in Inherited state)
    {
        PlaceChildren(thing, rect);
        var occlusion = state.Clip is null ? null : thing.Get<ScrollOcclusion>();
        foreach (var child in thing.ChildSpan)
        {
            if (!IsPartOfCanvas(child)) continue;
            var box = child.Get<UiRect>();
            if (box is null && child.Get<Diorama>() is not null) continue;
            box ??= rect;
            if (occlusion?.Hides(box, state.Clip!.Value) != true) LayOut(child, box, state);
        }
    }

    /// <summary>Moves the last graphics, from one on, behind others. Either keep their order.</summary>
    void MoveBehind(int place, int first)
    {
        shown.Reverse(place, first - place);
        shown.Reverse(first, shown.Count - first);
        shown.Reverse(place, shown.Count - place);
    }

    static bool FillsScreen(Rect area) => area.Contains(Vector2.One) && area.Contains(World.Current.ScreenSize - Vector2.One);

    void Inherit(Component component, UiRect rect, ref Inherited state)
    {
        if (component is CanvasGroup group)
        {
            state = state with { Alpha = state.Alpha * group.Alpha };
            if (!group.BlocksPointer) state = state with { BlocksPointer = false };
        }
        else if (component is Pile) state = state with { PileStart = shown.Count };
        else if (component is Mask)
            state = state with { Clip = state.Clip?.Intersection(rect.ScreenBounds) ?? rect.ScreenBounds };
    }

    void Enter(Component component, in Inherited state)
    {
        if (component is Graphic graphic) shown.Add((graphic, state));
        else if (component is FocusScope scope) scopes.Add(scope);
        else if (component is Cover { OnScreen: { } area } && state is { Alpha: >= 1, Clip: null }) covered.Add(area);
        if (component is IPlacementListener) component.Call(static listener => ((IPlacementListener)listener).Placed());
    }
}

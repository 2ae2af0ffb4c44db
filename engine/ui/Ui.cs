namespace Blueline.Engine;

/// <summary>Lays out all canvases once a frame, and knows what lies over what.</summary>
public sealed class Ui
{
    readonly List<Canvas> canvases = [];
    readonly UiDrawList drawList = new();

    /// <summary>What is shown, from back to front, as of the last layout.</summary>
    readonly List<Graphic> shown = [];

    bool layingOut;

    internal long Pass { get; private set; }
    internal bool IsInPass(long pass) => layingOut && pass == Pass;

    readonly record struct Inherited(Canvas Canvas, float Alpha, bool Interactable, bool BlocksPointer);

    public static Ui Current => World.Shared<Ui>();

    /// <summary>Runs in every frame; call it to have places that are right at once.</summary>
    public void LayOut()
    {
        canvases.Clear();
        foreach (var canvas in World.Running<Canvas>())
        {
            int place = canvases.Count;
            while (place > 0 && canvases[place - 1].SortOrder > canvas.SortOrder) place--;
            canvases.Insert(place, canvas);
        }
        shown.Clear();
        Pass++;
        layingOut = true;
        foreach (var canvas in canvases) LayOut(canvas.Owner, canvas.CoverScreen(), new(canvas, 1, true, true));
        layingOut = false;
    }

    /// <summary>The triangles of this frame, for whoever draws.</summary>
    public UiDrawList Paint()
    {
        drawList.Clear();
        foreach (var graphic in shown)
            if (graphic.ActiveAndEnabled && graphic.GroupAlpha > 0) graphic.Paint(drawList);
        return drawList;
    }

    /// <summary>The topmost graphic that catches the pointer at a screen point.</summary>
    public Graphic? Hit(Vector2 screenPoint)
    {
        for (int i = shown.Count - 1; i >= 0; i--)
            if (shown[i] is { ActiveAndEnabled: true, Reachable: true } graphic && graphic.Rect.Contains(screenPoint))
                return graphic;
        return null;
    }

    void LayOut(SceneObject thing, UiRect rect, Inherited state)
    {
        if (thing.Get<CanvasGroup>() is { Enabled: true } group)
            state = new(state.Canvas, state.Alpha * group.Alpha, state.Interactable && group.Interactable,
                state.BlocksPointer && group.BlocksPointer);
        for (int i = 0; i < thing.Components.Count; i++)
            if (thing.Components[i] is { Enabled: true } component) Enter(component, state);
        var layout = thing.Get<Layout>();
        layout?.Arrange(rect.Bounds);
        for (int i = 0; i < thing.Children.Count; i++)
        {
            var child = thing.Children[i];
            if (!child.ActiveSelf || child.Get<Canvas>() is not null) continue;
            var own = child.Get<UiRect>();
            if (layout is null) own?.PlaceByAnchors(rect);
            else own?.PlaceInSlot(rect);
            LayOut(child, own ?? rect, state);
        }
    }

    void Enter(Component component, in Inherited state)
    {
        switch (component)
        {
            case Graphic graphic:
                graphic.GroupAlpha = state.Alpha;
                graphic.Reachable = graphic.CatchesPointer && state.BlocksPointer && state.Canvas.ReceivesPointer;
                shown.Add(graphic);
                break;
            case Widget widget:
                widget.GroupAllows = state.Interactable && state.Canvas.ReceivesPointer;
                break;
        }
    }
}

namespace Blueline.Pictures;

/// <summary>Works the gallery by mouse. Only the letters of the name come from the keyboard.</summary>
sealed class MouseVisit(Studio studio, Gallery gallery) : GalleryVisit(studio, gallery, "mouse")
{
    const int DragSteps = 6;

    Vector2 ListMiddle => Gallery.List.Viewport.ScreenCenter;
    SceneObject CardInMiddle =>
        Gallery.List.Content.Owner.Children.MinBy(card => Vector2.Distance(card.Rect.ScreenCenter, ListMiddle))!;

    public override void Play()
    {
        Save("spotlight");
        Click(Gallery.Sign.Owner);
        Check(!Gallery.Signed.ActiveSelf, "the spotlight keeps the mouse from the rest");
        Click(Gallery.Scout.Owner);
        CheckScouted();

        Scroll();
        DragToPlace(1);
        var card = Gallery.List.Content.Owner.Children[^1];
        Click(card);
        CheckPut(0, card);

        CheckTurning(() => Drag(Showcase.ScreenCenter, Showcase.ScreenCenter + Showcase.ScreenBounds.Size with { Y = 0 } / 8));
        Click(Gallery.Kits[2].Owner);
        Check(Gallery.Team == Gallery.Teams[2], "a cell of the grid is chosen");
        Click(Gallery.Name.Owner);
        Studio.Write(LineName);
        CheckSigning(sign: () => Click(Gallery.Sign.Owner), leave: () => Click(Gallery.Done.Owner));
    }

    void Scroll()
    {
        float start = Scrolled;
        Studio.Point(ListMiddle);
        Studio.TurnWheelDown();
        Studio.Seconds(0.6f);
        Check(MathF.Abs(Scrolled - start - ScrollView.WheelStep) < 1, "the wheel moves the list by a step");

        start = Scrolled;
        Drag(ListMiddle, ListMiddle + new Vector2(0, 90));
        Studio.Seconds(3);
        Check(Scrolled > start + 120 && Gallery.Filled == 0, "a dragged list rolls on, and its card is not clicked");

        var bar = Gallery.List.Owner.Parent!.Below<ScrollBar>()!.Owner.Rect.ScreenBounds;
        Drag(bar.Center, bar.Center with { Y = bar.Y });
        Check(Gallery.List.NormalizedPosition.Y < 0.001f, "the bar leads to the last card");
    }

    void DragToPlace(int place)
    {
        var card = CardInMiddle;
        var box = Gallery.Line[place].Box;
        Drag(card.Rect.ScreenCenter, box.Rect.ScreenCenter + new Vector2(-20, 30), beforeLettingGo: () =>
        {
            Studio.Seconds(0.3f);
            Check(box.Get<CardSlot>()!.Lit.ActiveSelf, "the place lights up under the card");
            Save("dragging");
        });
        CheckPut(place, card);
    }

    void Click(SceneObject box)
    {
        Studio.Point(box.Rect.ScreenCenter);
        Studio.HoldMouse(down: true);
        Studio.HoldMouse(down: false);
    }

    void Drag(Vector2 from, Vector2 to, Action? beforeLettingGo = null)
    {
        Studio.Point(from);
        Studio.HoldMouse(down: true);
        for (int step = 1; step <= DragSteps; step++) Studio.Point(Vector2.Lerp(from, to, (float)step / DragSteps));
        beforeLettingGo?.Invoke();
        Studio.HoldMouse(down: false);
    }
}

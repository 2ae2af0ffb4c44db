namespace ZazovaZido;

/// <summary>On a scrolling list of card containers: only the cards in or near its window run, and so ask for portraits.</summary>
public sealed class CardsInView : Component
{
    ScrollView List => field ??= ScrollView.Around(Owner) ?? throw new ContentException($"{Owner.Path} doesn't scroll.");

    protected override void LateStep()
    {
        Owner.Rect.LayOutNow();
        Owner.Get<Layout>()!.Arrange(Owner.Rect.Bounds);
        var window = Owner.Rect.BoundsOf(List.Viewport);
        foreach (var place in Owner.ChildSpan)
            place.Get<DragDropPlayerContainer>()?.PlayerView?.Enabled = place.ActiveSelf && window.Overlaps(place.Rect.Slot);
    }
}

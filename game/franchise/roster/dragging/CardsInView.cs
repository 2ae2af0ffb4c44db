namespace ZazovaZido;

/// <summary>On a scrolling list of card containers: only the cards in its window run, and so ask for their portraits.</summary>
public sealed class CardsInView : Component
{
    ScrollView List => field ??= ScrollView.Around(Owner) ?? throw new ContentException($"{Owner.Path} doesn't scroll.");

    protected override void LateStep()
    {
        var window = Owner.Rect.BoundsOf(List.Viewport);
        for (int i = 0; i < Owner.Children.Count; i++)
        {
            var place = Owner.Children[i];
            place.Get<DragDropPlayerContainer>()?.PlayerView?.Enabled = place.ActiveSelf && window.Overlaps(place.Rect.Slot);
        }
    }
}

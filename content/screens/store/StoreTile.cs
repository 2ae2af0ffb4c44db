using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The button by which a hub leads to the store.</summary>
static class StoreTile
{
    const float CaptionHeight = 44, IconSize = 24;

    /// <summary>While a special offer runs it shows that, and leads to the packs among which it stands.</summary>
    /// <param name="goods">What it shows otherwise; heaps of money unless given.</param>
    public static SceneObject Build(FrontEnd front, Vector2 size, Action pressed, SceneObject? goods = null)
    {
        var usual = Box("Usual", Shown(goods ?? Heaps()), Caption(Headline(Term("ArcadeHub/Store"))));
        var offer = Box("Offer",
            Shown(Row(Gap.Small,
                Slot("Pack").Wide(size.Y / 2).Take(out Image pack).Pulsing(),
                Picture("Seasons/clock").Sized(IconSize, IconSize),
                Headline("", TextSize.Body).Take(out Text timer))),
            Caption(Title(Term("Store/SpecialOfferTitle"), 26)),
            new StoreSpecialOfferButton { Timer = timer, PackImage = pack }).Inactive();
        var store = front.Get<Store>();
        var tile = PushButton("", Violet, () =>
        {
            if (!offer.ActiveSelf) pressed();
            else store.Visit(front.Navigation, Store.Tab.Players);
        });
        var looks = new StoreButton { StoreItemsContainer = usual, SpecialOfferContainer = offer };
        return tile.With(usual, offer, looks).Sized(size);
    }

    static SceneObject Heaps() => Row(Gap.None, Picture("Cards/HeapCash").Growing(), Picture("Cards/HeapPucks").Growing());

    static SceneObject Shown(SceneObject goods) => goods.Inset(Gap.Medium, CaptionHeight, Gap.Medium, Gap.Small);

    static SceneObject Caption(SceneObject words) => words.Across(Anchor.Bottom.Y, 10, CaptionHeight - Gap.Small);
}

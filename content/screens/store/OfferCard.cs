using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A thing for sale: its name, picture, amount and price. The whole card is the button.</summary>
sealed class OfferCard
{
    public static readonly Vector2 Large = new(284, 430), Small = new(204, 320);

    /// <param name="id">The offer's ID in the catalogue, which names its picture.</param>
    /// <param name="turn">Its place among those that come in one after the other.</param>
    public OfferCard(string id, Wording name, Color color, Vector2 size, int turn, bool forRealMoney)
    {
        float pictureSize = size.X - 2 * Gap.Medium;
        float letters = size == Large ? 36 : TextSize.Large;
        PriceRow = Row(Gap.Tiny, Headline("", letters).Rich().Take(out Price)).Padded(Gap.Small, Gap.Small, Gap.Small, 0);
        var priceTag = Box("Price", ButtonFace(forRealMoney ? Green : Navy), PriceRow).High(letters + 30);
        var picture = Box("Goods",
            Picture("Menu/rays", Color.Lerp(color, White, 0.7f).Faded(0.55f)).Inset(-Gap.Small),
            Picture($"Store/{id}")).Sized(pictureSize, pictureSize);
        Face = Pressable(color, Column(Gap.Tiny, Headline(name, letters * 0.75f), picture, Spacer(),
            Headline("", letters * 1.1f).Rich().Take(out Amount), Spacer(), priceTag).Padded(Gap.Medium));
        Button = Face.Get<Button>()!;
        Root = Box(id, Face).Sized(size).Entering(0, -80, delay: 0.05f * turn);
    }

    public readonly SceneObject Root, Face, PriceRow;
    public readonly Text Amount, Price;
    public readonly Button Button;

    /// <summary>A card of any size with something on it, all of which is a button.</summary>
    public static SceneObject Pressable(Color color, SceneObject content)
    {
        var mark = Rim(White).Inset(-6).Inactive();
        var locked = Plate(Night.Faded(0.6f)).Inactive();
        var face = Panel("Card",
            Plate(color, Color.Lerp(color, Night, 0.72f)).Inset(PanelRim).CatchingPointer(), content, locked, mark);
        return face.With(new Button { SelectedMark = mark, LockedMark = locked, Springy = face.Rect });
    }

    /// <summary>A word to lie across a card, hidden, for when it can't be bought.</summary>
    public static SceneObject Stamped(Wording word) =>
        Tag(word, Orange, TextSize.Heading).Place(0, 40, Auto, Auto).Rotated(8).Inactive();

    public OfferCard WhenPressed(Action buy)
    {
        Button.OnClick.Add(Button, buy);
        return this;
    }

    /// <summary>Adds the smaller amount that the price would buy in the smallest packs, struck through.</summary>
    public CurrencyIAPPack AsRealMoneyPack()
    {
        var struck = Box("Struck", Headline("", TextSize.Body).Take(out Text plainAmount),
            Wash(Red).Across(0.5f, 0, 3).Rotated(8));
        var badge = Plate(Night.Faded(0.85f), null,
            Row(Gap.Small, Label(Term("Store/InsteadOf"), TextSize.Small, Palette.Ice), struck).Padded(Gap.Small, Gap.Tiny));
        Face.Add(badge.Place(Anchor.Bottom, 0, 132, Auto, Auto));
        return new(Amount, Price, badge, plainAmount);
    }

    public SceneObject Stamp(Wording word) => Face.Add(Stamped(word));
}

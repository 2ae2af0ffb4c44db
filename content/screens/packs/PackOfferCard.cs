using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A pack on the store's shelf: its wrapper, a few lines on what it holds, and its price. It is the button.</summary>
sealed class PackOfferCard
{
    const float Width = 194, WrapperHeight = 176, PriceHeight = 56;

    readonly SceneObject lines = Column(Gap.Tiny);

    /// <param name="turn">Its place among those that come in one after the other.</param>
    public PackOfferCard(Wording name, Pack.PackType type, Color color, int turn)
    {
        var mark = Rim(White).Inset(-6).Inactive();
        var wrapper = Box("Goods",
            Picture("Menu/rays", Color.Lerp(color, White, 0.7f).Faded(0.55f)),
            Picture($"Packs/{type}").Take(out Wrapper)).High(WrapperHeight);
        Locked = Plate(Night.Faded(0.68f), null, Column(Gap.Small,
            Picture("Cards/padlock").Sized(64, 64),
            Plate(Night, null, Label("", 20).Wrapping().Inset(Gap.Small).Take(out LockedReason))).Padded(12)).Inactive();
        Face = Panel("Card",
            Plate(color, Color.Lerp(color, Night, 0.72f)).Inset(PanelRim).CatchingPointer(),
            Column(Gap.Tiny, Headline(name, 24), wrapper, lines.Growing()).Padded(12, PriceHeight + Gap.Medium, 12, 12),
            Locked, mark);
        Button = Face.Add(new Button { SelectedMark = mark, Springy = Face.Rect });
        Root = Box($"{name}", Face).Sized(Width, OfferCard.Large.Y).Entering(0, -80, delay: 0.05f * turn);
    }

    public readonly SceneObject Root, Face, Locked;
    public readonly Image Wrapper;
    public readonly Text LockedReason;
    public readonly Button Button;

    /// <summary>Lies under all that the pack may hold.</summary>
    public SceneObject? ChancesPlate { get; private set; }

    /// <summary>Adds what the pack surely holds, and gives the text for how much.</summary>
    public Text Promise(Pack.PackCard kind)
    {
        lines.Add(Row(Gap.Small, Headline("", 30).Take(out Text amount), PackPieces.Icon(kind, 38)));
        return amount;
    }

    /// <summary>Adds a row of what it may hold, and gives the texts for the chances.</summary>
    public Text[] Chances(params Pack.PackCard[] kinds)
    {
        var row = Row(Gap.Tiny);
        foreach (var kind in kinds) row.Add(Column(2, PackPieces.Icon(kind, 32), Label("", TextSize.Small)).Growing());
        ChancesPlate = lines.Add(Plate(Night.Faded(0.5f), null, row.Padded(Gap.Tiny, 6)));
        return [.. row.AllBelow<Text>(includeInactive: true)];
    }

    public void Note(SceneObject line) => lines.Add(line);

    public void PriceTag(Color color, params ReadOnlySpan<IPart> parts)
    {
        var tag = Box("Price", ButtonFace(color), Row(Gap.Tiny, parts).Padded(Gap.Small, Gap.Small, Gap.Small, 0));
        Face.Add(tag.Place(Anchor.Bottom, 0, 12, Width - 24, PriceHeight)).SiblingIndex = Locked.SiblingIndex;
    }
}

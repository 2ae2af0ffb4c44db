/*
 * Builds the trophy room, with a cabinet for each tier, and the popup that shows one trophy.
 * AddCabinet puts a cabinet into the row and returns the parts that TrophyRoom needs to fill it,
 * two of which come from Shelf. The popup gets templates by tier instead, which draw the same
 * pictures through PictureOf.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using static UserStats;

namespace Blueline.Content;

/// <summary>The trophy room with a cabinet for each tier, and the popup in which a trophy is handed over.</summary>
static class TrophyScreens
{
    const float CabinetWidth = 190, CabinetHeight = 520, CupSize = 168, MedalSize = 116, HandedOverSize = 280;

    public static IEnumerable<int> Tiers => Enumerable.Range(0, HockeyConstants.kNumberOfTiers);

    /// <summary>
    /// Pictures count tiers from 0 and the cabinets' headings from 1: tier 0 has
    /// "Trophies/Champions0" but "Standings/Tier1Name".
    /// </summary>
    public static string PictureOf(TrophyType type, int tier) => $"Trophies/{type}{tier}";

    public static void Add(FrontEnd front)
    {
        var cabinets = Row(Gap.Medium);
        // AddCabinet also adds to the row, so the Select must be run through just once; the spread
        // does that at once and in order, which makes the index of a panel its tier.
        var room = new TrophyRoom { TrophyPanels = [.. Tiers.Select(tier => AddCabinet(cabinets, tier))] };
        front.AddMenu(MenuNames.TrophyRoom, MenuPage(Term("TrophyRoom/Title"), front.Navigation.NavigateBack, cabinets), room);

        var stand = Box("Stand", RewardSelectScreen.Halo(Gold, HandedOverSize * 1.7f)).Sized(HandedOverSize, HandedOverSize);
        // No close action is given, so Accept is the button wired here to close the popup.
        var popup = Popup(Term("TrophyRoom/Congratulations"), PopupWidth, close: null,
            stand, Paragraph("").Take(out Text message),
            PushButton(Term("TrophyRoom/Accept"), Gold, front.Navigation.ClosePopup).Wide(PopupButtonWidth));
        front.AddPopup("TrophyAwarded", popup, new TrophyAwardedPopup
        {
            TrophyParent = stand, Message = message,
            Trophies = Templates(TrophyType.Champions), PromotionTrophies = Templates(TrophyType.Promotion),
        });
    }

    /// <summary>
    /// A template holds a function, so the picture and its sound are made when it is used, and the
    /// sound plays as the trophy appears.
    /// </summary>
    static Template[] Templates(TrophyType type) => [.. Tiers.Select(tier => new Template(() =>
        Picture(PictureOf(type, tier)).Popping(0.1f, delay: 0.2f, seconds: 0.6f)
            .With(new AudioSource { Clip = Sounds.One("trophy_won"), Group = AudioGroup.Interface, PlayWhenShown = true })))];

    static TrophyRoom.TierPanel AddCabinet(SceneObject cabinets, int tier)
    {
        var lit = Plate(Color.Lerp(Blue, Sky, 0.2f), Navy).Inset(PanelRim);
        var mark = Box("Present", Rim(Gold).Inset(-4), Tag(Term("TrophyRoom/Here"), Orange).Place(Anchor.Top, 0, 16, Auto, Auto));
        cabinets.Add(Panel("Cabinet", lit,
            Column(Gap.Small,
                Headline(Term($"Standings/Tier{tier + 1}Name")).High(48),
                Shelf(TrophyType.Champions, tier, CupSize, out var titles),
                Shelf(TrophyType.Promotion, tier, MedalSize, out var promotions)).Padded(Gap.Small, Gap.Medium),
            mark).Sized(CabinetWidth, CabinetHeight).Entering(0, -80, delay: 0.04f * tier));
        return new(titles, promotions, lit, mark);
    }

    static SceneObject Shelf(TrophyType type, int tier, float size, out TrophyRoom.Award award)
    {
        var won = Box("Won", Picture("glow", Gold.Faded(0.5f)).Inset(-Gap.Small), Picture(PictureOf(type, tier)));
        var missing = Picture(PictureOf(type, tier), Steel.Faded(0.4f));
        // Both pictures fill the same box, with the won one and its glow over the grey one. The
        // award carries both along with the count, so that the room can switch between them.
        var shelf = Column(Gap.Tiny,
            Box("Trophy", missing, won).Sized(size, size),
            Plate(Night.Faded(0.75f), null, Row(Gap.Small,
                Label(Term($"TrophyRoom/{type}"), TextSize.Small, Palette.Ice),
                Headline("", color: Gold).Take(out Text count))).High(42));
        award = new(count, won, missing);
        return shelf;
    }
}

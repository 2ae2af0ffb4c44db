/*
 * Composes one advert from a spot drawn at random: the star's portrait, a pitch of question, logo
 * and slogan, and a footer with a progress bar. The bar's fill, the close button and the reward
 * hint are handed to an AdvertSpot component, as nothing here moves or answers them.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A spot in which one of the cast speaks up for a brand of our boards.</summary>
static class AdvertScreen
{
    /// <summary>
    /// Brand is part of several keys: "Fizzberg" leads to the terms Adverts/FizzbergQuestion and
    /// Adverts/FizzbergSlogan and to the picture Adverts/Fizzberg, so a new spot needs all three.
    /// </summary>
    sealed record Spot(string Brand, string Star, string Light, string Dark);

    const float StarSize = 420, LogoWidth = 640, LogoHeight = 150, SloganSize = 44;

    static readonly Spot[] Spots =
    [
        new("Fizzberg", "Viking", "#FF5A4A", "#8E0F2A"),
        new("YetiMilk", "Yeti", "#4CC9FF", "#1447B8"),
        new("Voltmoose", "RacingDriver", "#9A62FF", "#35168C"),
        new("ToastyToes", "Dancer", "#FFAE3C", "#C8401E"),
    ];

    public static SceneObject Build()
    {
        var spot = Spots[Rng.Cosmetic.Range(0, Spots.Length)];
        // The halo comes first and so lies behind the plate, reaching past it at 1.6 times its
        // size, 672 to 420.
        var star = Box("Star",
            RewardSelectScreen.Halo(Color.White.Faded(0.5f), StarSize * 1.6f),
            Plate(White, Palette.Ice, Box("Photo", Wash(Color.Hex(spot.Light), Color.Hex(spot.Dark)),
                Picture(PlayerCollectionController.PortraitName(spot.Star))).Inset(Gap.Medium)).Entering(0, -200, delay: 0.1f))
            .Place(-330, 20, StarSize, StarSize);
        // The delays of 0.4, 1.5 and 2.4 bring in question, logo and slogan one after another,
        // behind the star's 0.1.
        var pitch = Column(Gap.Large,
            Title(Term($"Adverts/{spot.Brand}Question"), SloganSize).Entering(160, 0, delay: 0.4f),
            Box("Logo", Picture($"Adverts/{spot.Brand}").Pulsing()).High(LogoHeight).Popping(2.5f, delay: 1.5f),
            Headline(Term($"Adverts/{spot.Brand}Slogan"), TextSize.Heading).Wrapping().Entering(0, -60, delay: 2.4f))
            .Place(250, 20, LogoWidth, Auto);

        var hint = Label(Term("Adverts/RewardHint"), TextSize.Small, Palette.Ice);
        var notice = Label(Term("Adverts/Notice"), TextSize.Small, Steel);
        var footer = Box("Footer", Wash(Night),
            Row(Gap.Large, notice, Bar(Gold, out var progress).High(14).Growing(), hint)
                .Inset(Gap.Large, 0)).Across(Anchor.Bottom.Y, 0, HintBarHeight);
        // The click action is empty; the button matters because AdvertSpot receives it below.
        var close = CloseButton(() => { }).Place(Anchor.TopRight, -Gap.Large, -Gap.Large, 84, 48).Take(out Button button);

        var jingle = new AudioSource
        {
            Clip = Sounds.One("prepare_faceoff_2"), Group = AudioGroup.Interface, PlayWhenShown = true,
        };
        var backdrop = Wash(Color.Hex(spot.Light), Color.Hex(spot.Dark)).With(new Cover());
        return Screen("Advert", ScreenOrder.Platform,
            Box("Page", new FocusScope(), backdrop, star, pitch, footer, close),
            jingle, new AdvertSpot { Progress = progress, Close = button, RewardHint = hint });
    }
}

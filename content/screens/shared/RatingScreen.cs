/*
 * Supplies the manager that asks for a rating, together with the way to build its prompt. Manager
 * passes Build itself and not a finished screen; Build lays out the popup, and Star each of its
 * stars.
 */
using TollmarkGames.RateAndShare;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The question for a rating, which may come up over a hub.</summary>
static class RatingScreen
{
    const float Width = 640, StarSize = 84, MiddleStarSize = 108, StageHeight = 150, Tilt = 9;
    /// <summary>
    /// Has to be odd: 5 gives the places -2 to 2 with 0 in the middle, but 4 would give -2 to 1.
    /// </summary>
    const int Stars = 5;

    public static RateAndShareManager Manager() => new()
    {
        GooglePlayUrl = OnlineSettings.Current.ReviewPage, PromptMenu = new(Build),
    };

    static SceneObject Build()
    {
        var popup = Popup(Term("Rating/Title"), Width, close: null,
            Box("Stage", RewardSelectScreen.Halo(Gold.Faded(0.6f), Width * 0.75f),
                Row(Gap.Small, [.. Enumerable.Range(-Stars / 2, Stars).Select(Star)])).High(StageHeight),
            Paragraph(Term("Rating/Question")),
            Row(Gap.Large,
                PushButton(Term("Rating/NotNow"), Blue, RatePromptMenu.OnNotNowPressed).Growing().Take(out Button later),
                PushButton(Term("Rating/Rate"), Gold, RatePromptMenu.OnRateAppPressed).Growing()));
        return Screen("Rating", ScreenOrder.Platform, popup.StartingAt(later), new RatePromptMenu());
    }

    /// <summary>They light up from left to right, in an arc round the largest.</summary>
    static SceneObject Star(int place)
    {
        // Place -2 is turned by 18 degrees and pops after 0.2 seconds, place 2 by -18 after 0.52.
        // The outer box keeps the plain size, so the row is laid out without regard to the
        // turning.
        float size = place == 0 ? MiddleStarSize : StarSize;
        return Box("Star", Picture("Cards/star").Sized(size, size).Rotated(-place * Tilt)
            .Popping(0.2f, delay: 0.2f + 0.08f * (place + Stars / 2))).Sized(size, size);
    }
}

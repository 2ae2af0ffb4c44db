using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A character's card over the bar of his tokens, with a badge and a mark for a newcomer that start hidden.</summary>
public static class RosterEntry
{
    // Shares of the width.
    const float BarHeight = 0.2f, BarGap = 0.04f, BadgeSize = 0.27f;

    public static Vector2 Size(float width) => new(width, width * (CharacterCard.Tallness + BarGap + BarHeight));

    /// <summary>An entry that is also a <see cref="Button"/>.</summary>
    public static SceneObject Pressable(float width)
    {
        var entry = Build(width);
        var mark = Plate(White.Faded(0.3f), Sky.Faded(0.3f), Rim(White)).Inset(-7).Inactive();
        entry.Add(mark).SiblingIndex = 0;
        return entry.With(new PointerArea(), new Button { SelectedMark = mark, Springy = entry.Rect });
    }

    public static SceneObject Build(float width)
    {
        float badge = width * BadgeSize;
        var bar = Bar(White, out var fill).Across(Anchor.Bottom.Y, 0, width * BarHeight);
        fill.FillAmount = 0;
        var entry = Box("Roster entry",
            CharacterCard.Build(width).Place(Anchor.Top, 0, 0, width, width * CharacterCard.Tallness)
                .Take(out ArcadeCharacterCard card),
            bar.With(Headline("", width * 0.135f).Take(out Text progress)),
            Callout(badge, out var callout).Place(Anchor.TopRight, badge / 6, badge / 6, badge, badge),
            Tag(Term("ArcadeCharacterCard/New"), Red, width * 0.125f).Place(Anchor.Top, 0, width * 0.06f, Auto, Auto)
                .Inactive().Keep(out var newcomer));
        return entry.Sized(Size(width)).With(new ArcadeRosterCharacter
        {
            CharacterCard = card, ProgressText = progress, SliderImage = fill, CalloutText = callout, NewTextObject = newcomer,
            ProgressSlider = bar.Add(new Slider { Fill = fill, Selectable = false }),
        });
    }

    /// <summary>A hidden badge for a count, which throbs when it is shown. It is the parent of its text.</summary>
    public static SceneObject Callout(float size, out Text count) =>
        Picture("Cards/callout").With(Headline("", size * 0.58f).Take(out count)).Pulsing(0.08f, 0.9f).Inactive();
}

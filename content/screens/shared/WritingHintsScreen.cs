using TollmarkTitleSafe;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>How a pad writes. It lies over the key hints of whatever menu the field belongs to.</summary>
static class WritingHintsScreen
{
    const float SignSize = 24, ArrowSize = 14;

    public static SceneObject Build()
    {
        var bar = Box("Bar",
            Wash(Navy, Night),
            Row(Gap.Large,
                Hint("Hints/Letter", "pad_stick", Arrow(90), Arrow(-90)),
                Hint("Hints/NextLetter", "pad_stick", Arrow(0)),
                Hint("Hints/Erase", "pad_west"),
                Hint("Hints/Done", "pad_south"),
                Hint("Hints/Cancel", "pad_east")));
        return Screen("Writing hints", ScreenOrder.Hints,
            Box("Safe area", new TitleSafeConstraint(), bar.Across(Anchor.Bottom.Y, 0, HintBarHeight).Inactive()),
            new WritingHints { Bar = bar });
    }

    static SceneObject Hint(string term, string sign, params ReadOnlySpan<SceneObject> arrows) => Row(Gap.Small,
        Row(Gap.Tiny, [Picture(sign).Sized(SignSize, SignSize), .. arrows]),
        Label(Term(term), TextSize.Small, Palette.Ice));

    static SceneObject Arrow(float degrees) => Picture("chevron").Sized(ArrowSize, ArrowSize).Rotated(degrees);
}

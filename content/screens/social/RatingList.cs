using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The lines of a <see cref="RatingBoard"/>, with a note for whoever is not on it.</summary>
static class RatingList
{
    const float NumberWidth = 48;

    public static SceneObject Build(int places)
    {
        List<RatingBoard.Place> lines = [];
        return Column(Gap.Small,
            Column(Gap.Tiny, [.. Enumerable.Range(1, places).Select(rank => Line(rank, lines))]).Growing(),
            Label(Term("Trophies/NoScore"), TextSize.Small, Steel).Wrapping().Keep(out var noScore),
            new RatingBoard { Places = [.. lines], NoScore = noScore });
    }

    static SceneObject Line(int rank, List<RatingBoard.Place> places)
    {
        var ownMark = Plate(Blue.Faded(0.75f), Blue.Faded(0.35f), Rim(Gold).Inset(-2)).Inactive();
        var line = Row(Gap.Small,
            Label($"{rank}", color: rank == 1 ? Gold : Steel).Wide(NumberWidth / 2).Take(out Text number),
            Label("", align: Anchor.Left).Growing().Take(out Text name),
            Headline("", color: Gold, align: Anchor.Right).Wide(NumberWidth).Take(out Text score))
            .Padded(Gap.Medium, Gap.Tiny);
        var shown = new CanvasGroup { Alpha = 0 };
        places.Add(new(shown, number, name, score, ownMark));
        return Plate(Night.Faded(0.55f), null, shown, ownMark, line).Growing();
    }
}

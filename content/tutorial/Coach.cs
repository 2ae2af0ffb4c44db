using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The club's old goalie, who tells a newcomer what to do, and his pointing glove.</summary>
public static class Coach
{
    const float HandSize = 84, FaceSize = 96, WordsWidth = 470, VeilAlpha = 0.58f;

    /// <summary>A hidden step: all is dark but one control, at which the hand points. Put it over the rest of its menu.</summary>
    public static SceneObject Pointing(SceneObject control, string term) => Pointing(() => control, term);

    /// <param name="control">For one that is made when its screen is shown.</param>
    /// <param name="insisting">False leaves the screen bright and the other controls usable.</param>
    public static SceneObject Pointing(Func<SceneObject?> control, string term, bool insisting = true,
        Vector2? wordsAt = null, float wordsWidth = WordsWidth)
    {
        var hand = Hand();
        var words = Words(term, wordsWidth);
        var content = Box("Pointer");
        var highlighter = insisting ? content.Add(Spotlight(content, VeilAlpha)).Get<UITutorialHighlighter>() : null;
        content.With(words, hand).FadingIn().Inactive();
        return Box(term, content, new TutorialPointer
        {
            Target = control, Content = content, Highlighter = highlighter, Hand = hand.Rect, Words = words.Rect,
            WordsAt = wordsAt,
        }).Inactive();
    }

    public static SceneObject Words(string term, float width = WordsWidth) =>
        Panel("Words", Row(Gap.Medium, Face(), Label(Term(term), 25, align: Anchor.Left).Wrapping().Growing())
            .Padded(Gap.Medium, Gap.Small)).Sized(width, Auto).Popping(delay: 0.25f);

    /// <summary>A small box at the fingertip of a hand that taps down on it.</summary>
    public static SceneObject Hand(float heldSeconds = 0)
    {
        const float Lift = 18, Seconds = 0.35f;
        var glove = Picture("Tutorial/hand").Place(0, HandSize * 0.36f, HandSize, HandSize);
        glove.Looping(glove.Moves(new(0, Lift)).To(Vector2.Zero, Seconds, Ease.In).Hold(heldSeconds)
            .To(new(0, Lift), Seconds, Ease.Out));
        return Box("Hand", glove).Sized(Vector2.One);
    }

    public static SceneObject Face() => Plate(Sky, Blue,
        Picture(PlayerCollectionController.PortraitName("Goalie")).Place(Anchor.Bottom, 0, 3, FaceSize, FaceSize))
        .Sized(FaceSize - Gap.Tiny, FaceSize - Gap.Medium);
}

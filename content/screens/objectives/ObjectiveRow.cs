/*
 * Lays out the row that shows one objective, in a plain form and in one with a celebration, along
 * with a term heading and a progress bar that other screens can use by themselves. Build creates a
 * SeasonPassObjectiveEntry, and Face fills in the stars, bar, count and background that the entry
 * will write to. Cheering takes a built row and adds an animator that works on those same stars
 * and tick. Sizes inside a row are shares of its height, so a row keeps its proportions at any
 * height.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>An objective with its stars and its bar: on the season's screen, in popups and over the match.</summary>
public static class ObjectiveRow
{
    public const float Height = 76;

    /// <summary>As shares of the row's height.</summary>
    const float StarSize = 0.46f, StarsWidth = 1.5f, TitleSize = 0.33f, CountSize = 0.29f, BarHeight = 0.2f, TickSize = 0.62f;

    /// <summary>It is as wide as it is given room for.</summary>
    public static SceneObject Build(float height = Height)
    {
        // Made before the faces because both are built around its texts, and Face also sets its
        // Stars, slider, count and Background.
        var entry = new SeasonPassObjectiveEntry
        {
            Title = Headline("", TitleSize * height, align: Anchor.Left).Rich().Get<Text>()!,
            LockedText = Label("", TitleSize * height, Steel, Anchor.Left).Rich().Get<Text>()!,
            CollectedStarColour = Gold,
            CompleteObject = Picture("Menu/tick").Place(Anchor.Right, -Gap.Medium, 0, TickSize * height, TickSize * height),
        };
        var face = Face(entry, height);
        // The toggle's mark is the whole unlocked face, which lies over the locked one, so
        // switching it on covers the padlock. It can't be selected or pressed; only code changes
        // it.
        var toggle = new Toggle { OnMark = face, Selectable = false, Interactable = false };
        // Later children are drawn over earlier ones: locked face, then open face, then the tick.
        return Box("Objective", entry, toggle, LockedFace(entry.LockedText.Owner, height), face, entry.CompleteObject)
            .High(height);
    }

    /// <summary>A row whose highlight stamps it and lights its stars.</summary>
    public static SceneObject Cheering()
    {
        const float StampSeconds = 0.22f, StampScale = 2.6f, StarSeconds = 0.12f, StaySeconds = 1;
        var row = Build().Take(out SeasonPassObjectiveEntry entry);
        // Placed beside the stars so the sparkles come from there. It reads the first star, so
        // ObjectiveDefinition.MostStars must be at least 1.
        var sparkles = entry.Stars[0].Parent!.Add(new ParticlePlayer());
        var sound = row.Add(new AudioSource { Clip = Sounds.One("trophy_won"), Group = AudioGroup.Interface });
        // Sets the length of the whole cheer: 0.22 + 0.08 + 0.5 + 1 = 1.8 seconds. The entry is
        // told that the animation is complete at that moment, so a longer stay also delays
        // whatever waits for it.
        var beat = row.Scales(1).Hold(StampSeconds).To(1.05f, 0.08f, Ease.Out).To(1, 0.5f).Hold(StaySeconds);

        var graph = new StateGraph(MachineRole.Interface);
        // The tick swells to 2.6 and is back at 1 after 0.22 seconds, just as the sound and
        // sparkles start. The stars then light in turn: the first from 0.22 to 0.34, the second
        // from 0.34 to 0.46.
        graph.Base.State("Highlight")
            .Animates(
            [
                beat,
                entry.CompleteObject!.Scales(1).To(StampScale, StampSeconds / 2, Ease.Out).To(1, StampSeconds / 2, Ease.In),
                .. entry.Stars.Select((star, index) =>
                    star.Tints(SeasonPassObjectiveEntry.UnearnedStarColour)
                        .Hold(StampSeconds + index * StarSeconds).To(Gold, StarSeconds)),
            ])
            .Raises(StampSeconds, () => sound.Play())
            .Raises(StampSeconds, sparkles.OnShowParticleTrigger)
            .Raises(beat.Seconds, entry.OnObjectiveAnimationComplete);
        // Left disabled so the cheer doesn't start with the row; it has to be enabled first.
        // Unscaled time keeps it running while the game's time is slowed or stopped.
        return row.With(new Animator { Graph = graph, UpdateMode = AnimatorUpdateMode.Unscaled, Enabled = false });
    }

    /// <summary>The number of a term between two lines.</summary>
    public static SceneObject TermHeading()
    {
        const float HeadingHeight = 44, LineHeight = 3;
        var words = Headline("", TextSize.Large, Gold).Take(out Text text);
        // One text serves as both Title and LockedText, so the heading reads the same place
        // whichever of them the entry writes.
        return Row(Gap.Medium, Line(), words, Line(), new SeasonPassObjectiveEntry { Title = text, LockedText = text })
            .High(HeadingHeight);

        static SceneObject Line() => Wash(White.Faded(0.3f)).High(LineHeight).Growing();
    }

    /// <summary>A bar that only shows, with its count after it.</summary>
    public static SceneObject Progress(float height, out Slider slider, out Text count)
    {
        var bar = Bar(Green, out var fill).High(BarHeight * height).Growing();
        slider = bar.Add(new Slider { Fill = fill, Selectable = false, Interactable = false });
        return Row(Gap.Small, bar, Headline("", CountSize * height).Take(out count).Wide(0.9f * height));
    }

    static SceneObject Face(SeasonPassObjectiveEntry entry, float height)
    {
        // The stars are kept in order from left to right, which is also the order in which
        // Cheering lights them.
        entry.Stars = [.. Enumerable.Range(0, ObjectiveDefinition.MostStars).Select(_ =>
            Picture("Objectives/star", Gold).Sized(StarSize * height, StarSize * height))];
        var stars = Plate(Night.Faded(0.6f), null, Row(-Gap.Tiny, [.. entry.Stars])).Wide(StarsWidth * height);
        var words = Column(Gap.None, entry.Title.Owner, Progress(height, out entry.ProgressSlider, out entry.ProgressText));
        var back = Plate(Blue).Take(out entry.Background);
        // The padding on the right leaves room for the tick that Build puts there: at a height of
        // 76 it is 47.12 wide, plus the gap.
        return Box("Face", back, Plate(White.Faded(0.16f), Night.Faded(0.25f)), Rim(White.Faded(0.3f)),
            Row(height / 5, stars.High(height - 2 * Gap.Small), words.Growing())
                .Padded(Gap.Small, 0, TickSize * height + Gap.Large, 0));
    }

    /// <summary>
    /// The padlock takes the same width as the plate of stars, with the same gap and left padding,
    /// so the words start at the same place on both faces.
    /// </summary>
    static SceneObject LockedFace(SceneObject words, float height) => Plate(Night.Faded(0.7f), null,
        Row(height / 5, Picture("Cards/padlock").Sized(StarsWidth * height, height / 2), words.Growing()).Padded(Gap.Small, 0));
}

/*
 * Lays out the objects for one level of a season and hands their parts to the components that work
 * on them. Column makes a frame with two empty card holders and a blank number, all given to
 * ArcadeSeasonLevelColumn. Card and EmptyCard make cards of the holders' kind, each with an
 * ArcadeSeasonRewardCard. No season data is read here: two flags choose a card's look, and the
 * sizes shared through the constants keep cards, tracks and columns in step.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What the row of a season's levels is made of: columns, cards, and the light behind a milestone.</summary>
static class SeasonTrackPieces
{
    /// <summary>The height of each track, and of the strip with the level bar between them.</summary>
    public const float TrackHeight = 196, StripHeight = 56;
    /// <summary>
    /// Each must stay below its card's width: 92 in 112 leaves 10 on either side, 112 in 128 leaves
    /// 8.
    /// </summary>
    public const float RewardSize = 92, MilestoneRewardSize = 112;

    static readonly Color BasicColour = Color.Lerp(Blue, Sky, 0.45f), EliteColour = Color.Hex("#C455F0");

    /// <summary>
    /// Height follows from width by Tallness: 112 gives 145.6 and 128 gives 166.4, which has to fit
    /// a column 142 wide and a track 196 high.
    /// </summary>
    const float ColumnWidth = 142, CardWidth = 112, MilestoneCardWidth = 128, Tallness = 1.3f;
    const float LevelSize = 60, MilestoneLevelScale = 1.25f;

    public static SceneObject Column()
    {
        // Both holders have the milestone size whatever the level, so an ordinary card has room to
        // spare in them.
        var basicCard = Box("Card").Place(0, 4, MilestoneCardWidth, MilestoneCardWidth * Tallness);
        var eliteCard = Box("Card").Place(0, -2, MilestoneCardWidth, MilestoneCardWidth * Tallness);
        var basic = Box("Basic", basicCard).Across(Anchor.Top.Y, 0, TrackHeight);
        var elite = Box("Elite", eliteCard).Across(Anchor.Bottom.Y, 0, TrackHeight);
        var level = Picture("Seasons/level", Gold).Sized(LevelSize, LevelSize).Take(out Image badge)
            .With(Headline("", 21).Place(0, -2, LevelSize * 0.66f, LevelSize / 2).Take(out Text number));
        var column = new ArcadeSeasonLevelColumn
        {
            LevelNumber = number, LevelImage = badge, LevelImageMajorMilestoneScale = new(MilestoneLevelScale),
            BasicHolder = basic.Rect, EliteHolder = elite.Rect, BasicCardHolder = basicCard, EliteCardHolder = eliteCard,
        };
        // Two tracks and the strip give 2 * 196 + 56 = 448. The level badge comes last, to lie
        // over the tracks: at 60 it is already higher than the strip, and at a milestone it grows
        // to 75.
        return Box("Level", column, basic, elite, level)
            .Place(Anchor.Left, 0, 0, ColumnWidth, 2 * TrackHeight + StripHeight).Pivoted(Anchor.Center);
    }

    /// <summary>The game gives it the colour of the character's rarity.</summary>
    public static SceneObject Highlight() => Plate(White).With(new CanvasGroup { Alpha = 0.55f });

    public static SceneObject Card(bool isElite, bool isMilestone)
    {
        float width = isMilestone ? MilestoneCardWidth : CardWidth, reward = isMilestone ? MilestoneRewardSize : RewardSize;
        var holder = Box("Reward").Place(0, 6, reward, reward);
        var locked = Picture("Cards/padlock").Place(Anchor.TopRight, 10, 10, 34, 34);
        var uncollected = Box("Uncollected", Rim(Green).Inset(-4),
            Tag(Term("ArcadeSeason/Collect"), Green).Place(Anchor.Bottom, 0, -13, Auto, Auto).Pulsing(0.06f));
        var collected = Plate(Night.Faded(0.62f), null, Picture("Menu/tick", Green).Sized(64, 64).Popping(2));
        var mark = Rim(White).Inset(-7).Inactive();
        var blank = CharacterCard.Face(width, out var rays);
        // Later children lie over earlier ones. The collected plate therefore dims the reward,
        // while the padlock and the call to collect stay clear of it.
        var face = Box("Face", new PointerArea(), blank, holder, collected, mark, uncollected, locked)
            .Sized(width, width * Tallness);
        rays.Color = isElite ? EliteColour : BasicColour;
        return Box("Card", face, new Button { SelectedMark = mark, Springy = face.Rect }, new ArcadeSeasonRewardCard
        {
            RewardHolder = holder, Locked = locked, Uncollected = uncollected, Collected = collected,
        });
    }

    /// <summary>The place of a level that pays nothing on its track.</summary>
    public static SceneObject EmptyCard()
    {
        // The socket has the ordinary size and is itself the reward holder. Locked, Uncollected
        // and Collected stay unset here, and Valid = false marks the card as one without a reward.
        var socket = Plate(Night.Faded(0.35f)).Sized(CardWidth, CardWidth * Tallness);
        return Box("Card", socket, new ArcadeSeasonRewardCard { RewardHolder = socket, Valid = false });
    }
}

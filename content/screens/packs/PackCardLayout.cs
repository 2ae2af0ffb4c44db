/*
 * Builds a card that comes out of a pack, with its animation graph: face down, a reveal that turns
 * it over, and one state for each rarity that celebrates it. The states are started by name from
 * outside, and the graph reports back to the card's CardItem at the edge of the turn, when it is
 * revealed and when the celebration ends. How grand a celebration is comes from the Flourishes
 * table, which Clip turns into movement.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A card that comes out of a pack face down, turns over, and makes as much of itself as it is rare.</summary>
static class PackCardLayout
{
    public const float Width = 250;

    const float HalfTurnSeconds = 0.16f;

    /// <param name="Swell">How large the card grows for a moment.</param>
    /// <param name="Halo">The size of the rays behind it, in widths of the card.</param>
    sealed record Flourish(Card.Rarity Rarity, float Seconds, float Swell, float Halo, float ShakeDegrees, string Sound);

    static readonly Color CurrencyColour = Color.Hex("#19C3D6");

    /// <summary>
    /// A rarity gets its state from its entry here, so one without an entry has none to play. A
    /// Halo of 0 also turns off the caption, as for the first two.
    /// </summary>
    static readonly Flourish[] Flourishes =
    [
        new(Card.Rarity.Initial, 0.3f, 1.06f, 0, 0, "pack_common"),
        new(Card.Rarity.Common, 0.3f, 1.06f, 0, 0, "pack_common"),
        new(Card.Rarity.Bronze, 0.5f, 1.14f, 2.0f, 0, "goods_received"),
        new(Card.Rarity.Silver, 0.7f, 1.22f, 2.3f, 2, "character_ready"),
        new(Card.Rarity.Gold, 1.0f, 1.32f, 2.7f, 4, "tier_up"),
        new(Card.Rarity.Legendary, 1.4f, 1.42f, 3.1f, 7, "trophy_won"),
    ];

    /// <summary>
    /// The speaker belongs to the caller and is used for the turn and the flourishes, so it must
    /// live as long as the card.
    /// </summary>
    public static SceneObject Build(AudioSource speaker)
    {
        var insert = Insert(out var item);
        var front = Box("Front", insert).Inactive();
        var back = CharacterCard.Frame("Cards/back", Width);
        var sheet = Box("Sheet", front, back);
        var halo = Box("Halo", new Underlay(), RewardSelectScreen.Halo(White, Width)).Inactive();
        var confetti = PackParticles.Confetti().Inactive();
        var card = Box("Card", item, halo, confetti, sheet).Sized(Width, Width * ClubCard.Tallness);

        var turn = Sounds.One("card_turn");
        var graph = new StateGraph(MachineRole.Interface);
        // Sets both sides, so a card that was already turned can be used again from here.
        graph.Base.State(PackOpening.FaceDownState).Animates(front.Shows(false), back.Shows(true));
        // The sides change at 0.16 seconds, when the sheet has no width, and the item is told of
        // the edge at that same moment. It hears that the card is revealed at 0.32, when the turn
        // is done.
        graph.Base.State(PackOpening.RevealState)
            .Animates(
                sheet.Stretches(Vector2.One)
                    .To(new(0, 1.1f), HalfTurnSeconds, Ease.In).To(Vector2.One, HalfTurnSeconds, Ease.Out),
                back.Shows(true).Hold(HalfTurnSeconds).To(false), front.Shows(false).Hold(HalfTurnSeconds).To(true))
            .Raises(0.01f, () => speaker.PlayOnce(turn))
            .Raises(HalfTurnSeconds, item.EventCardFlipOnEdge)
            .Raises(2 * HalfTurnSeconds, item.EventCardRevealed);
        foreach (var flourish in Flourishes)
        {
            var sound = Sounds.One(flourish.Sound);
            var caption = sheet.Add(Caption(flourish.Rarity));
            // The state is named after the enum value, such as Gold, and callers must use that
            // exact name. It shows the front itself and so doesn't rely on the reveal having run.
            // Confetti comes with Gold and above, which rests on the order of the enum.
            graph.Base.State($"{flourish.Rarity}")
                .Animates(
                [
                    front.Shows(true), back.Shows(false), caption.Shows(flourish.Halo > 0),
                    confetti.Shows(flourish.Rarity >= Card.Rarity.Gold), .. Clip(flourish, sheet, halo),
                ])
                .Raises(0.01f, () => speaker.PlayOnce(sound))
                .Raises(flourish.Seconds, item.EventCardRarityAnimFinished);
        }
        return card.Animated(graph);
    }

    /// <summary>
    /// Mixes in 30 percent white, so the rarity's colour stands out more brightly in the rays and
    /// the caption.
    /// </summary>
    static Color ColourOf(Card.Rarity rarity) => Color.Lerp(new PlayerCard(rarity).GetRarityUIColour(), White, 0.3f);

    static SceneObject Caption(Card.Rarity rarity) =>
        Headline(new PlayerCard(rarity).GetRarityName().ToUpperInvariant(), TextSize.Heading, White, lower: ColourOf(rarity))
            .Slanted(Lean).Place(Anchor.Bottom, 0, -60, Width, 48).Popping(2).Inactive();

    static Tween[] Clip(Flourish flourish, SceneObject sheet, SceneObject halo)
    {
        // The movements are all counted in fifths of the flourish, so they end together. For Gold
        // a beat is 0.2 seconds: the card grows to 1.32 in one beat, holds for two and returns in
        // two, while the rays reach 3.24 after two beats and settle at 2.7 after five.
        float beat = flourish.Seconds / 5, shake = flourish.ShakeDegrees;
        return
        [
            sheet.Scales(1).To(flourish.Swell, beat, Ease.Out).Hold(2 * beat).To(1, 2 * beat, Ease.Overshoot),
            sheet.Turns(0).To(shake, beat).To(-shake, beat).To(shake / 2, beat).To(0, 2 * beat),
            halo.Shows(flourish.Halo > 0), halo.Tints(ColourOf(flourish.Rarity)),
            halo.Scales(1).To(flourish.Halo * 1.2f, 2 * beat, Ease.Out).To(flourish.Halo, 3 * beat),
        ];
    }

    static SceneObject Insert(out CardItem item)
    {
        // Borrows the front of a reward card and gives its texts to the item, with an image added
        // to its container for the picture. The item is passed out because Build needs it for the
        // animation events.
        var insert = RewardCard.Front(Width).Take(out ArcadeRewardCard face);
        face.HeaderBackground.Color = CurrencyColour;
        item = new()
        {
            CardInsert = insert, CardImage = face.RewardContainer.Add(new Image { KeepAspect = true }),
            CardText = face.HeaderRewardName, CardItemText = face.HeaderRewardType, CardAmount = face.RewardAmount,
        };
        return insert;
    }
}

using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The front of a card that holds a reward, at any width, and the generator that fills it.</summary>
static class RewardCard
{
    public const float Aspect = 1.3f;

    /// <summary>The measures below are those of a card of this width.</summary>
    const float FullWidth = 240, PrizeSize = 160, Edge = 11, StripHeight = 79, AmountSize = 46;

    public static ArcadeRewardCardGenerator Generator(float cardWidth) => new()
    {
        RewardInfoPrefabs = RewardWidget.Templates(PrizeSize * cardWidth / FullWidth),
        CashColor = Color.Hex("#35C46A"), PucksColor = Color.Hex("#19C3D6"), ShardsColor = Color.Hex("#E060D8"),
        CharacterColor = Color.Hex("#FF9A2E"),
    };

    public static SceneObject Front(float width, CanvasGroup? dimmer = null)
    {
        float scale = width / FullWidth, inner = width - 2 * Edge * scale;
        var front = Box("Front",
            CharacterCard.Face(width, out var rays),
            Box("Prize").Place(0, 14 * scale, PrizeSize * scale, PrizeSize * scale).Keep(out var holder),
            Headline("", TextSize.Large * scale)
                .Place(Anchor.Top, 0, -Gap.Medium * scale, inner - Gap.Medium * scale, Gap.Huge * scale).Take(out Text name),
            Picture("Cards/name_plate").Place(Anchor.Bottom, 0, Edge * scale, inner, StripHeight * scale).With(
                Title("", AmountSize * scale).Across(Anchor.Top.Y, -2 * scale, 52 * scale).Take(out Text amount),
                Label("", TextSize.Small * scale, Sky).Across(Anchor.Bottom.Y, Gap.Small * scale, Auto).Take(out Text kind)));
        return front.With(new ArcadeRewardCard
        {
            RewardContainer = holder, HeaderBackground = rays, Dimmer = dimmer,
            HeaderRewardName = name, HeaderRewardType = kind, RewardAmount = amount,
        });
    }
}

using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using static ZazovaZido.GameMode.Reward;

namespace Blueline.Content;

/// <summary>A reward as a square picture of any size, with its amount over the lower edge.</summary>
public static class RewardWidget
{
    /// <summary>From this size on a currency is a heap, and no longer its icon.</summary>
    const float HeapSize = 110;

    /// <summary>One for each type of reward, by its number.</summary>
    public static Template[] Templates(float size) =>
        [.. Enum.GetValues<RewardTypes>().Select(type => new Template(() => Build(type, size)))];

    public static SceneObject Build(RewardTypes type, float size) => type switch
    {
        RewardTypes.Cash => OfCurrency(CurrencyNames.Cash, size),
        RewardTypes.Pucks => OfCurrency(CurrencyNames.Pucks, size),
        RewardTypes.Shards => OfCurrency(CurrencyNames.Shards, size),
        _ => OfCharacter(size, isSkin: type == RewardTypes.Skin),
    };

    /// <summary>For goods that are no type of reward, such as energy.</summary>
    public static SceneObject OfPicture(string sprite, float size) => Widget(size, Picture(sprite).Inset(size * 0.04f));

    /// <summary>A ring for a character's face, on the colour of his rarity.</summary>
    public static SceneObject Token(float size, Color rim, out Image background, out Image portrait) => Box("Token",
        Picture("Cards/token").Take(out background),
        Portrait().Inset(size * 0.07f).Take(out portrait),
        Picture("Cards/token_rim", rim));

    static SceneObject OfCurrency(string currency, float size) =>
        OfPicture(size < HeapSize ? $"Currency/{currency}" : $"Cards/Heap{currency}", size);

    static SceneObject OfCharacter(float size, bool isSkin)
    {
        var token = Token(size, isSkin ? Gold : White, out var background, out var portrait);
        var widget = Widget(size, token).Take(out ArcadeRewardInfo info);
        info.Portrait = portrait;
        info.Background = background;
        return widget;
    }

    static SceneObject Widget(float size, SceneObject picture)
    {
        float large = MathF.Max(size * 0.28f, TextSize.Small), small = large * 0.75f;
        return Box("Reward", picture,
            Headline("", large).Across(Anchor.Bottom.Y, -large / 4, large * 1.2f).Take(out Text amount),
            Headline("", small).Across(Anchor.Bottom.Y, -small / 4, small * 1.2f).Take(out Text smallAmount).Inactive(),
            new ArcadeRewardInfo { AmountText = amount, SmallAmountText = smallAmount }).Sized(size, size);
    }
}

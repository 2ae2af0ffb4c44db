/*
 * Dresses a card in two parts: the widget inside it, which carries portrait and rarity, and the
 * card's own header and amount. Both go by the reward's adjusted type and amount, so stored shards
 * can appear as a character's tokens. Unless the reward is settled, each read works these out anew
 * from the player's collection.
 */
using static ZazovaZido.GameMode.Reward;

namespace ZazovaZido;

/// <summary>Fills a card from a reward.</summary>
public sealed class ArcadeRewardCardGenerator : Component
{
    /// <summary>By the type of reward.</summary>
    public required Template[] RewardInfoPrefabs;
    public required Color CashColor, PucksColor, ShardsColor, CharacterColor;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    /// <param name="rewardInfo">Without one, the card's own is used, or a new one is made for it.</param>
    public void PopulateRewardCard(ArcadeRewardCard rewardCard, GameMode.Reward reward, ref ArcadeRewardInfo? rewardInfo)
    {
        var holder = rewardCard.RewardContainer;
        // The template follows the reward's type only when a widget is made; one passed in or
        // found, even inactive, is kept as it is. The ref hands it back to the caller.
        rewardInfo ??= holder.Below<ArcadeRewardInfo>(includeInactive: true)
            ?? ArcadeRewardInfo.Create(RewardInfoPrefabs, reward, holder);
        PopulateRewardInfo(rewardInfo, reward);

        // The name is finished text, while the kind is still a term to look up. Skins share the
        // characters' header.
        var (colour, name, kind) = HeaderOf(reward);
        rewardCard.HeaderBackground.Color = colour;
        rewardCard.HeaderRewardName.Value = name;
        rewardCard.HeaderRewardType.Value = Localisation.Get(kind);
        rewardCard.RewardAmount.Value = Localisation.Format("Rewards/Amount", reward.AdjustedAmount.GetLocalisedString());
    }

    /// <summary>The amount is left to the card.</summary>
    public void PopulateRewardInfo(ArcadeRewardInfo rewardInfo, GameMode.Reward reward)
    {
        // Clears what Create wrote, since the card has its own text for the amount.
        rewardInfo.Amount = "";
        // Currencies have no portrait to fill, and a skin keeps the one that Create gave it.
        if (reward.AdjustedRewardType != RewardTypes.Character) return;
        rewardInfo.Character = Collection.GetSpriteFromPlayerID(reward.PlayerId);
        rewardInfo.Rarity = reward.Rarity;
    }

    (Color Colour, string Name, string KindTerm) HeaderOf(GameMode.Reward reward) => reward.AdjustedRewardType switch
    {
        RewardTypes.Cash => (CashColor, Localisation.Get("Rewards/Cash"), "Rewards/TypeCurrency"),
        RewardTypes.Pucks => (PucksColor, Localisation.Get("Rewards/Pucks"), "Rewards/TypeCurrency"),
        RewardTypes.Shards => (ShardsColor, Localisation.Get("Rewards/Shards"), "Rewards/TypeCurrency"),
        _ => (CharacterColor, Collection.GetCollectionPlayerFromID(reward.PlayerId)?.FullName ?? "", "Rewards/TypeCharacter"),
    };
}

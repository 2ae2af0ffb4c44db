using Nimbar.Economy;
using static Nimbar.Economy.Currency;
using static ZazovaZido.GameMode.Reward;
using static ZazovaZido.PlayerCollectionController;

namespace ZazovaZido;

/// <summary>
/// Shows a card for each thing that the player has received, over everything else. A single one goes by itself; several stay
/// until he has read them.
/// </summary>
public sealed class CurrencyReceivedPopup : Component
{
    public const int kPrefabEnergyIndex = 5, kPrefabInfiniteEnergyIndex = 6;

    /// <summary>Cards with an <see cref="ArcadeRewardInfo"/>: one for each type of reward, then the two for energy.</summary>
    public required Template[] RewardPrefabs;

    /// <summary>Those for the currencies of the club, by their IDs.</summary>
    public required Dictionary<string, Template> ClubCurrencyPrefabs;
    public required SceneObject Holder;
    public required ArcadeSeasonTheme Theme;

    /// <summary>Is shown while it waits for the player.</summary>
    public required SceneObject ContinueHint;

    /// <summary>More cards than these shrink.</summary>
    public float CardsAcross = 5;

    Animator Animator => field ??= Owner.Get<Animator>()!;

    /// <summary>In the look of the season that has paid them. Nothing paid shows nothing.</summary>
    public void ShowSeasonRewards(SeasonPassData? season, List<SeasonCompositeReward>? rewards)
    {
        if (rewards is null) return;
        Theme.OverrideSeasonData = season;
        Show(rewards);
    }

    public void Show(IEnumerable<SeasonCompositeReward> rewards)
    {
        foreach (var reward in rewards)
        {
            string amount = reward.RewardAmount.GetLocalisedString();
            bool isSkin = reward.Type == SeasonRewardExchange.RewardTypes.Skin;
            var card = AddCard(RewardPrefabs[(int)reward.Type], isSkin ? Localisation.Format("Rewards/Skin", amount) : amount);
            if (reward.SubTypeID != NoPlayer) Portray(card, reward.SubTypeID, reward.SkinType);
        }
    }

    /// <summary>For a reward of a character's tokens or skin.</summary>
    public void Show(GameMode.Reward reward)
    {
        var card = AddCard(RewardPrefabs[(int)RewardTypes.Character], reward.Amount.GetLocalisedString());
        Portray(card, reward.PlayerId, reward.RewardType == RewardTypes.Skin ? reward.SkinType : SkinType.None);
    }

    /// <summary>A currency without a card is left out.</summary>
    public void Show(params IReadOnlyList<CurrencyPair> currencies)
    {
        foreach (var pair in currencies)
            if (PrefabOf(pair.Currency?.ID ?? "") is { } prefab) AddCard(prefab, pair.Amount.GetLocalisedString());
    }

    public void Show(Currency currency, long amount) => Show(new CurrencyPair(currency, amount));

    public void ShowEnergyItem(VirtualItemInfo unlimitedEnergy) => AddCard(RewardPrefabs[kPrefabInfiniteEnergyIndex],
        Localisation.Format("ArcadeStore/InfiniteEnergy", EnergyController.HoursOf(unlimitedEnergy)));

    public void ShowEnergyItemRefill() => AddCard(RewardPrefabs[kPrefabEnergyIndex], Localisation.Get("ArcadeStore/Refill"));

    public void OnAnimationComplete() => Owner.SetActive(false);

    protected override void WhenEnabled()
    {
        UiInput.Current.LetRead();
        Animator.Enabled = true;
        ContinueHint.SetActive(false);
        Run(Present());
    }

    protected override void Step()
    {
        if (BackKey.Take()) OnAnimationComplete();
    }

    protected override void WhenDisabled()
    {
        StopRoutines();
        Theme.OverrideSeasonData = null;
        while (Holder.Children is [.., { IsDestroyed: false } last]) last.DestroyNow();
    }

    static void Portray(ArcadeRewardInfo card, int playerId, SkinType skin)
    {
        var collection = PlayerCollectionController.Instance!;
        card.Character = collection.GetSpriteFromPlayerID(playerId, skin);
        card.Rarity = collection.GetCollectionPlayerFromID(playerId)?.ArcadeAttributes.Rarity
            ?? HockeyConstants.RarityType.Common;
    }

    Template? PrefabOf(string currency) => currency switch
    {
        CurrencyNames.Cash => RewardPrefabs[(int)RewardTypes.Cash],
        CurrencyNames.Pucks => RewardPrefabs[(int)RewardTypes.Pucks],
        CurrencyNames.Shards => RewardPrefabs[(int)RewardTypes.Shards],
        CurrencyNames.Energy => RewardPrefabs[kPrefabEnergyIndex],
        _ => ClubCurrencyPrefabs.GetValueOrDefault(currency),
    };

    /// <summary>The first card brings the popup up, so that it is never empty.</summary>
    ArcadeRewardInfo AddCard(Template prefab, string amount)
    {
        var card = prefab.Copy(Holder).Get<ArcadeRewardInfo>()!;
        card.Amount = amount;
        Holder.Rect.Scale = new(MathF.Min(1, CardsAcross / Holder.Children.Count));
        Owner.SetActive(true);
        return card;
    }

    IEnumerator<Wait> Present()
    {
        float half = Animator.FirstClipLength / 2;
        yield return Wait.Seconds(half);
        bool waits = Holder.Children.Count > 1;
        Animator.Enabled = !waits;
        ContinueHint.SetActive(waits);
        if (waits) yield break;
        yield return Wait.Seconds(half);
        OnAnimationComplete();
    }
}

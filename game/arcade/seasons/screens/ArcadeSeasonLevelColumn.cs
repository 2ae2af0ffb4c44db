/*
 * Builds and refreshes one column of the season's track. SetupReward removes the old cards and
 * fills both holders, each with the look's card and a reward widget, or with the inactive card.
 * From then on each side has a card, even at an empty level, and only its info and reward can be
 * null. SetupProgress passes the player's record to both cards, and IsComplete reads the state
 * they keep from it, so it has to come last.
 */
using static ZazovaZido.SeasonRewardExchange;

namespace ZazovaZido;

/// <summary>One level of a season: the stars that it needs, its basic reward above them and its elite reward below.</summary>
public sealed class ArcadeSeasonLevelColumn : Component
{
    sealed record Side(ArcadeSeasonRewardCard Card, ArcadeRewardInfo? Info, SeasonReward? Reward);

    public required Text LevelNumber;
    public required Image LevelImage;
    public Vector2 LevelImageMajorMilestoneScale = Vector2.One;

    /// <summary>The column's part of each track, and the place of the card in it.</summary>
    public required UiRect BasicHolder, EliteHolder;
    public required SceneObject BasicCardHolder, EliteCardHolder;

    Side? _basic, _elite;

    /// <summary>A level needs them also where its rewards are missing.</summary>
    public int RewardStars { get; private set; }

    public ArcadeSeasonRewardCard? BasicRewardCard => _basic?.Card;
    public ArcadeRewardInfo? BasicRewardInfo => _basic?.Info;
    public SeasonReward? BasicReward => _basic?.Reward;
    public ArcadeSeasonRewardCard? EliteRewardCard => _elite?.Card;
    public ArcadeRewardInfo? EliteRewardInfo => _elite?.Info;
    public SeasonReward? EliteReward => _elite?.Reward;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    public void SetupReward(int rewardStars, SeasonReward? basic, SeasonReward? elite,
        SeasonCardLook basicLook, SeasonCardLook eliteLook, Template inactiveCard)
    {
        // Without this the former cards would stay in the holders beside the new ones.
        Clear();
        RewardStars = rewardStars;
        LevelNumber.Value = rewardStars.GetLocalisedString();
        _basic = InstanceReward(basic, basicLook, inactiveCard, BasicCardHolder);
        // Comes second, so where both sides hold a milestone character, the elite one's rarity
        // gives LevelImage its colour.
        _elite = InstanceReward(elite, eliteLook, inactiveCard, EliteCardHolder);
    }

    /// <summary>Says whether either card can be collected.</summary>
    public bool SetupProgress(int rewardStars, SeasonProgressSaveData? progressData)
    {
        // Both cards are refreshed before the results are joined; with the calls inside the || a
        // collectable basic card would keep the elite one from its update.
        bool basic = BasicRewardCard?.SetupProgress(eliteTrack: false, rewardStars, progressData) == true;
        bool elite = EliteRewardCard?.SetupProgress(eliteTrack: true, rewardStars, progressData) == true;
        return basic || elite;
    }

    /// <summary>
    /// The card of an empty level has nothing to collect and so counts as done once its stars are
    /// reached, which keeps it from holding up the column. The elite card matters only if the
    /// caller asks for it.
    /// </summary>
    public bool IsComplete(bool includeEliteTrack) =>
        BasicRewardCard is { IsDone: true } && (!includeEliteTrack || EliteRewardCard is { IsDone: true });

    public void Clear()
    {
        BasicRewardCard?.Owner.DestroyNow();
        EliteRewardCard?.Owner.DestroyNow();
        _basic = null;
        _elite = null;
    }

    static T Fill<T>(SceneObject holder, Template template) where T : class => template.Copy(holder).Inset(0).Get<T>()!;

    Side InstanceReward(SeasonReward? reward, SeasonCardLook look, Template inactiveCard, SceneObject holder)
    {
        if (look.IsMajorMilestone) LevelImage.Owner.Rect.Scale = LevelImageMajorMilestoneScale;
        if (reward is null) return new(Fill<ArcadeSeasonRewardCard>(holder, inactiveCard), null, null);

        var kind = reward.Exchange;
        var card = Fill<ArcadeSeasonRewardCard>(holder, look.Card);
        // The type's number is the index, so the order of the widget templates must follow the
        // RewardTypes enum.
        var widget = Fill<ArcadeRewardInfo>(card.RewardHolder, look.Rewards[(int)kind.Type]);
        string amount = reward.RewardAmount.GetLocalisedString();
        if (kind.Type is not (RewardTypes.Character or RewardTypes.Skin))
        {
            widget.Amount = amount;
            return new(card, widget, reward);
        }

        bool isSkin = kind.Type == RewardTypes.Skin;
        // An ID that the collection does not know gets the default rarity.
        var rarity = Collection.GetCollectionPlayerFromID(kind.SubTypeID)?.ArcadeAttributes.Rarity ?? default;
        widget.Character = Collection.GetSpriteFromPlayerID(kind.SubTypeID, isSkin ? kind.SkinType : default);
        widget.Rarity = rarity;
        widget.Amount = Localisation.Format(isSkin ? "Rewards/Skin" : "Rewards/Amount", amount);
        if (look.IsMajorMilestone) LevelImage.Color = Collection.GetRarityColour(rarity);
        return new(card, widget, reward);
    }
}

/// <summary>What one side of a level's column is made from.</summary>
/// <param name="Rewards">Widgets, by the type of the reward.</param>
public sealed record SeasonCardLook(Template Card, Template[] Rewards, bool IsMajorMilestone);

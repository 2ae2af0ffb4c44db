using static ZazovaZido.GameMode.Reward;
using static ZazovaZido.PlayerCollectionController;

namespace ZazovaZido;

/// <summary>Shows one reward. A screen holds a template of it for each type of reward.</summary>
public sealed class ArcadeRewardInfo : Component
{
    /// <summary>Whatever the owning screen knows it by.</summary>
    public int Index;
    public required Text AmountText, SmallAmountText;

    /// <summary>A currency has neither.</summary>
    public Image? Portrait, Background;

    public string Amount { set => ShowOnly(AmountText, value); }
    public string SmallAmount { set => ShowOnly(SmallAmountText, value); }
    public HockeyConstants.RarityType Rarity { set => Background?.Color = Collection.GetRarityColour(value); }

    public Sprite? Character
    {
        set
        {
            if (Portrait is null) return;
            Portrait.Sprite = value;
            Portrait.Color = Color.Black;
            Portrait.Enabled = value is not null;
        }
    }

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    /// <summary>Makes the widget of a reward's type, showing its amount and its character.</summary>
    public static ArcadeRewardInfo Create(IReadOnlyList<Template> templates, GameMode.Reward reward, SceneObject parent)
    {
        var type = reward.AdjustedRewardType;
        var widget = templates[(int)type].Copy(parent).Get<ArcadeRewardInfo>()!;
        widget.Amount = reward.AdjustedAmount.GetLocalisedString();
        if (type is not (RewardTypes.Character or RewardTypes.Skin)) return widget;

        var skin = type == RewardTypes.Skin ? reward.SkinType : SkinType.None;
        widget.Character = Collection.GetSpriteFromPlayerID(reward.PlayerId, skin);
        widget.Rarity = reward.Rarity;
        return widget;
    }

    void ShowOnly(Text text, string value)
    {
        text.Value = value;
        AmountText.Owner.SetActive(text == AmountText);
        SmallAmountText.Owner.SetActive(text == SmallAmountText);
    }
}

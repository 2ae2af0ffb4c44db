using static ZazovaZido.PlayerCollectionController;

namespace ZazovaZido;

/// <summary>A character in a list: his card, the bar of his tokens, and a badge that counts what can be done for him.</summary>
public sealed class ArcadeRosterCharacter : Component
{
    const int TooFewColour = 0, EnoughColour = 1, MaxedColour = 2;

    public required ArcadeCharacterCard CharacterCard;
    public required Text ProgressText;
    public required Slider ProgressSlider;
    public required Image SliderImage;

    /// <summary>Its parent is the badge.</summary>
    public required Text CalloutText;
    public required SceneObject NewTextObject;

    /// <summary>Whatever the owning screen knows it by.</summary>
    public int ListIndex;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    /// <param name="updateCallout">Shows the badge if there is something to count. It is never hidden again.</param>
    public void SetProgress(HockeyPlayerData playerData, bool updateCallout)
    {
        if (Collection.IsMaxed(playerData)) ShowBar(1, MaxedColour, Localisation.Get("ArcadeCharacterCard/Maxed"));
        else
        {
            float fill = Collection.GetNextLevelCharacterTokensFill(playerData, out int tokens, out int needed);
            ShowBar(fill, tokens < needed ? TooFewColour : EnoughColour, $"{tokens} / {needed}");
        }
        if (!updateCallout) return;

        bool[] chances =
        [
            Collection.IsUpgradable(playerData),
            CanAffordAbilityUpgrade(playerData),
            !Collection.HasPlayerSkinBeenSeen(playerData.PlayerId, SkinType.Gold),
        ];
        int count = chances.Count(open => open);
        if (count > 0) SetCalloutText($"{count}");
    }

    public void SetCalloutText(string text)
    {
        CalloutText.Value = text;
        CalloutText.Owner.Parent!.SetActive(true);
    }

    static bool CanAffordAbilityUpgrade(HockeyPlayerData character) =>
        !IsLocked(character)
        && character.SpecialAbilityLevel < Collection.PlayerKeyValues.MaxSpecialAbilityLevel
        && CanUpgradeAbilityLevel(character)
        && GetCurrentAbilityShards() >= GetAbilityUpgradeCost(character).Amount;

    void ShowBar(float fill, int colour, string text)
    {
        ProgressSlider.Value = fill;
        SliderImage.Color = Collection.PlayerSliderColours[colour];
        ProgressText.Value = text;
    }
}

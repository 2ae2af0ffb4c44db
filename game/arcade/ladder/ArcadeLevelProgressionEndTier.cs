namespace ZazovaZido;

/// <summary>Announces a tier on the ladder's map, with what it opens. Keys stop here, so that they can scroll ahead.</summary>
public sealed class ArcadeLevelProgressionEndTier : Widget
{
    /// <summary>The last says what the new mode asks for besides the tier.</summary>
    public required Text TierName, UnlockGameModeName, MissingCharacters;
    public required SceneObject RewardsContainer, GameModeContainer, NewTokensContainer;

    /// <summary>Stands at the end of the ladder.</summary>
    public required SceneObject Cup;
    public required Image GameModeUnlockOutlineImage, GameModeUnlockBackgroundImage;
    public required SceneObject[] TokenContainers;

    public void ShowUnlockedMode(GameMode? mode)
    {
        GameModeContainer.SetActive(mode is not null);
        RewardsContainer.SetActive(mode is not null || NewTokensContainer.ActiveSelf);
        if (mode is null) return;
        UnlockGameModeName.Value = mode.Title;
        string? missing = mode.DescribeMissingCharacters();
        MissingCharacters.Value = missing ?? "";
        MissingCharacters.Owner.SetActive(missing is not null);
        GameModeUnlockOutlineImage.Color = mode.OutlineColor;
        GameModeUnlockBackgroundImage.Color = mode.BackgroundColor;
    }

    public void SetRewardTierCharacters(List<HockeyPlayerData> characters, Template tokenPrefab)
    {
        NewTokensContainer.SetActive(characters.Count > 0);
        foreach (var (slot, container) in TokenContainers.Index())
        {
            container.SetActive(slot < characters.Count);
            if (slot < characters.Count) tokenPrefab.Copy(container).Get<ArcadeCharacterCard>()!.ShowToken(characters[slot]);
        }
    }
}

namespace ZazovaZido;

/// <summary>Tells of a mode's step up or down a tier, and shows the characters whom a step up brings within reach.</summary>
public sealed class ArcadeTierChangePopup : Component
{
    public required GameModeController GameModeController;
    public required MenuNavigation MenuNavigation;
    public required Text Title, Body;
    public required Image Arrow;
    public Color TierUpColor = new(0, 1, 0), TierDownColor = new(1, 0, 0);

    /// <summary>The menu of the modes.</summary>
    public required SceneObject GameModes;
    public required SceneObject Rewards;

    /// <summary>Each is shown and hidden with its parent.</summary>
    public required ArcadeCharacterCard[] ArcadeCharacterCards;

    GameMode? _gameMode;
    float _upRotation;

    public void GoToGameModes() => MenuNavigation.NavigateForward(GameModes);

    public void Hide()
    {
        _gameMode?.Data.TierChange = false;
        _gameMode?.Save();

        // The hub shows it outside the stack of popups, where going back by one would close nothing.
        MenuNavigation.PopupNavigateBack(closeAll: true);
    }

    protected override void Created() => _upRotation = Arrow.Rect.Rotation;

    protected override void WhenEnabled()
    {
        _gameMode = GameModeController.Modes.FirstOrDefault(mode => mode.Data.TierChange);
        if (_gameMode is null) return;

        bool isUp = _gameMode.Data.ProgressChange > 0;
        Title.Value = Localisation.Get(isUp ? "ArcadeTierChange/TierUp" : "ArcadeTierChange/TierDown");
        string news = !isUp ? "ArcadeTierChange/TierDownBodyText"
            : _gameMode.IsTopTier(_gameMode.Data.Tier) ? "ArcadeTierChange/ChampionBodyText"
            : "ArcadeTierChange/TierUpBodyText";
        Body.Value = Localisation.Format(news, _gameMode.Title);
        Arrow.Rect.Rotation = isUp ? _upRotation : _upRotation + 180;
        Arrow.Color = isUp ? TierUpColor : TierDownColor;

        var newcomers = _gameMode.RewardTierPlayerIds.FindLast(entry => entry.TierAvailableFrom == _gameMode.Data.Tier);
        ShowRewards(isUp ? newcomers?.Players : null);
    }

    protected override void Step()
    {
        if (MenuNavigation.TakeBackKey(Owner)) Hide();
    }

    protected override void WhenDisabled() => _gameMode = null;

    void ShowRewards(List<HockeyPlayerData>? characters)
    {
        Rewards.SetActive(characters is not null);
        foreach (var (index, card) in ArcadeCharacterCards.Index())
        {
            var character = characters?.ElementAtOrDefault(index);
            card.Owner.Parent!.SetActive(character is not null);
            if (character is null) continue;
            card.Show(character);
            card.SetEnabled(true);
            card.HideLevelStars();
        }
    }
}

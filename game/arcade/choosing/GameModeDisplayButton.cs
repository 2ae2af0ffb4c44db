using Nimbar.Social;

namespace ZazovaZido;

/// <summary>A game mode's button: its tier and trophies, the characters that it offers, and its lock.</summary>
public sealed partial class GameModeDisplayButton : Component
{
    /// <summary>Between the special rules and the screen's edges.</summary>
    const float RulesMargin = 24;

    public int GameModeDefinitionIndex;
    public required Button Button;
    public required Text Title, Description, Progress, WinsToAdvance, TierToUnlock;
    public required SceneObject TrophyContainer, LockContainer, GameModeEnabledContainer;

    /// <summary>Takes the place of the trophies once all have been won, and says how many they were.</summary>
    public required SceneObject TrophyCountContainer;
    public required Text TrophyCount;
    public required SceneObject ModifiersButton, ModifiersPopup;
    public required UiRect ModifiersPopupTransform;
    public required Text ModifiersText;
    public required ArcadeCharacterCard[] ArcadeCharacterCards;
    public required GameModeTheme Theme;

    /// <summary>It has shown a promotion, which may have opened other modes.</summary>
    public readonly Event<GameModeDisplayButton> OnTierChange = new();

    /// <summary>It was pressed while it is locked.</summary>
    public readonly Event OnRefused = new();

    readonly List<GameModeTrophy> _trophies = [];

    public GameMode Mode => Screen.GameModeController.GetGameMode(GameModeDefinitionIndex);

    /// <summary>Keys stop at a locked button too, so that it can be read.</summary>
    public bool TakesPresses { get; private set; }

    ArcadeModeSelect Screen => field ??= Owner.Above<ArcadeModeSelect>()!;

    public void Localize() => Refresh(lockAnimation: false);

    public void OnPressed()
    {
        if (TakesPresses) Screen.ModeSelected(GameModeDefinitionIndex);
        else OnRefused.Raise();
    }

    public void Refresh(bool lockAnimation)
    {
        Title.Value = Mode.Title;
        Description.Value = Mode.Description;
        ModifiersButton.SetActive(Mode.Definition.GameModifiers.Count > 0);
        if (!isShowingProgress) DecideDisplay(lockAnimation);
        Theme.Definition = Mode.Definition;
        Theme.ColoriseElements();
    }

    /// <summary>Opens the mode's special rules above their button, as far as the screen's edges allow.</summary>
    public void ShowModifierPopup()
    {
        ModifiersText.Value = Mode.Definition.ModifierDescription;
        ModifiersPopupTransform.MoveToScreenPoint(ModifiersButton.Rect.ScreenCenter);
        var screen = ModifiersPopup.Rect.Bounds;
        float room = (screen.Width - ModifiersPopupTransform.Size.X) / 2 - RulesMargin;
        ref var place = ref ModifiersPopupTransform.Position;
        place = new(Maths.Clamp(place.X, -room, room), MathF.Max(place.Y, RulesMargin - screen.Height / 2));
        Screen.MenuNavigation.PopupShow(ModifiersPopup);
    }

    /// <summary>Writes down everything that is missing before the mode opens, if it is locked.</summary>
    /// <param name="modifyData">A mode that may open now is stored as open.</param>
    public bool IsLocked(bool modifyData)
    {
        List<string> reasons = [];
        if (Mode.Data.Locked && UnmetRequirement() is { } required)
        {
            int tier = Mode.RequiredGameModeTier - required.StartTier;
            string way = required.IsTopTier(Mode.RequiredGameModeTier - 1)
                ? "ArcadeModeSelect/UnlocksForChampion" : "ArcadeModeSelect/UnlocksAt";
            reasons.Add(Localisation.Format(way, required.Title, tier));
        }
        if (Mode.DescribeMissingCharacters() is { } missing) reasons.Add(missing);
        if (reasons is not [])
        {
            TierToUnlock.Value = string.Join('\n', reasons);
            return true;
        }
        if (modifyData) Unlock();
        return false;
    }

    public void SetLocked(bool locked, bool lockAnimation)
    {
        if (lockAnimation && LockContainer.ActiveSelf != locked) Run(AnimateLock(locked));
        else ShowLock(locked);
    }

    protected override void Created() => Listen(Button.OnClick, OnPressed);

    protected override void WhenEnabled()
    {
        Refresh(lockAnimation: false);
        Localisation.OnLanguageChanged.Add(this, Localize);
    }

    protected override void WhenDisabled()
    {
        Localisation.OnLanguageChanged.Remove(this);
        DestroyTrophies();
        StopAnimations();
    }

    void DecideDisplay(bool lockAnimation)
    {
        var data = Mode.Data;
        if (data.ProgressChange == 0)
        {
            bool opensNow = !lockAnimation && data.Locked && !IsLocked(modifyData: false);
            if (opensNow) ShowLock(true);
            SetDisplay(data.Tier, data.Progress, lockAnimation || opensNow);
            return;
        }

        // A win that promoted is shown as the last trophy of the tier before.
        bool promoted = data.Progress == 0;
        int tier = promoted ? data.Tier - 1 : data.Tier;
        int newTrophy = (promoted ? Mode.GetTierNumLevels(tier) : data.Progress) - data.ProgressChange;
        SetDisplay(tier, newTrophy, lockAnimation: false);
        Run(AnimateProgress(newTrophy));
    }

    void SetDisplay(int tier, int progress, bool lockAnimation)
    {
        bool isTop = Mode.IsTopTier(tier);
        int levels = isTop ? 0 : Mode.GetTierNumLevels(tier);
        Progress.Value = isTop ? "" : Mode.DescribeTier(tier);
        Progress.Owner.Parent!.SetActive(!isTop);
        WinsToAdvance.Value = Mode.DescribeWinsToAdvance(tier, progress);
        TrophyContainer.SetActive(!isTop);
        TrophyCountContainer.SetActive(isTop);
        TrophyCount.Set(Mode.Data.LevelCompleted.Count);
        ShowTrophies(levels, progress);
        SetRewardTierCharacters(tier);
        SetLocked(IsLocked(modifyData: true), lockAnimation);
    }

    void ShowTrophies(int levels, int won)
    {
        while (_trophies.Count < levels) _trophies.Add(Screen.TrophyPrefab.Copy(TrophyContainer).Get<GameModeTrophy>()!);
        foreach (var (level, trophy) in _trophies.Index())
        {
            trophy.Owner.SetActive(level < levels);
            trophy.SetWon(level < won);
        }
    }

    void DestroyTrophies()
    {
        foreach (var trophy in _trophies)
        {
            trophy.Owner.SetActive(false);
            trophy.Owner.Destroy();
        }
        _trophies.Clear();
    }

    /// <summary>Those who can be won now come first; those of later tiers follow greyed out, the furthest first.</summary>
    void SetRewardTierCharacters(int currentTier)
    {
        int tier = IsLocked(modifyData: false) ? -1 : currentTier;
        var available = Mode.Definition.RewardPlayersAt(tier);
        var coming = Mode.RewardTierPlayerIds.Where(row => row.TierAvailableFrom > tier).Reverse().SelectMany(row => row.Players);
        HockeyPlayerData[] characters = [.. available, .. coming];
        foreach (var (slot, card) in ArcadeCharacterCards.Index())
        {
            card.Owner.SetActive(slot < characters.Length);
            if (slot < characters.Length) card.ShowToken(characters[slot], enabled: slot < available.Count);
        }
    }

    /// <summary>The mode that has to be climbed further first. A promotion counts only once its button has shown it.</summary>
    GameMode? UnmetRequirement()
    {
        if (Mode.RequiredGameModeName == "") return null;
        var required = Screen.GameModeController.GetGameMode(Mode.RequiredGameModeName);
        int tier = required.Data.Tier;
        if (required.Data.TierChange) tier += required.Data.ProgressChange > 0 ? -1 : 1;
        return tier < Mode.RequiredGameModeTier - 1 ? required : null;
    }

    /// <summary>The achievement also comes to a player who had turned them off when the mode opened.</summary>
    void Unlock()
    {
        string? achievement = Mode.SaveFileName switch
        {
            "FantasyLeague" => SocialInterface.kFantasy,
            "WorldTour" => SocialInterface.kWorld,
            _ => null,
        };
        if (achievement is not null) SocialServices.PrimaryScoresService?.GetAchievement(achievement).CompleteAchievement();
        if (!Mode.Data.Locked) return;
        Mode.Data.Locked = false;
        Mode.Save();
    }

    void ShowLock(bool locked)
    {
        TakesPresses = !locked;
        LockContainer.SetActive(locked);
        GameModeEnabledContainer.SetActive(!locked);
    }
}

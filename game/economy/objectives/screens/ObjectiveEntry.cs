using static ZazovaZido.Objective;

namespace ZazovaZido;

/// <summary>A row of the <see cref="ObjectivesPopup"/>: a daily objective, or a group of levels to leaf through.</summary>
public sealed class ObjectiveEntry : Component
{
    public enum ButtonType { DailyGo, DailyClaim, LongTermGo, LongTermClaim, LongTermLeftArrow, LongTermRightArrow }

    public required Text Desc;
    public required SceneObject DailyProgressContainer, LongTermProgressContainer;
    public required Text DailyTierText, DailyProgressText, LongTermTierText, LongTermProgressText;
    public required Slider DailyProgressSlider, LongTermProgressSlider;
    public required SceneObject CompletedObject, DailyExpiredObject, LongTermExpiredObject;

    /// <summary>Shown while it waits for a place among those that count.</summary>
    public required SceneObject LockedObject;

    /// <summary>In place of its progress, says when that will be.</summary>
    public required Text LockedText;
    public required Image PackRewardImage;

    /// <summary>For a pack, then for each <see cref="CurrencyCard.CurrencyType"/>. Each is shown by its parent.</summary>
    public required List<Text> RewardsText;
    public required Text StarsText;

    /// <summary>By <see cref="ButtonType"/>.</summary>
    public required List<Button> Buttons;

    ObjectivesPopup? _popup;
    Objective? _objective;
    bool _daily;
    List<Objective> _group = [];

    Objective Shown => _objective ?? throw new InvalidOperationException("The row has not been given an objective.");
    ObjectiveController Controller => _popup!.ObjectiveController;

    public Objective? GetObjective() => _objective;

    /// <param name="objectivesToUnlock">How many must be finished before this one begins.</param>
    public void SetDailyObjective(Objective objective, ObjectivesPopup popup, int objectivesToUnlock)
    {
        _popup = popup;
        _objective = objective;
        _daily = true;
        SetDescription();
        SetDailyProgression();
        LockedText.Value =
            Localisation.Format("ArcadeObjectives/ObjectiveLocked", ObjectiveManager.Highlight, objectivesToUnlock);
        SetReward();
        SetButtons();
    }

    /// <param name="group">Its levels in order, from 0.</param>
    public void SetLongTermObjectives(List<Objective> group, ObjectivesPopup popup)
    {
        _popup = popup;
        _group = group;
        _daily = false;
        RefreshObjective(group.Find(level => level.AwaitsCollection) ?? group.Find(level => level.IsInProgress) ?? group[0]);
    }

    public void RefreshObjective(Objective objective)
    {
        _objective = objective;
        SetDescription();
        SetLongTermProgression();
        SetReward();
        SetButtons();
    }

    public void SetDescription()
    {
        string words = ObjectiveManager.Instance!.Describe(Shown);
        Desc.Value = words is "" ? $"Error {Shown.TargetType}" : WithLevel(words).Replace("{obj_num}", $"{Shown.Target}");
    }

    public void SetDailyProgression()
    {
        bool isLocked = Shown.Status == ObjectiveStatus.Unstarted;
        DailyProgressContainer.SetActive(!isLocked);
        LockedText.Owner.SetActive(isLocked);
        LongTermProgressContainer.SetActive(false);
        DailyTierText.Value = Localisation.Get("Objectives/Progress");
        ShowProgress(DailyProgressText, DailyProgressSlider);
    }

    public void SetLongTermProgression()
    {
        DailyProgressContainer.SetActive(false);
        LockedText.Owner.SetActive(false);
        LongTermProgressContainer.SetActive(true);
        LongTermTierText.Owner.SetActive(_group.Count > 1);
        LongTermTierText.Value =
            WithLevel(Localisation.Get("Objectives/LevelProgress")).Replace("{obj_lvmax}", $"{_group.Count}");
        ShowProgress(LongTermProgressText, LongTermProgressSlider);
    }

    public void SetReward()
    {
        StarsText.Value = $"{Shown.StarLevel}";
        foreach (var text in RewardsText) text.Owner.Parent!.SetActive(false);
        if (Shown.Reward is not { IsEmpty: false } reward) return;
        bool isPack = reward.Type == ObjectiveReward.RewardType.Pack;
        if (isPack) PackRewardImage.Sprite = Controller.PackRewardSprites[(int)reward.PackType];
        var amount = RewardsText[isPack ? 0 : 1 + (int)reward.Currency];
        amount.Value = isPack ? "x1" : reward.CurrencyAmount.GetLocalisedString();
        amount.Owner.Parent!.SetActive(true);
    }

    public void SetButtons()
    {
        CompletedObject.SetActive(Shown.Status == ObjectiveStatus.Collected);
        LockedObject.SetActive(Shown.Status == ObjectiveStatus.Unstarted);
        DailyExpiredObject.SetActive(Shown.Status == ObjectiveStatus.Expired);
        LongTermExpiredObject.SetActive(Shown.Status == ObjectiveStatus.Expired);
        foreach (var (index, button) in Buttons.Index()) button.Owner.SetActive(Offers((ButtonType)index));
    }

    public void GoPressed() => Controller.MenuNavigation?.PopupHideAll();

    public void ClaimPressed()
    {
        if (Shown.Reward is { IsEmpty: true })
        {
            Controller.MenuNavigation?.PopupNavigateForward(_popup!.CompletePopup);
            return;
        }
        Shown.Collect(Controller.PackOpeningScript, Controller.CurrencyReceivedPopup);
        SetButtons();
    }

    public void LeftArrowPressed() => RefreshObjective(_group[(Shown.Level + _group.Count - 1) % _group.Count]);
    public void RightArrowPressed() => RefreshObjective(_group[(Shown.Level + 1) % _group.Count]);

    bool Offers(ButtonType button) => button switch
    {
        ButtonType.DailyClaim or ButtonType.LongTermClaim => Shown.AwaitsCollection,
        ButtonType.LongTermLeftArrow or ButtonType.LongTermRightArrow => !_daily && _group.Count > 1,
        _ => false,
    };

    string WithLevel(string words) => words.Replace("{obj_lv}", $"{Shown.Level + 1}");

    void ShowProgress(Text text, Slider bar)
    {
        text.Value = $"{Shown.Progress}/{Shown.Target}";
        bar.Value = (float)Shown.Progress / Shown.Target;
    }
}

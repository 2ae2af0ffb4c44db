using static ZazovaZido.Objective;

namespace ZazovaZido;

/// <summary>An objective as a row with its stars and its bar, or the heading over the rows of a term.</summary>
public sealed class SeasonPassObjectiveEntry : Component
{
    public enum ButtonType { DailyGo, DailyClaim }

    public static readonly Color UnearnedStarColour = new(0.5f, 0.5f, 0.5f);

    /// <summary>The toggle on its own object shows the title while it is on, and else the locked text.</summary>
    public required Text Title, LockedText;

    /// <summary>A heading has none of these.</summary>
    public Text? ProgressText;
    public Slider? ProgressSlider;
    public List<SceneObject> Stars = [];
    public Image? Background;
    public SceneObject? CompleteObject;
    public Color CollectedStarColour = Color.White;

    ArcadeObjectiveCompletePopup? _popup;
    Objective? _objective;
    Action? _localizeAction;

    public Objective? GetObjective() => _objective;

    /// <param name="popup">Is told when the highlight has been played.</param>
    /// <param name="objectivesToUnlock">How many must be finished before this one begins.</param>
    public void SetObjective(Objective? objective, ArcadeObjectiveCompletePopup? popup = null, int objectivesToUnlock = 0,
        bool resetStarColour = false)
    {
        _objective = objective;
        _popup = popup;
        CompleteObject?.SetActive(false);
        if (objective is null) return;
        _localizeAction = () =>
        {
            SetDescription(objective, resetStarColour);
            LockedText.Value = objective.Status == ObjectiveStatus.Expired
                ? Localisation.Get("ArcadeObjectives/ObjectiveExpired")
                : Localisation.Format("ArcadeObjectives/ObjectiveLocked", ObjectiveManager.Highlight, objectivesToUnlock);
        };
        Localize();
        RefreshObjective(objective);
        if (SeasonPassController.Instance?.CurrentSeasonPass is { } season) Background?.Color = season.Colours.Backgrounds;
        Owner.Get<Toggle>()?.Set(objective.IsInProgress || objective.IsCompleted());
    }

    /// <summary>Draws only its progress.</summary>
    public void RefreshObjective(Objective objective)
    {
        _objective = objective;
        ProgressText?.Value = $"{Math.Min(objective.Progress, objective.Target)}/{objective.Target}";
        ProgressSlider?.Value = (float)objective.Progress / objective.Target;
        if (objective.Status == ObjectiveStatus.Collected) CompleteObject?.SetActive(true);
    }

    /// <param name="term">Counted from 1.</param>
    public void SetTerm(int term)
    {
        _localizeAction = () => SetTerm(term);
        Title.Value = Localisation.Format("ArcadeSeason/WeekX", term);
        LockedText.Value = Title.Value;
    }

    public void ResetScale()
    {
        Owner.Rect.Scale = Vector2.One;
        foreach (var child in Owner.Children) child.Rect.Scale = Vector2.One;
    }

    /// <summary>Hides it, and undoes what its highlight has done to it.</summary>
    public void PutAway()
    {
        Owner.Get<Animator>()?.Enabled = false;
        ResetScale();
        Owner.SetActive(false);
    }

    public void PlayHighlight() => Owner.Get<Animator>()?.Enabled = true;
    public void OnObjectiveAnimationComplete() => _popup?.OnObjectiveAnimationComplete(this);
    public void Localize() => _localizeAction?.Invoke();

    protected override void WhenEnabled() => Localisation.OnLanguageChanged.Add(this, Localize);
    protected override void WhenDisabled() => Localisation.OnLanguageChanged.Remove(this);

    void SetDescription(Objective objective, bool resetStarColour)
    {
        Title.Value = ObjectiveManager.Instance!.Describe(objective);
        foreach (var (index, star) in Stars.Index())
        {
            star.SetActive(index < objective.StarLevel);
            var image = star.Below<Image>(includeInactive: true)!;

            // In a popup, the highlight lights them.
            if (objective.Status != ObjectiveStatus.Collected || _popup is not null) image.Color = UnearnedStarColour;
            else if (resetStarColour) image.Color = CollectedStarColour;
        }
    }
}

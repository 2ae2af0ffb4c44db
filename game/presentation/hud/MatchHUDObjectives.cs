using static ZazovaZido.Objective;

namespace ZazovaZido;

/// <summary>
/// Drops the day's objectives down before a faceoff, and again the moment that one is met. It counts on copies: the real
/// ones are counted after the match.
/// </summary>
public sealed class MatchHUDObjectives : MatchHUDPanel
{
    public const string kShowMatchState = StatePaths.PrepareFaceoff, kHideMatchState = StatePaths.Faceoff;
    public const string kDropdownAnimatorState = "HudObjectivesDown", kDropdownIdleAnimatorState = "HUDObjectivesIdle";
    public const string kDropdownReverseAnimatorState = "HUDObjectivesUp";

    const float SpaceBelowBanner = 12;

    public required Animator Dropdown;

    /// <summary>One stands over the whole list, the other over what has just been completed.</summary>
    public required SceneObject ListHeading, CompletedHeading;

    /// <summary>What drops down.</summary>
    public required UiRect Sheet;

    List<Objective> objectives = [];
    List<SeasonPassObjectiveEntry> rows = [];
    UiRect[] banners = [];
    float highestTop;
    bool hasCompleted;
    ScoredGoalInfo? uncounted;

    public void ShowMenu() => DropDown(completedOnly: false);
    public void OnPlayMatchPressed() => HideMenu();

    public void HideMenu()
    {
        if (Dropdown.CurrentPath() == kDropdownIdleAnimatorState) Dropdown.Play(kDropdownReverseAnimatorState);
    }

    /// <summary>The rows come in pairs, of which the second is used. A completed objective is announced once.</summary>
    public void UpdateObjectiveDisplay(bool completedOnly)
    {
        ListHeading.SetActive(!completedOnly);
        CompletedHeading.SetActive(completedOnly);
        foreach (var (position, row) in rows.Index())
        {
            row.PutAway();
            if (int.IsEvenInteger(position)) continue;
            var objective = objectives.ElementAtOrDefault(position / 2);
            bool isShown = objective is not null && (!completedOnly || objective.AwaitsCollection);
            if (objective is { AwaitsCollection: true }) objective.Status = ObjectiveStatus.Collected;
            row.SetObjective(objective, resetStarColour: true);
            row.Owner.SetActive(isShown);
        }
    }

    public void CheckPlayerObjectives(Player? player, ObjectiveType type)
    {
        if (player is null || player.team != Match.HumanTeam) return;
        foreach (var objective in objectives)
        {
            bool counts = objective.IsInProgress && objective.TargetType == type
                && objective.IsPlayerValidSubType(player) && objective.IsValidSubType(Match);
            if (counts) hasCompleted |= objective.IncrementProgressAndCheckIfTargetReached();
        }
    }

    protected override void Connect()
    {
        if (SeasonPassController.Instance?.CurrentSeasonPassEntry is null || !ObjectiveManager.TracksDailyObjectives) return;
        var daily = ObjectiveManager.Instance!.Data.Daily;
        objectives = [.. daily.Where(CanBeMet).Select(objective => objective.WorkingCopy())];
        if (objectives is []) return;
        rows = Owner.AllBelow<SeasonPassObjectiveEntry>(includeInactive: true);
        var messages = Root.Messenger.Owner.AllBelow<MatchHUDMessageHandler>(includeInactive: true);
        banners = [.. messages.Select(handler => handler.AtTop?.Rect).OfType<UiRect>()];
        highestTop = Sheet.Position.Y;
        Show();

        OnEnter(kShowMatchState, ShowMenu);
        OnEnter(kHideMatchState, HideMenu);
        Listen(Match.StateManager.goalKeeping.OnGoalScored, goal => uncounted = goal);
        foreach (var type in objectives.Select(objective => objective.TargetType).Distinct()) Follow(type);
    }

    protected override void Step()
    {
        if (uncounted is not null) CountGoal(uncounted);
        uncounted = null;
        if (hasCompleted) DropDown(completedOnly: true);
        hasCompleted = false;
        KeepBelowBanners();
    }

    void Follow(ObjectiveType type)
    {
        switch (type)
        {
            // The first three are decided when the match is over, and CountGoal counts the others.
            case ObjectiveType.PlayMatches or ObjectiveType.WinMatches or ObjectiveType.DailyListComplete:
            case ObjectiveType.ScoreGoals or ObjectiveType.PowerShotGoals or ObjectiveType.RegularShotGoals:
                break;
            case ObjectiveType.UseAbility:
                Listen(Match.OnSpecialAbilityStart, start => CheckPlayerObjectives(start.Player, type));
                break;
            case ObjectiveType.PokeCheckSuccess:
                Listen(Match.OnPokeCheckSucceeded, (checker, _) => CheckPlayerObjectives(checker, type));
                break;
            case ObjectiveType.BodyCheck:
                Listen(Match.OnBodyCheckHitInRange, (checker, _) => CheckPlayerObjectives(checker, type));
                break;
            case ObjectiveType.KnockDown:
                Listen(Match.OnEnergyEmptied, (_, source) => CheckPlayerObjectives(source, type));
                break;
            case ObjectiveType.SmashTheRink:
                Listen(Match.OnGlassShattered, player => CheckPlayerObjectives(player, type));
                break;
            default:
                Log.Error($"The objectives shown in a match don't follow {type}.");
                break;
        }
    }

    /// <summary>A club's players have no powers and are nobody of the cast, and a league match is on no ladder.</summary>
    bool CanBeMet(Objective objective) => objective.IsInProgress
        && (MatchLoader.Instance is not { WasLeagueMatch: true } || !objective.NeedsPower && objective.IsValidSubType(Match));

    /// <summary>
    /// The referee's banner hangs in the same corner, and unless the screen is wide, a goal's reaches into it. Once below one,
    /// the sheet stays there until it drops anew.
    /// </summary>
    void KeepBelowBanners()
    {
        foreach (var banner in banners)
        {
            if (banner.ActiveAndEnabled && IsAbove(banner))
                Sheet.Position.Y = highestTop - banner.Bounds.Height - SpaceBelowBanner;
        }
    }

    /// <summary>Counts the places at which both come to rest, however they enter.</summary>
    bool IsAbove(UiRect banner)
    {
        banner.LayOutNow();
        Sheet.LayOutNow();
        float apart = banner.LocalPosition.X + banner.Bounds.Center.X - Sheet.LocalPosition.X - Sheet.Bounds.Center.X;
        return MathF.Abs(apart) < (banner.Bounds.Width + Sheet.Bounds.Width) / 2;
    }

    void DropDown(bool completedOnly)
    {
        UpdateObjectiveDisplay(completedOnly);
        Sheet.Position.Y = highestTop;
        Dropdown.Play(kDropdownAnimatorState);
    }

    /// <summary>
    /// Nothing may be cheered here that won't count after the match, such as an own goal or one in a shootout. So the score
    /// sheet is asked, which may hear of a goal later than this panel does.
    /// </summary>
    void CountGoal(ScoredGoalInfo goal)
    {
        if (goal.OwnGoal || Clock.InShootout || goal.ScoringPlayer is not { team: var team }) return;
        if (Match.MatchStats.ScoringShotsOf(team).LastOrDefault() is not { ShotType: var shot }) return;
        CheckPlayerObjectives(goal.ScoringPlayer, ObjectiveType.ScoreGoals);
        if (IsRegularShot(shot)) CheckPlayerObjectives(goal.ScoringPlayer, ObjectiveType.RegularShotGoals);
        if (IsPowerShot(shot)) CheckPlayerObjectives(goal.ScoringPlayer, ObjectiveType.PowerShotGoals);
    }
}

using static ZazovaZido.TutorialConstants;

namespace ZazovaZido;

/// <summary>The map of the active mode's ladder, on which the next opponent is chosen.</summary>
public sealed partial class ArcadeLevelProgression : OpponentScreen
{
    /// <summary>Opponents who are closer than this in x stand in one column.</summary>
    const float SameColumn = 10;

    public required Text ModeName, InfoText;

    /// <summary>Lies behind the map.</summary>
    public required Button PopoutCloseButton;
    public required Template OpponentFlyoutPrefab, BossOpponentFlyoutPrefab, TutorialArrowPrefab;
    public float FlyoutLeftPadding = 23, ScrollSlideDuration = 1.5f, ScrollXOffset = 200;

    /// <summary>Bosses can be played again.</summary>
    public bool DebugBossAccess;

    ArcadeLevelProgressionLevel? chosen;

    /// <summary>His panel was open when the player went on to another menu, such as the energy store.</summary>
    GameMode.OpponentInfo? leftOpen;
    SceneObject? _tutorialArrow;

    public ArcadeLevelProgressionFlyout? Flyout { get; private set; }

    /// <summary>The one at whom the newcomer's arrow points.</summary>
    public SceneObject? SuggestedOpponent => _tutorialArrow?.Parent;

    ScrollView Scroll => field ??= ScrollView.Around(ContentContainer)!;

    public void OnLevelPressed(int index, bool boss)
    {
        var level = boss ? _bossEntries.Find(entry => entry.Index == index)! : _opponentEntries[index];
        if (boss && level.Complete && !DebugBossAccess) return;
        Choose(level);
        OpenFlyout(level, ScrollSlideDuration);
        NoteChoiceForTutorial();
        _tutorialArrow?.DestroyNow();
        _tutorialArrow = null;
    }

    public void OnHideFlyoutPressed()
    {
        chosen?.Button.Select();
        ForgetChoice();
    }

    public void OnBackPressed() => MenuNavigation.NavigateBack();

    public override void OnPlayPressed()
    {
        // Where no guidance notes it, the first match from the map ends the newcomer's arrow.
        if (!BaseTutorial.AreOn) Club.NoteTutorialEvent(kOpponentSelectPlay);
        base.OnPlayPressed();
    }

    public override void Localize()
    {
        base.Localize();
        ModeName.Value = Mode.Title;
        InfoText.Value = Mode.DescribeWinsToAdvance(Mode.Data.Tier, Mode.Data.Progress);
        LocalizeMap();
        if (Flyout is not null && chosen is not null) PopulateFlyout(Flyout.Panel, InfoOf(chosen), chosen.Boss);
    }

    protected override void Created()
    {
        base.Created();
        Listen(PopoutCloseButton.OnClick, OnHideFlyoutPressed);
    }

    protected override void ShowOpponents()
    {
        ForgetChoice();
        Mode.GenerateProgressionTree();
        ContentContainer.Rect.Position = Vector2.Zero;
        if ((Generate() ?? LeftOpen()) is { } asked)
        {
            SelectButton(asked, showPopout: true);

            // The panel has opened by itself, with the keys on PLAY, and a boss can be played only once.
            if (asked.Boss) UiInput.Current.LetRead();
        }
        else if (Club.Tutorials.HasEventFired(kOpponentSelectPlay)) SelectButton(LikelyOpponent(), showPopout: false);
        else GuideNewcomer();
    }

    protected override void Step()
    {
        if (chosen is { Button.IsSelected: true } && Flyout is not null) OnHideFlyoutPressed();
        if (UITutorialHighlighter.IsAnyOn || !MenuNavigation.TakeBackKey(Owner)) return;
        if (Flyout is null) OnBackPressed();
        else OnHideFlyoutPressed();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        bool comesBack = MenuNavigation.LastOperation == MenuNavigation.NavigationType.Forwards;
        leftOpen = comesBack && Flyout is not null ? InfoOf(chosen!) : null;
        ForgetChoice();
        DestroyObjects();
        _tutorialArrow = null;
    }

    ArcadeLevelProgressionLevel? LeftOpen() => leftOpen is null ? null : _opponentEntries.Concat(_bossEntries)
        .FirstOrDefault(level => level.Button.Interactable && InfoOf(level) == leftOpen);

    /// <summary>The last of a column is its weakest: the coach lets him choose nobody else.</summary>
    void GuideNewcomer()
    {
        var weakest = LastAccessible();
        _tutorialArrow = TutorialArrowPrefab.Copy(weakest.Owner);
        SelectButton(weakest, showPopout: false);
    }

    /// <summary>
    /// The one who was not beaten last time, or else the next one on from there. After a match against one who had been beaten
    /// before, that could be somebody on a level that is long won: then it is one who leads up the ladder.
    /// </summary>
    ArcadeLevelProgressionLevel LikelyOpponent()
    {
        if (_bossEntries.Find(boss => boss.Index == Mode.Data.LastPlayedBossIndex) is { Complete: false } quit) return quit;
        var last = Mode.Data.LastPlayedOffLadder ? null : _opponentEntries.ElementAtOrDefault(Mode.Data.LastPlayedOpponentIndex);
        if (last is null) return LastAccessible();
        if (last is { Accessible: true, Complete: false }) return last;
        var next = last.Complete ? _opponentEntries.Find(IsOpenAndFurtherOn) : null;
        if (Mode.Data.LastPlayedAgain) next = FirstOpenOfNextLevel() ?? next;
        return next ?? FirstOpenOfNextLevel() ?? LastAccessible();

        bool IsOpenAndFurtherOn(ArcadeLevelProgressionLevel level) =>
            level is { Accessible: true, Complete: false } && level.Place.X > last.Place.X + SameColumn;
    }

    ArcadeLevelProgressionLevel LastAccessible() => _opponentEntries.Last(level => level.Accessible);

    ArcadeLevelProgressionLevel? FirstOpenOfNextLevel()
    {
        int next = Mode.Data.LevelCompleted.IndexOf(false);
        return _opponentEntries.Find(level => level.Accessible && InfoOf(level).ProgressionLevel == next);
    }

    /// <summary>Chooses for the player, and has the map stand there from the first frame.</summary>
    void SelectButton(ArcadeLevelProgressionLevel level, bool showPopout)
    {
        Choose(level);
        level.Button.Select();
        if (showPopout) OpenFlyout(level, seconds: 0);
        else FocusOnLevel(level.Owner, seconds: 0, FlyoutLeftPadding - ScrollXOffset);
    }

    void Choose(ArcadeLevelProgressionLevel level)
    {
        ForgetChoice();
        chosen = level;
        level.StartAnimator();
        if (level.Boss) Mode.ChooseBoss(level.Index);
        else Mode.ChooseLadderOpponent(level.Index);
        MatchLoader.Instance?.MatchPlayed = false;
        PlayButton.Owner.SetActive(true);
    }

    void ForgetChoice()
    {
        chosen?.StopAnimator();
        chosen = null;
        Flyout?.Owner.SetActive(false);
        Flyout?.Owner.Destroy();
        Flyout = null;
        PopoutCloseButton.Interactable = false;
        LeadKeysBackTo(null);
        PlayButton.Owner.SetActive(false);
    }

    void OpenFlyout(ArcadeLevelProgressionLevel level, float seconds)
    {
        var prefab = level.Boss ? BossOpponentFlyoutPrefab : OpponentFlyoutPrefab;
        Flyout = Put<ArcadeLevelProgressionFlyout>(prefab, level.Place.X + FlyoutLeftPadding, 0);
        PopulateFlyout(Flyout.Panel, InfoOf(level), level.Boss);
        Flyout.PointAt(level.Place.Y);
        PopoutCloseButton.Interactable = true;
        PlayButton.Select();
        LeadKeysBackTo(level.Button);
        FocusOnLevel(Flyout.Owner, seconds);
    }

    /// <summary>A panel hides a part of the map. Any direction leads from it to the one it is about, and closes it.</summary>
    void LeadKeysBackTo(Button? level)
    {
        foreach (var widget in ContentContainer.AllBelow<Widget>()) widget.Selectable = level is null;
        PlayButton.ToLeft = PlayButton.ToRight = PlayButton.ToUp = PlayButton.ToDown = level;
    }

    void PopulateFlyout(OpponentPanel panel, GameMode.OpponentInfo opponent, bool boss)
    {
        var team = Mode.TeamOf(opponent);
        panel.SetOpponentInfo(opponent, team, ColourOf(opponent));
        panel.SetCharacterCardInfo(opponent, team);
        panel.SetRewardInfo(boss ? opponent.Rewards : opponent.Cards);
        if (!boss) OverallRatingText.Color = ColourOf(opponent);
    }

    /// <summary>Only ever scrolls onwards.</summary>
    void FocusOnLevel(SceneObject target, float seconds, float beyond = 0)
    {
        StopRoutines();
        var position = Scroll.PositionThatCentres(target.Rect, -beyond);
        if (position.X < Scroll.Content.Position.X) Run(Scroll.FocusOnPositionAnimated(position, seconds));
    }

    static GameMode.OpponentInfo InfoOf(ArcadeLevelProgressionLevel level) =>
        (level.Boss ? Mode.Data.Bosses : Mode.Data.ProgressionOpponents)[level.Index];
}

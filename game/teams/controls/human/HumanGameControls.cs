using TollmarkGameControls;

namespace ZazovaZido;

/// <summary>
/// Turns the controls into hockey for the human's team: which panels are live, whom he steers, and what each action does.
/// Its object is off during a pause.
/// </summary>
public sealed partial class HumanGameControls : MatchObserver
{
    public enum InputMode { None, InPlay, Faceoff, ShootoutShooter, MenuFlow, Replay }

    public bool UseSprintLayouts = true, DisableSpecialAbility, ShowChargeShotTip;
    public Color PossessionCircleTint = Color.White, NonPossessionCircleTint = Color.White, TeamCircleTint = Color.White;
    public required Template OffscreenPlayerMarkerPrefab;

    /// <summary>Panels that a tutorial puts in the place of the usual ones.</summary>
    public string? NonPossessionOverrideLayout, PossessionOverrideLayout;
    public required SpecialButton SpecialButton;

    /// <summary>One for each ability group.</summary>
    public required Sprite[] SpecialAbilityGroupSprites;

    public readonly Event OnHumanControlledPlayerChange = new();
    public readonly Event OnActionTriggeredPass = new(), OnActionTriggeredShoot = new(), OnActionTriggeredSpecial = new();
    public readonly Event OnActionTriggeredPokeCheckChaseStart = new(), OnActionTriggeredPokeCheckChaseEnd = new();
    public readonly Event OnActionTriggeredBodyCheckChaseStart = new(), OnActionTriggeredBodyCheckChaseEnd = new();

    Team? humanTeam;
    HumanChase chase = null!;
    PressIntent presses = null!;

    public override Match Match
    {
        get => base.Match;
        set
        {
            StopListening();
            base.Match = value;
            humanTeam = value.HumanTeam;
        }
    }

    public GameControls GameControls { get; private set; } = null!;
    public HumanController HumanController { get; private set; } = null!;
    public InputMode Mode { get; private set; }

    Team Team => humanTeam!;
    Player? Controlled => HumanController.ControlledPlayer;
    TimeKeeping Clock => Match.StateManager.timeKeeping;

    public void EnableActions(string panel) => GameControls.EnableButtonPanel(panel);
    public void DisableActions(string panel) => GameControls.DisableButtonPanel(panel);
    public void SetVisibleActions(string panel, bool visible) => GameControls.SetButtonPanelVisible(panel, visible);
    public void DisableAll() => GameControls.DisableAll();
    public void EnableJoypad(string joypad) => GameControls.EnableJoypad(joypad);
    public bool ActionTriggered(string action) => GameControls.IsActionTriggered(action);

    public void SetEnabledActions(string panel, bool enabled)
    {
        if (enabled) EnableActions(panel);
        else DisableActions(panel);
    }

    /// <summary>While the match is in this state, all one can do is skip it.</summary>
    public void AddMenuFlowState(string stateName) => Follow(stateName, EnableMenuFlow, DisableMenuFlow);

    public void EnableMenuFlow()
    {
        ChangeMode(InputMode.MenuFlow);
        EnableActions(PanelNames.Flow);
        EnableActions(PanelNames.Anywhere);
    }

    public void DisableMenuFlow() => ChangeMode(InputMode.None);

    protected override void Created()
    {
        GameControls = Owner.Get<GameControls>()!;
        HumanController = Owner.Get<HumanController>()!;
        offscreenMarker = World.Spawn(OffscreenPlayerMarkerPrefab.Build().Inactive()).Get<ObjectHighlighter>()!;
        AddMenuFlowState(StatePaths.Intro);
        AddMenuFlowState(StatePaths.PrepareFaceoff);
        AddMenuFlowState(StatePaths.StopPlayGoal);
        AddMenuFlowState(StatePaths.PostGoalTimelineCelebration);
        Follow(StatePaths.Replay, OnStartReplay, DisableMenuFlow);
        AddMenuFlowState(StatePaths.Rewind);
        AddMenuFlowState(StatePaths.ShootoutCelebrate);
        FollowEnding();
        if (humanTeam is not null) FollowPlay();
    }

    protected override void Started() => GameControls.Resume();

    protected override void Step()
    {
        // Who only watches may still skip.
        if (Mode == InputMode.MenuFlow && ActionTriggered(ActionNames.Skip)) Match.StateManager.Skip(true);
        else if (Mode == InputMode.Replay) UpdateReplay();
        else if (Mode == InputMode.InPlay) UpdateInputModeInPlay();
        else if (Mode == InputMode.Faceoff && ActionTriggered(ActionNames.FaceoffTakePuck)) Team.OnFaceoffTakePuck.Raise();
        else if (Mode == InputMode.ShootoutShooter && (Team.teamAI.possession || Match.BossShootout)) UpdateInPossession();

        if (humanTeam is not null && Mode != InputMode.None) UpdateTeamPlayerHighlights(Mode == InputMode.InPlay);
    }

    protected override void Destroyed() => offscreenMarker.Owner.Destroy();

    void FollowPlay()
    {
        chase = new(Team, HumanController);
        presses = new(this, Team);
        Follow(StatePaths.Faceoff, OnFaceoff);
        Follow(StatePaths.InPlay, OnStartPlay);
        Follow(StatePaths.OutOfPlay, OnStopPlay);
        Follow(StatePaths.EndPeriod, OnStopPlay);
        Follow(StatePaths.ShootoutSkateOn, OnStartShootoutSkateOn);
        Follow(StatePaths.ShootoutInPlay, OnStartShootout);
        Follow(StatePaths.ShootoutEndPlay, OnStopPlay);
        Listen(Match.OnShootoutMinigameStart, _ => GameControls.SuspendPolling = true);
        Listen(Match.OnShootoutMinigameEnd, () => GameControls.SuspendPolling = false);
        FollowCooldowns();
    }

    /// <summary>A match's end is short, unless it becomes a cut-scene.</summary>
    void FollowEnding()
    {
        if (Match.StateManager.StateMachine[StatePaths.EndPeriod] is not MatchStateComposite ending) return;
        if (ending.GetCompositeState<MatchStateCelebration>() is not { } celebration) return;
        Listen(celebration.OnPostMatchTimelineStart, EnableMenuFlow);
        Listen(ending.OnExitState, DisableMenuFlow);
    }

    /// <summary>Not every kind of match has every state.</summary>
    void Follow(string stateName, Action entered, Action? left = null)
    {
        if (Match.StateManager.StateMachine[stateName] is not { } state) return;
        Listen(state.OnEnterState, entered);
        if (left is not null) Listen(state.OnExitState, left);
    }

    void ChangeMode(InputMode mode)
    {
        Mode = mode;
        DisableAll();
    }

    void OnFaceoff()
    {
        ChangeMode(InputMode.Faceoff);
        EnableActions(PanelNames.Faceoff);
    }

    void OnStartPlay()
    {
        if (Mode is InputMode.InPlay or InputMode.ShootoutShooter) return;
        if (Team.teamAI.possession) SelectPlayer(Match.PossessionPlayer);
        else SelectPlayer(chase.ChooseAnew());
        ChangeMode(Match.BossShootout ? InputMode.ShootoutShooter : InputMode.InPlay);
        EnableJoypad(PanelNames.Movement);
        presses.BeginPlay();
    }

    // The release of a check button comes when nobody reads it any more, so the chase is ended here.
    void OnStopPlay()
    {
        SelectPlayer(null);
        chase.End();
        ChangeMode(InputMode.None);
    }

    void OnStartShootoutSkateOn()
    {
        ChangeMode(InputMode.ShootoutShooter);
        Run(GiveShooterHisStick());
    }

    IEnumerator<Wait> GiveShooterHisStick()
    {
        yield return Wait.NextFrame;
        if (Match.ShootingTeam == Team) EnableJoypad(PanelNames.Movement);
    }

    void OnStartShootout()
    {
        if (Match.ShootingTeam != Team) return;

        // He has had it since he skated on, unless the game was paused at that moment.
        EnableJoypad(PanelNames.Movement);
        EnableActions(PanelNames.PossessionShootout);
        EnableActions(PanelNames.Sprint);
    }

    void OnStartReplay()
    {
        Mode = InputMode.Replay;
        EnableActions(PanelNames.Replay);
        EnableActions(PanelNames.Anywhere);
    }

    void UpdateReplay()
    {
        if (ActionTriggered(ActionNames.ReplaySwitchCamera))
            Match.StateManager.StateMachine.GetState<MatchStateReplay>(StatePaths.Replay)?.SwitchCamera();
        else if (ActionTriggered(ActionNames.ReplaySkip) || ActionTriggered(ActionNames.Skip)) Match.StateManager.Skip(true);
    }
}

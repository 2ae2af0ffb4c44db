/*
 * Takes a championship of one kind from stored or new progress through team choice, set-up and its
 * rounds to its deletion. The one in play is held by the shared ChampionshipManager, while Current
 * is what this component loaded or started; the two can differ until OnMagicButtonClicked copies
 * Current over. Enabling the component loads, OnModeClicked resumes or begins, and SetTeamSelected
 * builds and saves. Results entered by hand go through Enter, which also advances the round.
 */
using static Championship.ChampConstants;

namespace Championship;

/// <summary>Loads or starts a championship of one kind and moves it on; developers can enter results through it.</summary>
public abstract class ChampionshipRunner<TChampionship> : Component where TChampionship : ChampionshipBase
{
    /// <summary>A championship, and the screens that go with it.</summary>
    public sealed class ButtonSettings
    {
        public ChampionshipData? TournamentData;

        /// <summary>Without a screen to choose on, the user gets the first team.</summary>
        public SceneObject? HubMenu, TeamSelectionMenu;
    }

    /// <summary>
    /// Reaches OnSceneLoadedEvent as a plain number, 1 to 3; another one, such as 0, enters no
    /// result and leaves the round as it is.
    /// </summary>
    enum ExitCode { Win = 1, Lose, Draw }

    const int FirstTeam = 1;

    public ButtonSettings Mode = new();

    /// <summary>The one that has been loaded or started.</summary>
    public TChampionship? Current { get; protected set; }

    /// <summary>
    /// Kept by the manager, so runners of different kinds see the same one. Without a manager it
    /// reads as null, and setting it does nothing.
    /// </summary>
    protected static ChampionshipBase? Active
    {
        get => ChampionshipManager.Instance?.ActiveChampionship;
        set => ChampionshipManager.Instance?.ActiveChampionship = value;
    }

    /// <summary>
    /// Prepares a new game up to the choice of team: kTeamIdRandom stands until SetTeamSelected
    /// gives the real id.
    /// </summary>
    public static void InitializeChampionship(ChampionshipBase champ)
    {
        champ.SetDefaults();
        champ.SetChampMode(isNewGame: true);
        champ.SetUserTeamId(kTeamIdRandom);
    }

    public static void SetTournamentSelected(ChampionshipData definition)
    {
        Active = definition.CreateChampionship();
        Active.Load();
        InitializeChampionship(Active);
    }

    public static void OnNoChampionshipClicked()
    {
        Active = null;
        Log.Info("Single Match mode");
    }

    /// <summary>One that is being played goes before the stored one.</summary>
    public virtual void LoadTournaments()
    {
        var stored = Mode.TournamentData?.CreateChampionship() as TChampionship;
        // Stored progress must load before anything becomes Current, even when a championship is
        // active. An active one of another kind fails the cast, and the stored one is used.
        Current = stored?.Load() == true ? Active as TChampionship ?? stored : null;
        Current?.MatchPrepare();
    }

    public void OnModeClicked(ButtonSettings? modeSettings)
    {
        if (modeSettings?.TournamentData is not { } definition)
        {
            Log.Info("Definition not found");
            return;
        }
        var championship = definition.CreateChampionship();
        Active = championship;
        Current = championship as TChampionship;
        // Loading comes before the defaults, which are set just when nothing was stored and so
        // cannot overwrite progress. One that was stored but has not started goes to team
        // selection.
        bool isStored = championship.Load();
        if (!isStored) InitializeChampionship(championship);
        if (isStored && championship.HasChampionshipStarted()) Resume(championship);
        else GoToTeamSelect(modeSettings.TeamSelectionMenu);
    }

    public void GoToTeamSelect(SceneObject? teamSelectMenu)
    {
        if (teamSelectMenu is not null) teamSelectMenu.SetActive(true);
        else SetTeamSelected(FirstTeam, NoTeam);
    }

    public void SetTeamSelected(int teamId, int playNowOpponentTeamId)
    {
        if (Active is not { } championship) return;
        // The ids go in before SetupChampionship, which chooses the teams and builds the fixtures
        // from them. NoTeam leaves the opponent open.
        championship.SetUserTeamId(teamId);
        if (playNowOpponentTeamId != NoTeam) championship.SetPlayNowOpponentTeamId(playNowOpponentTeamId);
        SetUpAndGoToHub(championship);
    }

    public void OnTournamentPlayClicked()
    {
        if (Active is not { } championship) return;
        // A stage without a match has nothing to play, so the click moves straight on.
        if (championship.IsNonMatchStage()) AdvanceTournament();
        else GoIntoGame();
    }

    public virtual void GoIntoGame() { }

    public void AdvanceTournament()
    {
        // The manager does nothing with an ended championship, so going on from one clears it away
        // here.
        if (Active?.HasChampionshipEnded() == true) OnQuitClick();
        else ChampionshipManager.Instance?.AdvanceTournament();
    }

    /// <summary>Deletes the championship's progress.</summary>
    public void OnQuitClick()
    {
        if (Active is not { } championship) return;
        // Deletion comes before LoadTournaments, which would otherwise find the stored progress
        // and make it Current again.
        championship.Delete();
        Active = null;
        LoadTournaments();
    }

    /// <summary>Does whatever comes next: starts, wins, advances or quits.</summary>
    public void OnMagicButtonClicked()
    {
        Log.Info("Magic button clicked.");
        // The steps act on Active, so it must be the championship that the switch examines. The
        // ended case is tested before the non-match stage because, by default, an ended
        // championship counts as both.
        Active = Current;
        (string Name, Action Take) step = Current switch
        {
            null => ("Start", () => OnModeClicked(Mode)),
            _ when Current.HasChampionshipEnded() => ("Quit", OnQuitClick),
            _ when Current.IsNonMatchStage() => ("Advance", AdvanceTournament),
            _ => ("Win", OnWinClicked),
        };
        Log.Info(step.Name);
        step.Take();
    }

    public virtual void OnWinClicked() => Win();
    public void OnLoseClicked() => Enter(new(0, 1), ifRefused: new(0, 2));
    /// <summary>
    /// Where a draw is refused, the user wins by 2 to 1 instead.
    /// </summary>
    public void OnDrawClicked() => Enter(new(1, 1), ifRefused: new(2, 1));
    public void OnHomeWinClicked() => WinFor(home: true);
    public void OnAwayWinClicked() => WinFor(home: false);

    public void OnSceneLoadedEvent(int exitCode)
    {
        switch ((ExitCode)exitCode)
        {
            case ExitCode.Win: OnWinClicked(); break;
            case ExitCode.Lose: OnLoseClicked(); break;
            case ExitCode.Draw: OnDrawClicked(); break;
        }
    }

    protected override void WhenEnabled() => LoadTournaments();

    protected virtual void Resume(ChampionshipBase championship)
    {
        Log.Info("Loaded. Your team: " + ChampionshipManager.GetTeamName(championship.GetUserTeamId()));
        championship.MatchPrepare();
    }

    void SetUpAndGoToHub(ChampionshipBase championship)
    {
        championship.SetupChampionship();
        championship.MatchPrepare();
        // Saved last, so that the stored state already has its teams and its prepared first round.
        championship.Save();
        if (Mode.HubMenu is { } hub) hub.SetActive(true);
        else Log.Info("Hub");
    }

    void Win() => Enter(new(1, 0), ifRefused: new(2, 0));

    void WinFor(bool home)
    {
        // A user at home wins when home is true, one playing away when it is false. Without a
        // user's fixture the comparison fails, and Enter then merely advances.
        if (Active?.GetUserFixture()?.IsMatchFirstTeamYours() == home) Win();
        else OnLoseClicked();
    }

    void Enter(MatchUserResult result, MatchUserResult ifRefused)
    {
        // The second result overwrites the scores of the refused one: if 1 to 0 would leave a tie
        // level over its legs, 2 to 0 can settle it. The round advances whatever the second answer
        // is.
        if (Active?.GetUserFixture() is { } fixture && !fixture.SetYourMatchResult(result)) fixture.SetYourMatchResult(ifRefused);
        AdvanceTournament();
    }
}

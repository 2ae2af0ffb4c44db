using Nimbar.Social;
using static ZazovaZido.PlayerCollectionController;

namespace ZazovaZido;

/// <summary>The screen on which the user picks the active mode's three skaters from the characters that it allows.</summary>
public sealed partial class ArcadeTeamSelect : Component
{
    /// <summary>The goalie comes before the skaters of a squad.</summary>
    const int FirstSkater = 1;

    public required MenuNavigation MenuNavigation;
    public required MenuPlayerGenerator MenuPlayerGenerator;
    public required SceneObject ArcadePlayerUpgrade;
    public required GameModeController GameModeController;
    public required SceneObject PlayersContainer;
    public required Template ArcadeRosterCharacterPrefab;
    public required Text OverallRatingText, GameModeRestrictions;

    /// <summary>The first is shown with a full squad, and the second says why it is missing.</summary>
    public required SceneObject ContinueButton, IncompleteNotice;
    public required LineUpSpot[] LineupContainers;
    public required AudioSource PickSound, DropSound;

    readonly List<ArcadeRosterCharacter> _aRCharacters = [];
    List<HockeyPlayerData> _filteredPlayerList = [];

    /// <summary>The last full squad with which the screen was shown.</summary>
    int[] _enteringSquad = [];
    GameMode? _enteringMode;
    bool _refreshDisplay;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    static GameMode Mode => Collection.ActiveGameMode!;
    static int[] Squad => Mode.Data.SquadPlayerIDs;

    /// <summary>-1 in a full squad.</summary>
    static int FreePosition => Array.IndexOf(Squad, NoPlayer, FirstSkater);

    /// <summary>Puts a roster card's character into the first free place; one who can be unlocked is shown instead.</summary>
    public void ButtonPressed(int listIndex)
    {
        var character = _filteredPlayerList[listIndex];
        NotePlayerAdded();
        if (IsLocked(character) && Collection.HasEnoughTokensToUnlockPlayer(character))
        {
            Collection.SelectedPlayerID = character.PlayerId;
            MenuNavigation.NavigateForward(ArcadePlayerUpgrade);
            return;
        }
        if (FreePosition >= 0 && !IsLocked(character) && !Squad.Contains(character.PlayerId))
        {
            Assign(FreePosition, character.PlayerId);
            Collection.SetPlayerUsedInSquad(character.PlayerId);
            PickSound.Play();
        }
        Mode.Save();
        _refreshDisplay = true;
    }

    /// <summary>Empties a place. The next pick saves that, and so does leaving the screen.</summary>
    public void UnselectPlayer(LineUpSpot spot)
    {
        if (spot.Occupant is null || !MayRemovePlayer) return;
        NotePlayerRemoved();
        Assign(FirstSkater + Array.IndexOf(LineupContainers, spot), NoPlayer);
        spot.Dismiss(MenuPlayerGenerator);
        DropSound.Play();
        _refreshDisplay = true;
    }

    /// <summary>On to the choice of three opponents.</summary>
    public void OnContinueButtonPressed() => Continue(GameModeController.OpponentSelectMenu);

    /// <summary>On to the ladder's map.</summary>
    public void OnNewContinueButtonPressed() => Continue(GameModeController.NewOpponentSelectMenu);

    /// <summary>Whoever leaves with an empty place gets his old squad back, and can always play.</summary>
    public void OnBackButtonPressed()
    {
        if (!Mode.HasFullSquad && !_enteringSquad.Contains(NoPlayer)) RevertSquadToEntrySquad();
        Mode.Save();
        MenuNavigation.NavigateBack();
    }

    public void RevertSquadToEntrySquad()
    {
        for (int position = FirstSkater; position < _enteringSquad.Length; position++) Assign(position, _enteringSquad[position]);
        _refreshDisplay = true;
    }

    public void Localize() => UpdateDisplay();

    protected override void WhenEnabled()
    {
        _currentTutorial = null;

        // On the way back from the store or from an unlocking there may be a gap.
        if (Mode.HasFullSquad || _enteringMode != Mode) _enteringSquad = [.. Squad];
        _enteringMode = Mode;
        GenerateRoster();
        ScrollView.Around(PlayersContainer)?.ScrollToTop();
        UpdateDisplay();
        Localisation.OnLanguageChanged.Add(this, Localize);
    }

    protected override void Step()
    {
        if (_refreshDisplay) UpdateDisplay();
        if (!UITutorialHighlighter.IsAnyOn && MenuNavigation.TakeBackKey(Owner)) OnBackButtonPressed();
    }

    protected override void WhenDisabled()
    {
        Localisation.OnLanguageChanged.Remove(this);
        foreach (var entry in _aRCharacters) entry.Owner.DestroyNow();
        _aRCharacters.Clear();
        _filteredPlayerList.Clear();
        foreach (var spot in LineupContainers) spot.Clear();
    }

    static void Assign(int position, int playerID)
    {
        Squad[position] = playerID;
        Collection.ActiveTeamData!.ReplacePlayer(position, Collection.GetCollectionPlayerFromID(playerID)!);
    }

    static void ShowEntry(ArcadeRosterCharacter entry, HockeyPlayerData character)
    {
        entry.SetProgress(character, updateCallout: true);
        entry.CharacterCard.Show(character);
        if (IsLocked(character)) entry.CharacterCard.SetText(Localisation.Get("ArcadeCharacterCard/Locked"));
        entry.NewTextObject.SetActive(!IsLocked(character) && !Collection.HasUsedPlayerInSquad(character.PlayerId));
        entry.Owner.SetActive(!Squad.Contains(character.PlayerId));
    }

    void GenerateRoster()
    {
        _filteredPlayerList = Collection.GetGoalieLessPlayerCollection();
        Mode.FilterGameModeCharacters(_filteredPlayerList, removeLocked: false);
        SortPlayerListHighestLevelFirst(_filteredPlayerList);
        foreach (var (index, character) in _filteredPlayerList.Index())
        {
            var entry = ArcadeRosterCharacterPrefab.Copy(PlayersContainer).Get<ArcadeRosterCharacter>()!;
            entry.ListIndex = index;
            _aRCharacters.Add(entry);

            var button = entry.Owner.Get<Button>()!;
            button.Interactable = !IsLocked(character) || Collection.HasEnoughTokensToUnlockPlayer(character);
            button.OnClick.Add(this, () => ButtonPressed(index));
        }
    }

    void UpdateDisplay()
    {
        _refreshDisplay = false;
        RunTutorials();
        foreach (var entry in _aRCharacters) ShowEntry(entry, _filteredPlayerList[entry.ListIndex]);
        ShowLineUp();
        bool isFull = FreePosition < 0, wasFull = ContinueButton.ActiveSelf;
        ContinueButton.SetActive(isFull);
        IncompleteNotice.SetActive(!isFull);
        if (isFull && !wasFull) Owner.Below<FocusScope>()?.Default?.Select();

        int rating = Collection.ActiveTeamData!.GetOverallTeamRating();
        OverallRatingText.Value = Localisation.Format("ArcadeTeamSelect/Overall", rating.GetLocalisedString());
        GameModeRestrictions.Value = Mode.Description;
        SocialServices.PrimaryScoresService?.GetLeaderboard(SocialInterface.kLeaderboardsRating).SetScore(rating, 0);
    }

    void ShowLineUp()
    {
        bool isDressed = false;
        foreach (var (index, spot) in LineupContainers.Index())
        {
            if (Collection.GetCollectionPlayerFromID(Squad[FirstSkater + index]) is not { } character)
            {
                spot.Dismiss(MenuPlayerGenerator);
                continue;
            }
            if (!isDressed && !spot.Holds(character))
            {
                DressSquad();
                isDressed = true;
            }
            spot.Show(character, FirstSkater + index, MenuPlayerGenerator);
        }
    }

    /// <summary>Whoever joins needs shirts on which his name and number are.</summary>
    void DressSquad()
    {
        var team = Collection.ActiveTeamData!.Copy();
        ArcadeFixture.SetupKits(team);
        MenuPlayerGenerator.Dress(team, team.HomeKit!);
    }

    void Continue(SceneObject opponentMenu)
    {
        if (FreePosition >= 0) return;
        Mode.Save();

        // Only a hub that guides newcomers has chosen an opponent for them.
        bool isFirstTime = BaseTutorial.AreOn && TutorialConstants.kFrontEndTutorialActive && UserStatsAccessor.MatchesWon <= 1;
        bool isLed = NotePlayPressed() || isFirstTime;

        // Nobody has been chosen for whoever signs his first character late, after two wins on the ladder.
        bool hasOpponent = Mode.Fixture.GetSourceTeamData(Mode.Fixture.AwayTeamID) is not null;
        if (isLed && hasOpponent) GameModeController.OnPlayClicked(bossMatch: false);
        else MenuNavigation.NavigateForward(opponentMenu);
    }
}

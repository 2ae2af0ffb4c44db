namespace ZazovaZido;

/// <summary>The whole collection, the best first. Pressing a character leads to his upgrade screen.</summary>
public sealed class ArcadeRoster : Component
{
    public required MenuNavigation MenuNavigation;
    public required SceneObject PlayerUpgrade, PlayersContainer;
    public required Template ArcadeRosterCharacterPrefab;

    /// <summary>Says how many of them have joined.</summary>
    public required Text CollectedText;

    readonly List<ArcadeRosterCharacter> _aRCharacters = [];

    /// <summary>Whose upgrade screen the player has left for.</summary>
    int? visitedID;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    public void ButtonPressed(int playerID)
    {
        visitedID = playerID;
        Collection.SelectedPlayerID = playerID;
        MenuNavigation.NavigateForward(PlayerUpgrade);
    }

    protected override void WhenEnabled()
    {
        var characters = Collection.GetGoalieLessPlayerCollection();
        PlayerCollectionController.SortPlayerListHighestLevelFirst(characters);
        foreach (var character in characters) _aRCharacters.Add(NewEntry(character));
        Localize();
        Localisation.OnLanguageChanged.Add(this, Localize);
        if (visitedID is { } playerID) Run(ReturnTo(playerID));
        else ScrollView.Around(PlayersContainer)?.ScrollToTop();
        visitedID = null;
    }

    protected override void WhenDisabled()
    {
        Localisation.OnLanguageChanged.Remove(this);
        foreach (var entry in _aRCharacters) entry.Owner.DestroyNow();
        _aRCharacters.Clear();
    }

    void Localize()
    {
        foreach (var entry in _aRCharacters)
            entry.SetProgress(Collection.GetCollectionPlayerFromID(entry.ListIndex)!, updateCallout: true);
        CollectedText.Value =
            Localisation.Format("ArcadeRoster/Collected", Collection.GetNumUnlockedPlayers(), _aRCharacters.Count);
    }

    ArcadeRosterCharacter NewEntry(HockeyPlayerData character)
    {
        var entry = ArcadeRosterCharacterPrefab.Copy(PlayersContainer).Get<ArcadeRosterCharacter>()!;
        entry.CharacterCard.Show(character);
        entry.ListIndex = character.PlayerId;
        entry.Owner.Get<Button>()!.OnClick.Add(this, () => ButtonPressed(entry.ListIndex));
        return entry;
    }

    /// <summary>Keys go on from the character who was looked at, once he has his new place.</summary>
    IEnumerator<Wait> ReturnTo(int playerID)
    {
        yield return Wait.NextFrame;
        if (_aRCharacters.Find(entry => entry.ListIndex == playerID) is not { } visited) yield break;
        visited.Owner.Get<Button>()!.Select();
        ScrollView.Reveal(visited.Owner.Rect);
    }
}

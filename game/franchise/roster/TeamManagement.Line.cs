/*
 * Shows the chosen line place by place, rates it, and fills side panels with defenders and
 * forwards. The card views are built once, in the order of the lineup, so one index serves a view,
 * its toggle and its position. A click on a toggle selects the place, which sets the selected
 * player, the panels and the collection's filter. When the squad changes, the line is drawn again
 * before the selected player is checked against the club.
 */
namespace ZazovaZido;

// The four who play.
public sealed partial class TeamManagement
{
    /// <summary>A panel that shows the defenders or the forwards of the lines that aren't selected.</summary>
    public sealed class LinePanelGroup
    {
        public SceneObject? Parent;
        public Text[] LineNumbers = [];
        public SceneObject[] Slots = [];
        public PlayerCardView[] Players = [];
    }

    /// <summary>One for each place, in the order of <see cref="PlayerConstants.kPlayer3ManLineup"/>.</summary>
    public required SceneObject[] LineContainers;
    public required LinePlaceToggle[] LinePlayerToggles;
    public required Text LineOverall, LineBoost;

    /// <summary>Only a single one is ever shown.</summary>
    public Image[] LineWarnings = [];
    public LinePanelGroup? DefensiveLines, OffensiveLines;

    int _selectedLine;
    PlayerPosition _selectedPosition = PlayerPosition.None;

    public PlayerCardView[] LinePlayers { get; private set; } = [];

    static PlayerPosition[] Lineup => PlayerConstants.kPlayer3ManLineup;

    /// <summary>
    /// Selecting a place turns the other toggles off, and each of those may report here too. The
    /// clicked toggle is on by then, so the second branch runs only when no place is left selected.
    /// </summary>
    public void OnLinePlayerClick(Toggle toggle)
    {
        if (toggle.IsOn) SelectPlace(Array.IndexOf(LinePlayerToggles, toggle));
        else if (!Array.Exists(LinePlayerToggles, other => other.IsOn))
        {
            // A selected card that isn't in the line stays selected when the toggles go off.
            if (PlaceOfSelectedPlayer() >= 0) SetSelectedPlayer(null);
            _selectedPosition = PlayerPosition.None;
            PopulateOtherLines(_selectedLine, _selectedPosition);
        }
    }

    public void OnLineToggleChanged(Toggle toggle)
    {
        if (!toggle.IsOn || toggle.Group is not { } group) return;
        int line = group.IndexOf(toggle);
        PopulateLine(line);
        PopulateOtherLines(line, _selectedPosition);
        SortCollectionPlayers();
    }

    static PlayerCard? CardAt(PlayerPosition position) => Club?.Squad.GetPlayerForLine(position, line: 0);

    /// <summary>
    /// Without a selected player the answer is -1 at once; otherwise null could match the view of
    /// an empty place.
    /// </summary>
    int PlaceOfSelectedPlayer() =>
        _selectedPlayer is null ? -1 : Array.FindIndex(LinePlayers, view => view.GetPlayerCard() == _selectedPlayer);

    void SelectPlace(int place)
    {
        foreach (var other in LinePlayerToggles.Where(other => other != LinePlayerToggles[place])) other.IsOn = false;
        // An empty place gives null here, yet its position is still kept and filtered for, so a
        // card can be sought for it.
        SetSelectedPlayer(LinePlayers[place].GetPlayerCard());
        _selectedPosition = Lineup[place];
        PopulateOtherLines(_selectedLine, _selectedPosition);
        FilterFor(_selectedPosition);
    }

    void CreateLineViews()
    {
        // Populate runs each time the screen opens, and this keeps it from building a second set
        // of views.
        if (LinePlayers is not []) return;
        LinePlayers = [.. LineContainers.Zip(Lineup, (place, position) => TemplateFor(position).CardView(place, animated: true))];
        foreach (var group in (LinePanelGroup?[])[DefensiveLines, OffensiveLines])
            group?.Players = [.. group.Slots.Select(slot => LinePlayerTemplate.CardView(slot, animated: true))];
    }

    void PopulateLine(int line, bool forceCacheThumbnail = false)
    {
        _selectedLine = line;
        foreach (var (view, position, place) in LinePlayers.Zip(Lineup, LinePlayerToggles))
        {
            var card = CardAt(position);
            view.SetPlayer(card, forceCacheThumbnail: forceCacheThumbnail);
            place.ShowOutOfPlace(card?.Position.IsOutOfPlaceAs(position) == true);
        }
        RefreshLineOverallAndBoost();
        ResetPlayerSelection();
    }

    /// <summary>The line is rated by its skaters.</summary>
    void RefreshLineOverallAndBoost()
    {
        if (Club is not { } club) return;
        club.Squad.RecalculateAverages();
        // The last place of the lineup is left out, and so are empty places: 80, 83 and 85 average
        // 82.67 and show as 83. Average would throw on an empty list, hence the empty text.
        PlayerCard[] skaters = [.. Lineup.SkipLast(1).Select(CardAt).OfType<PlayerCard>()];
        LineOverall.Value = skaters is [] ? "" : $"{Maths.RoundToInt(skaters.Average(card => card.Overall))}";
        LineBoost.Value = club.GetLineBoost(_selectedLine).ToString("+0.##", Localisation.CurrentCulture);
    }

    void ResetPlayerSelection()
    {
        // This runs after each redraw, because the selected player may have moved to another place
        // or left the line.
        if (PlaceOfSelectedPlayer() is >= 0 and int place) LinePlayerToggles[place].IsOn = true;
        else foreach (var toggle in LinePlayerToggles) toggle.IsOn = false;
    }

    void PopulateOtherLines(int selectedLine, PlayerPosition selectedPosition, bool forceCacheThumbnail = false)
    {
        if (DefensiveLines is not { } defence || OffensiveLines is not { } offence) return;
        Fill(defence, PlayerPosition.LeftDefend, PlayerPosition.RightDefend);
        Fill(offence, PlayerPosition.LeftWing, PlayerPosition.Center, PlayerPosition.RightWing);
        // With no position, or the goalie's, the panel that was visible stays visible.
        if (!selectedPosition.IsOffence() && !selectedPosition.IsDefence()) return;
        offence.Parent?.SetActive(selectedPosition.IsOffence());
        defence.Parent?.SetActive(selectedPosition.IsDefence());

        void Fill(LinePanelGroup group, params PlayerPosition[] positions)
        {
            var numbers = Enumerable.Range(1, HockeyConstants.kStandardLineCount).Where(number => number != selectedLine + 1);
            foreach (var (text, number) in group.LineNumbers.Zip(numbers)) text.Set(number);
            if (selectedLine == 0) return;
            foreach (var (view, position) in group.Players.Zip(positions))
                view.SetPlayer(CardAt(position), _cardFacing, forceCacheThumbnail);
        }
    }

    void ValidateLines()
    {
        // Nothing happens unless there is exactly one warning. The two getters return null, not an
        // empty list, when nobody is affected.
        if (LineWarnings is [var warning])
            warning.Owner.SetActive(GetInjuredPlayers() is not null || GetOutOfContractPlayers() is not null);
    }

    void OnSquadChangedEvent()
    {
        PopulateLine(_selectedLine);
        ValidateLines();
        // The card may just have been sold. The field is set directly, since SetSelectedPlayer
        // would also slide the panel open.
        _selectedPlayer = KeptByClub(_selectedPlayer);
        ShowSelectedPlayer();
    }
}

namespace ZazovaZido;

/// <summary>The screen that offers an easy, an even and a hard opponent, for a match beside the ladder.</summary>
public sealed class ArcadeOpponentSelect : OpponentScreen
{
    const int EvenOpponent = 1;

    public required OpponentPanel[] Panels;

    /// <summary>Has a toggle for each panel.</summary>
    public required ToggleGroup TeamSelectionContainer;

    /// <summary>The player has left for the energy store, and will want the same opponent afterwards.</summary>
    bool _defaultSelectLastPlayedOpponent;

    public void OnOpponentSelected(int index)
    {
        Mode.ChooseOpponentOfThree(index);
        PlayButton.Select();
        NoteChoiceForTutorial();
    }

    public override void OnPlayPressed()
    {
        _defaultSelectLastPlayedOpponent = !GameModeController.IsEnergyAvailable();
        base.OnPlayPressed();
    }

    public override void Localize()
    {
        base.Localize();
        foreach (var (panel, opponent) in Panels.Zip(Mode.Data.Opponents))
        {
            var team = Mode.TeamOf(opponent);
            panel.SetOpponentInfo(opponent, team, ColourOf(opponent));
            panel.SetCharacterCardInfo(opponent, team);
            panel.SetRewardInfo(opponent.Cards);
        }
    }

    protected override void Created()
    {
        base.Created();
        foreach (var toggle in TeamSelectionContainer.Toggles) Listen(toggle.OnChanged, OnToggled);
    }

    protected override void ShowOpponents()
    {
        if (Mode.ShouldGenerateOpponents())
        {
            Mode.GenerateThreeOpponents();
            Mode.Save();
        }
        bool keepsChoice = _defaultSelectLastPlayedOpponent
            && Mode is { Data.LastPlayedOffLadder: true, LastPlayedOpponent: not null };
        int chosen = keepsChoice ? Mode.Data.LastPlayedOpponentIndex : EvenOpponent;
        _defaultSelectLastPlayedOpponent = false;
        TeamSelectionContainer.Toggles[chosen].Set(true, notify: false);
        OnOpponentSelected(chosen);
    }

    void OnToggled(Toggle toggle)
    {
        if (toggle.IsOn) OnOpponentSelected(TeamSelectionContainer.IndexOf(toggle));
    }
}

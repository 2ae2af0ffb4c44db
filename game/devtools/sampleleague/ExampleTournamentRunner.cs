namespace Championship.Example;

/// <summary>Runs the sample league from the buttons of its test scene.</summary>
public sealed class ExampleTournamentRunner : ChampionshipRunner<ExampleLeague>
{
    public ExampleLeague? GetExample() => Current;

    public void OnStartExampleLeagueClicked()
    {
        Log.Info("Example league mode");
        OnModeClicked(Mode);
    }

    /// <summary>A league that was under way moves on at once.</summary>
    protected override void Resume(ChampionshipBase championship)
    {
        base.Resume(championship);
        OnWinClicked();
    }
}

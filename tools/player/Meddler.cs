namespace Blueline.Tools;

/// <summary>
/// Plays short, eventful matches one after another in the present world, and pauses, skips and quits at seeded random moments
/// between the plays. Some he plays as a newcomer would, in others he presses anything. It throws when a match stalls or comes
/// back to play in disorder.
/// </summary>
sealed class Meddler(int seed)
{
    const int LongestStateSeconds = 60, PeriodRealSeconds = 6;

    // One frame in so many.
    const int GoalEvery = 420, FoulEvery = 300, PauseEvery = 150, SkipEvery = 120, HitchEvery = 200;
    const int QuitEvery = 25;

    readonly Random random = new(seed);
    Match match = null!;
    KeyPlayer? player;
    Fidgeter? fidgeter;

    /// <summary>The state of the match at each interruption.</summary>
    public List<string> Pauses { get; } = [];
    public List<string> Skips { get; } = [];
    public List<string> Quits { get; } = [];

    TimeKeeping Clock => match.StateManager.timeKeeping;
    string State => match.StateManager.StateMachine.CurrentPath;

    /// <summary>From the loader's scene to the end of a match of any two teams, or to quitting it.</summary>
    public void PlayMatch()
    {
        StepUntil(() => World.Find<TestLoader>() is not null);
        var loader = World.Find<TestLoader>()!;
        loader.Generator.ReplayEnabled = true;
        loader.Generator.Rules = OneIn(2) ? Rulebooks.League : Rulebooks.Arcade;
        int teams = loader.Teams.teams.Length, home = random.Next(teams);
        loader.Play(new()
        {
            HomeTeam = home, AwayTeam = (home + random.Next(1, teams)) % teams,
            StadiumScene = random.Next(loader.StadiumScenes.Count), HomeTeamHuman = !OneIn(3),
        });
        StepUntil(() => loader.Generator.GeneratedMatch.Exists());
        Play(loader.Generator.GeneratedMatch!);
    }

    /// <summary>From the menus to a match, and back.</summary>
    /// <param name="ask">Asks for the match; see <see cref="MatchStarts"/>.</param>
    public void PlayFromMenus(Action<Random> ask)
    {
        StepUntil(() => FrontEndScripts.IsSettled);
        ask(random);
        StepUntil(() => Newcomer.RunningMatch is not null);
        Play(Newcomer.RunningMatch!);
        StepUntil(() => FrontEndScripts.IsSettled && !MatchLoader.Instance!.IsBusy);
    }

    void Play(Match next)
    {
        Begin(next);
        string state = State;
        try
        {
            for (int framesInState = 0; !match.IsDestroyed; framesInState++)
            {
                if (state != State) framesInState = 0;
                state = State;
                if (framesInState > LongestStateSeconds * 60) throw new TimeoutException("It stalls.");
                PlayFrame();
            }
        }
        catch (Exception fault)
        {
            throw new InvalidOperationException($"Seed {seed}, frame {Time.Frame}: a match went wrong in {state}.", fault);
        }
        LetGo();
    }

    void PlayFrame()
    {
        player?.Step();
        fidgeter?.Step();
        if (Clock.inPlay) StirUpPlay();
        else Interrupt();
        World.Current.Step(OneIn(HitchEvery) ? 0.25f : 1 / 60f);
    }

    void Begin(Match next)
    {
        match = next;
        player = null;
        fidgeter = null;
        if (match.HumanTeam is not null && OneIn(2)) fidgeter = new(random.Next());
        else if (match.HumanTeam is not null) player = new(match, random.Next());

        // Without a shootout a level match would go on for ever.
        if (match.Rulebook.hasPenaltyShootout && OneIn(2)) MatchScripts.SkipToShootout(match);
        match.StateManager.State(StatePaths.Faceoff).OnExitState.Add(this, CheckOrder);
    }

    void StirUpPlay()
    {
        Clock.remainingTime = MathF.Min(Clock.remainingTime, PeriodRealSeconds * Clock.realtimeMultiplier);
        var team = match.Teams[random.Next(Match.kTeamCount)];
        if (OneIn(GoalEvery)) MatchScripts.DropPuckIntoNet(team);
        else if (OneIn(FoulEvery) && match.StateManager.sinBinKeeping.IsFoulPossible(team))
            MatchScripts.Foul(team.ActiveRinkPlayers[random.Next(team.ActiveRinkPlayers.Count)], major: OneIn(3));
    }

    void Interrupt()
    {
        if (OneIn(PauseEvery)) Pause();
        else if (OneIn(SkipEvery))
        {
            Skips.Add(State);
            Tap(Key.Enter);
        }
    }

    void Pause()
    {
        var menu = match.Observers.OfType<MatchHUDGame>().Single().Pause;
        LetGo();
        Tap(Key.Escape);
        if (match.IsDestroyed || !menu.IsPaused) return;
        Pauses.Add(State);
        for (int frames = random.Next(90); frames > 0; frames--) World.Current.Step();
        if (match.IsDestroyed) return;
        if (OneIn(QuitEvery))
        {
            Quits.Add(State);
            match.OnExitRequest.Raise();
        }
        else Tap(Key.Escape);
    }

    void LetGo()
    {
        player?.LetGo();
        fidgeter?.LetGo();
    }

    void CheckOrder()
    {
        if (Time.Scale != 1 && !match.Observers.OfType<MatchHUDGame>().Single().Pause.IsPaused)
            throw Disorder($"It runs at a time scale of {Time.Scale}");
        foreach (var skater in match.StateManager.AllPlayers)
        {
            bool onIce = skater.team.ActiveRinkPlayers.Contains(skater);
            if (!skater.ActiveAndEnabled || onIce == skater.sinBinned || onIce != skater.IsVisible)
                throw Disorder($"It has lost track of {skater.FullName}");
            if (skater is GoaliePlayer && !onIce) throw Disorder("It has left a net empty");
        }
    }

    void StepUntil(Func<bool> condition)
    {
        for (int frames = 0; !condition(); frames++)
        {
            if (frames > LongestStateSeconds * 60) throw new InvalidOperationException($"Seed {seed}: no next match comes.");
            World.Current.Step();
        }
    }

    static void Tap(Key key)
    {
        Input.Feed.Press(key);
        World.Current.Step();
        Input.Feed.Release(key);
        World.Current.Step();
    }

    bool OneIn(int cases) => random.Next(cases) == 0;

    static InvalidOperationException Disorder(string what) => new($"{what}.");
}

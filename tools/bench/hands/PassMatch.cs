using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>A match in which he now and then steers towards one of his mates, and passes.</summary>
sealed class PassMatch
{
    const int Tap = 5, LongestSwing = 60, LongestFlight = 240;
    const float AtHim = 0.35f;

    readonly HeadlessMatch played;
    readonly Match match;
    readonly HumanGameControls controls;
    readonly IceAiming line;
    readonly KeyPlayer player;
    readonly Random random;
    readonly SteeringHand steering = new(Device.Keys);

    public PassMatch(int seed)
    {
        var options = HeadlessMatch.Even with { HomeTeamHuman = true };
        played = new(seed, options, Rulebooks.League, AbilityScripts.Disarm);
        match = played.Match;
        controls = match.Observers.OfType<HumanGameControls>().Single();
        line = World.Find<IceAiming>()!;
        line.ShowPassLine = true;
        player = new(match, seed) { Passes = false };
        random = new(seed);
    }

    Player? Me => controls.HumanController.ControlledPlayer;
    Team Own => match.HumanTeam!;

    bool HeCarries => played.InPlay && Me is { IsGoalieOrExtra: false } me && match.PossessionPlayer == me
        && me.Motion.CurrentAnimationState == AnimationState.Skate;

    public List<PlayedPass> Play()
    {
        List<PlayedPass> passes = [];
        var end = match.StateManager.State(StatePaths.PostMatch);
        int carried = 0, passesAfter = NextWait();
        while (!end.Active)
        {
            player.Step();
            played.Step();
            carried = HeCarries ? carried + 1 : 0;
            if (carried < passesAfter) continue;
            player.LetGo();
            if (Pass(Me!) is { } pass) passes.Add(pass);
            carried = 0;
            passesAfter = NextWait();
        }
        return passes;
    }

    int NextWait() => random.Next(10, 80);

    /// <summary>Nothing if he is checked before, or finds nobody.</summary>
    PlayedPass? Pass(Player me)
    {
        var mates = Own.ActiveRinkPlayers.FindAll(mate => mate != me && !mate.IsGoalieOrExtra);
        if (mates.Count == 0) return null;
        var wanted = mates[random.Next(mates.Count)];
        steering.Go(SteeringHand.NearestWay((wanted.RinkPosition - me.RinkPosition) * Own.forwardZValue));
        for (int frames = random.Next(4, 16); frames > 0 && played.InPlay; frames--) played.Step();
        Player? promised = null;
        bool isPlayed = HeCarries && Me == me && Strike(me, out promised);
        steering.LetGo();
        if (!isPlayed) return null;

        wanted = promised ?? wanted;
        float metres = Vector2.Distance(me.RinkPosition, wanted.RinkPosition);
        var receiver = Own.teamAI.ExpectedNextPossessionPlayerTime > Time.Now ? Own.teamAI.ExpectedNextPossessionPlayer : null;
        for (int frame = 0; frame < LongestFlight && played.InPlay && match.PossessionPlayer is null; frame++) played.Step();
        return new(metres, promised is not null, Whose(receiver), Whose(match.PossessionPlayer));

        Taker Whose(Player? one) => one is null ? Taker.Nobody : one == wanted ? Taker.Wanted
            : one.team == Own ? Taker.OtherMate : Taker.Opponent;
    }

    /// <summary>True if he has played the puck.</summary>
    /// <param name="promised">To whom the line led last before he swung.</param>
    bool Strike(Player me, out Player? promised)
    {
        promised = AtTheEndOfTheLine(me);
        bool swings = false;
        Input.Feed.Press(Key.J);
        for (int frame = 0; frame < LongestSwing && played.InPlay && match.PossessionPlayer == me; frame++)
        {
            if (frame == Tap) Input.Feed.Release(Key.J);
            if (!swings) promised = AtTheEndOfTheLine(me) ?? promised;
            played.Step();
            swings |= me.Motion.CurrentAnimationState == AnimationState.Pass;
        }
        Input.Feed.Release(Key.J);
        return swings && played.InPlay && match.PossessionPlayer is null;
    }

    Player? AtTheEndOfTheLine(Player me)
    {
        if (!line.PassLineRenderer.Enabled) return null;
        var end = line.PassLineRenderer.End.WorldToRinkVector();
        return Own.ActiveRinkPlayers.Find(mate => mate != me && Vector2.Distance(mate.RinkPosition, end) < AtHim);
    }
}

namespace Blueline.Bench;

/// <summary>
/// Stages a moment once without a press, to learn when it comes, and then again with each button around it.
/// </summary>
sealed class ButtonTrials
{
    public const string Power = nameof(AnimationState.Howitzer);

    const int PassAt = 2, PassLetGoAt = 6, PassHasLeftAt = 12, LossAt = 40, Tap = 5, Hold = 60, Patience = 60, LatestMoment = 240;
    const float InReach = 2, ShortestPass = 6;

    readonly PracticeIce ice = new(seed: 1);
    readonly SteeringHand steering = new(Device.Keys);
    Random random = new(0);
    ButtonMoment moment;
    Vector2 place, other;
    int seed;

    Player Mate => ice.Mates[0];
    Player Opponent => ice.Opponents[0];
    Player Actor => moment == ButtonMoment.PassArrives ? Mate : ice.Me;

    bool HasCome => moment switch
    {
        ButtonMoment.PassArrives => ice.Match.PossessionPlayer == Mate,
        ButtonMoment.PuckIsFetched => ice.Match.PossessionPlayer == ice.Me,
        ButtonMoment.PuckIsLost => ice.Match.PossessionPlayer == Opponent,
        _ => Vector2.Distance(ice.PlaceOf(Opponent), ice.Place) < InReach,
    };

    /// <summary>Empty if the moment doesn't come, such as when the pass is missed.</summary>
    public IEnumerable<Press> Around(ButtonMoment wanted, int staging)
    {
        moment = wanted;
        seed = staging;
        random = new(seed);
        place = new(random.Next(-9, 10), random.Next(3, 14));
        do other = new(random.Next(-9, 10), random.Next(6, 20));
        while (Vector2.Distance(place, other) < ShortestPass);
        if (FrameOfMoment() is not { } due) yield break;

        foreach (var wish in Wish.All.Where(wish => wish.Moment == moment))
            foreach (bool held in (bool[])[false, true])
                foreach (var timing in Enum.GetValues<PressTiming>())
                    yield return Try(wish, held, timing, due);
    }

    int? FrameOfMoment()
    {
        Stage();
        int frame = 0;
        for (; frame < LatestMoment && !HasCome; frame++) Step(frame);
        bool hasCome = HasCome;
        LetGo();
        return hasCome ? frame : null;
    }

    Press Try(Wish wish, bool held, PressTiming timing, int due)
    {
        int at = Math.Max(PassHasLeftAt, due - FramesBefore(timing));
        int release = at + (held ? Hold : Tap);
        AnimationState? came = null;
        Stage();
        int frame = 0;
        for (; frame < release + Patience && came is null; frame++)
        {
            if (frame == at) Input.Feed.Press(wish.Key);
            if (frame == release) Input.Feed.Release(wish.Key);
            Step(frame);
            if (frame >= at && IsAction(Actor.Motion.CurrentAnimationState)) came = Actor.Motion.CurrentAnimationState;
        }
        Input.Feed.Release(wish.Key);
        LetGo();
        return new(seed, moment, wish.Button, held, timing, came?.ToString(), frame - Math.Max(at, due), !wish.IsMetBy(came));
    }

    int FramesBefore(PressTiming timing) => timing switch
    {
        PressTiming.Early => random.Next(2, 15),
        PressTiming.InTime => random.Next(0, 2),
        _ => -random.Next(2, 13),
    };

    void Step(int frame)
    {
        Drive(frame);
        ice.Step();
    }

    /// <summary>A power runs to its end, or the next press would find it busy.</summary>
    void LetGo()
    {
        steering.LetGo();
        do ice.Step();
        while (ice.Me.stateManager.SpecialAbilityInProgress);
    }

    static bool IsAction(AnimationState state) => state
        is AnimationState.Pass or AnimationState.WristShot or AnimationState.SlapShot or AnimationState.SlapShotRelease
        or AnimationState.Clearance or AnimationState.PokeCheck or AnimationState.BodyCheck or AnimationState.Howitzer;

    void Stage()
    {
        Rng.Seed(seed);
        switch (moment)
        {
            case ButtonMoment.PassArrives:
                ice.Stage(place, 0, withPuck: true, (Mate, other, 0));
                ice.Free(Mate);
                break;
            case ButtonMoment.PuckIsFetched:
                ice.Stage(place, 0, withPuck: false);
                ice.PutPuck(place + new Vector2(0.3f, 6));
                break;
            case ButtonMoment.PuckIsLost:
                ice.Stage(place, 0, withPuck: true, (Opponent, place + new Vector2(1, 16), 180));
                break;
            default:
                ice.Stage(place, 0, withPuck: false, (Opponent, place + new Vector2(Maths.Sign(other.X) / 2, 10), 180));
                ice.GivePuckTo(Opponent);
                break;
        }
        ice.Me.specialAbility!.CooldownTimeRemaining = 0;
    }

    void Drive(int frame)
    {
        if (moment == ButtonMoment.PassArrives)
        {
            if (frame == 0) steering.Go(SteeringHand.NearestWay(other - place));
            if (frame == PassAt) Input.Feed.Press(Key.J);
            if (frame == PassLetGoAt) Input.Feed.Release(Key.J);
        }
        else if (moment != ButtonMoment.OpponentIsInReach && frame == 0) steering.Go(Vector2.UnitY);
        if (moment != ButtonMoment.PuckIsLost || frame != LossAt) return;
        ice.Move(Opponent, ice.Place + new Vector2(1, 1.5f), 180);
        ice.GivePuckTo(Opponent);
    }
}

namespace Blueline.Tools;

/// <summary>
/// A newcomer at the keyboard, for tests, bench and pictures. He touches nothing but keys, sees the match 0.3 s late, makes up
/// his mind six times a second, and has a plain plan: run at the goal, pass when blocked, shoot when near, hunt the carrier.
/// He fires a super power soon after it is ready, and does what the coach tells him. Other <see cref="Hands"/> play otherwise.
/// </summary>
sealed partial class KeyPlayer(Match match, int seed, Action<Key, bool>? hold = null)
{
    const int TapFrames = 6, DecisionsBeforePower = 6;

    enum Scene
    {
        Other, Skippable, PuckDropping, PuckLanded, Carrying, PassComing, Defending, LoosePuck, Duelling, Fetching,
    }

    /// <summary>As on the screen: up is the way he attacks.</summary>
    /// <param name="Haste">How many metres more than usual he skates while he swings.</param>
    readonly record struct Sight(Scene Scene, Vector2 Me = default, Vector2 Puck = default, Vector2 Opponent = default,
        Vector2 Mate = default, bool NetIsOpen = false, bool PowerIsReady = false, string? Lesson = null, float Haste = 0,
        Vector2[]? Opponents = null, Vector2[]? Mates = null);

    static readonly Key[] Directions = [Key.Left, Key.Right, Key.Down, Key.Up];
    static readonly Vector2 Goal = new(0, RinkConstants.kGoalLineOffset);

    readonly Action<Key, bool> hold = hold ?? Input.Feed.Hold;
    readonly Random random = new(seed);
    readonly Hands hands = Hands.Chosen;
    readonly HumanGameControls controls = match.Observers.OfType<HumanGameControls>().Single();
    readonly MatchStateFaceoff faceoff = (MatchStateFaceoff)match.StateManager.State(StatePaths.Faceoff);
    readonly Queue<Sight> sights = new();
    readonly HashSet<Key> held = [];
    Key? button;
    Scene lastScene;
    int frame, releaseAt, readyAt;
    float shootingRange;
    bool wantsSlapShot;

    /// <summary>0 is only wrist shots, 1 only slap shots.</summary>
    public float SlapShotShare { get; set; } = Hands.Chosen.SlapShotShare;

    /// <summary>Whether he passes when blocked, and now and then besides.</summary>
    public bool Passes { get; set; } = Hands.Chosen.Passes;

    bool PowerIsReady => !controls.DisableSpecialAbility && controls.GameControls.IsActionAvailable(ActionNames.SpecialPress)
        && controls.SpecialButton.Player?.specialAbility is { IsTriggerable: true };

    /// <summary>Call it before every frame.</summary>
    public void Step()
    {
        frame++;
        if (frame >= releaseAt && button is { } down) Release(down);
        if (minigame.MinigamePanel.ActiveSelf)
        {
            sights.Clear();
            KeepGoal();
            return;
        }
        sights.Enqueue(Look() with { PowerIsReady = PowerIsReady, Lesson = Lessons.Shown(controls) });
        if (sights.Count <= hands.SeesLate) return;
        var seen = sights.Dequeue();
        if (seen.Scene != lastScene) Notice(seen.Scene);
        if (seen.Lesson != lastLesson) Read(seen.Lesson);
        if (frame < readUntil) return;
        if ((frame % hands.DecidesEvery == 0 || seen.Scene == Scene.PuckLanded) && !FollowLesson(seen)) Decide(seen);
    }

    public void LetGo()
    {
        Steer(Vector2.Zero);
        if (button is { } down) Release(down);
    }

    Sight Look()
    {
        if (controls.Mode is HumanGameControls.InputMode.MenuFlow or HumanGameControls.InputMode.Replay)
            return new(Scene.Skippable);
        if (faceoff.Active) return new(faceoff.HitGround ? Scene.PuckLanded : Scene.PuckDropping);
        if (controls.HumanController.ControlledPlayer is not { } me) return new(Scene.Other);
        if (boss is not null) return LookAtBoss(boss, me);

        var scene = match.PossessionPlayer switch
        {
            null => me.team.teamAI.possession ? Scene.PassComing : Scene.LoosePuck,
            var carrier => carrier.team == me.team ? Scene.Carrying : Scene.Defending,
        };
        float up = me.team.forwardZValue;

        // What moves steadily he foresees, as anybody does.
        const float UsualSpeed = 11.5f, SwingSeconds = 0.8f;
        float foresight = hands.SeesLate / 60f;
        float haste = MathF.Max(0, me.Motion.CurrentVelocityVector.Length() - UsualSpeed) * SwingSeconds;
        return new(scene, (me.RinkPosition + me.Motion.CurrentVelocityVector * foresight) * up,
            (match.Puck.RinkPosition + match.Puck.GetRinkVelocity().ClampLength(12) * foresight) * up,
            Nearest(me.team.OpposingTeam, me) * up, Nearest(me.team, me) * up,
            me.team.OpposingTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra)?.stateManager.SmashChecked ?? true,
            Haste: haste,
            Opponents: hands.IsGood ? Places(me.team.OpposingTeam, me, foresight) : null,
            Mates: hands.IsGood ? Places(me.team, me, foresight) : null);
    }

    static Vector2 Nearest(Team team, Player me)
    {
        var nearest = new Vector2(1000);
        foreach (var other in team.ActiveRinkPlayers)
            if (other != me && !other.IsGoalieOrExtra
                && Vector2.Distance(other.RinkPosition, me.RinkPosition) < Vector2.Distance(nearest, me.RinkPosition))
                nearest = other.RinkPosition;
        return nearest;
    }

    void Notice(Scene scene)
    {
        if (lastScene == Scene.Defending) LetGo();
        lastScene = scene;
        wantsSlapShot = random.NextSingle() < SlapShotShare;
        shootingRange = hands.ShootingRange ?? (wantsSlapShot ? 15 : 7) + 8 * random.NextSingle();

        // Now and then his tap at the faceoff comes late.
        if (scene == Scene.PuckLanded) readyAt = frame + (int)(20 * MathF.Pow(random.NextSingle(), 2));
    }

    void Decide(Sight seen)
    {
        if (hands.IsGood && DecideWell(seen)) return;
        if (seen.PowerIsReady && random.Next(DecisionsBeforePower) == 0) Press(Key.I, TapFrames, rest: 20);
        if (FollowHabit(seen)) return;
        switch (seen.Scene)
        {
            case Scene.Carrying:
                Carry(seen);
                break;
            case Scene.Defending:
                Defend(seen);
                break;
            case Scene.Duelling:
                Duel(seen);
                break;
            case Scene.LoosePuck or Scene.Fetching:
                Steer(seen.Puck - seen.Me);
                break;
            case Scene.PuckLanded:
                Press(Key.Space, TapFrames, rest: 60);
                break;
            case Scene.Skippable:
                Steer(Vector2.Zero);
                if (random.Next(12) == 0) Press(Key.Space, TapFrames, rest: 60);
                break;
            default:
                Steer(Vector2.Zero);
                break;
        }
    }

    void Carry(Sight seen)
    {
        var toGoal = Goal - seen.Me;
        var toOpponent = seen.Opponent - seen.Me;
        bool blocked = toOpponent.Length() < hands.Elbowroom && toOpponent.Y > -1;
        bool inOwnCrease = seen.Me.Y < 3 - Goal.Y && MathF.Abs(seen.Me.X) < 3;
        if (toGoal.Y > 1.5f && toGoal.Length() < shootingRange + seen.Haste + (seen.NetIsOpen ? 6 : 0))
        {
            Steer(toGoal);
            Press(Key.K, wantsSlapShot ? hands.ChargeFrames ?? random.Next(30, 100) : TapFrames, rest: 30);
        }
        else if (button is null && frame >= readyAt && (inOwnCrease || Passes && random.Next(blocked ? 3 : 25) == 0))
        {
            Steer(seen.Mate - seen.Me);
            Press(Key.J, TapFrames, rest: 40);
        }
        else if (toGoal.Y <= 1.5f) Steer(new(seen.Me.X, -6));
        else Steer(toGoal.Normalized() - Vector2.UnitX * (blocked ? Maths.Sign(toOpponent.X) : 0));
    }

    void Defend(Sight seen)
    {
        Steer(seen.Puck - seen.Me);
        if (hands.Checks && Vector2.Distance(seen.Puck, seen.Me) < 4)
            Press(random.Next(2) == 0 ? Key.K : Key.L, random.Next(TapFrames, 40), rest: 30);
    }

    /// <summary>The nearest of the eight directions that keys can give.</summary>
    void Steer(Vector2 way)
    {
        const float Sector = 0.383f;
        way = way.Normalized();
        ReadOnlySpan<float> pulls = [-way.X, way.X, -way.Y, way.Y];
        for (int i = 0; i < Directions.Length; i++) Hold(Directions[i], pulls[i] > Sector);
    }

    void Press(Key key, int frames, int rest)
    {
        if (button is not null || frame < readyAt) return;
        button = key;
        releaseAt = frame + frames;
        readyAt = frame + frames + rest;
        Hold(key, true);
    }

    void Release(Key key)
    {
        button = null;
        Hold(key, false);
    }

    void Hold(Key key, bool down)
    {
        if (down ? held.Add(key) : held.Remove(key)) hold(key, down);
    }
}

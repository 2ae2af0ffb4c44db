namespace Blueline.Tools;

/// <summary>Somebody at the game's keys and mouse who knows no hockey: he holds, taps and clicks whatever he comes upon.</summary>
sealed class Fidgeter(int seed)
{
    const int TurnEvery = 25, TapEvery = 15, TouchEvery = 20, LongestHoldFrames = 80;

    static readonly Key[] Ways = [Key.Up, Key.Down, Key.Left, Key.Right, Key.W, Key.A, Key.S, Key.D];

    /// <summary>Each as often as it stands here.</summary>
    static readonly Key[] Buttons =
        [Key.J, Key.K, Key.K, Key.L, Key.I, Key.I, Key.Z, Key.X, Key.C, Key.V, Key.Space, Key.Space, Key.Enter, Key.Tab];

    readonly Random random = new(seed);
    readonly Dictionary<Key, int> held = [];
    PointerPhase lastPhase = PointerPhase.Up;
    int frame;

    /// <summary>Call it before every frame.</summary>
    public void Step()
    {
        frame++;
        foreach (var (key, until) in held)
            if (frame >= until) LetGo(key);
        if (random.Next(TurnEvery) == 0) Hold(Ways[random.Next(Ways.Length)]);
        if (random.Next(TapEvery) == 0) Hold(Buttons[random.Next(Buttons.Length)]);
        if (random.Next(TouchEvery) == 0) Touch();
    }

    public void LetGo()
    {
        foreach (var key in held.Keys) LetGo(key);
        if (lastPhase != PointerPhase.Up) Touch(PointerPhase.Up);
    }

    void Hold(Key key)
    {
        if (held.TryAdd(key, frame + random.Next(2, LongestHoldFrames))) Input.Feed.Press(key);
    }

    void LetGo(Key key)
    {
        held.Remove(key);
        Input.Feed.Release(key);
    }

    /// <summary>Down, on and up at different moments: the frames between them skate, or hold a button.</summary>
    void Touch() => Touch(lastPhase switch
    {
        PointerPhase.Up => PointerPhase.Down,
        PointerPhase.Down => PointerPhase.Move,
        _ => PointerPhase.Up,
    });

    void Touch(PointerPhase phase)
    {
        lastPhase = phase;
        Input.Feed.MousePosition = AnyPoint();
        Input.Feed.Touch(phase, Input.Feed.MousePosition);
    }

    Vector2 AnyPoint() => World.Current.ScreenSize * new Vector2(random.NextSingle(), random.NextSingle());
}

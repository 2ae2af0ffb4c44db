namespace Blueline.Bench;

/// <summary>A number that changes with any position, event or goal of a match.</summary>
sealed class Fingerprint
{
    readonly Match match;
    readonly List<Player> players;
    readonly HumanController? human;

    public Fingerprint(Match match)
    {
        this.match = match;
        players = match.StateManager.AllPlayers;
        human = match.Observers.OfType<HumanGameControls>().SingleOrDefault()?.HumanController;
        foreach (var field in typeof(Match).GetFields())
            if (field.GetValue(match) is EventBase raised) Listen((dynamic)raised, field.Name);
    }

    public ulong Value { get; private set; } = 14695981039346656037;

    /// <summary>Call it after every step.</summary>
    public void AddStep()
    {
        Add(match.Puck.Position);
        foreach (var player in players) Add(player.Position);
        Add(PlaceOf(match.PossessionPlayer));
        Add(PlaceOf(human?.ControlledPlayer));
        foreach (var team in match.Teams) Add((uint)team.score);
    }

    void Listen(Event raised, string name) => raised.Add(this, () => AddEvent(name));
    void Listen<T>(Event<T> raised, string name) => raised.Add(this, one => AddEvent(name, one));
    void Listen<TA, TB>(Event<TA, TB> raised, string name) => raised.Add(this, (a, b) => AddEvent(name, a, b));

    void AddEvent(string name, params object?[] about)
    {
        Add(name);
        foreach (object? thing in about)
        {
            if (thing is Player player) Add(PlaceOf(player));
            else Add($"{thing}");
        }
    }

    uint PlaceOf(Player? player) => player is null ? uint.MaxValue : (uint)players.IndexOf(player);

    void Add(Vector3 place)
    {
        Add(BitConverter.SingleToUInt32Bits(place.X));
        Add(BitConverter.SingleToUInt32Bits(place.Y));
        Add(BitConverter.SingleToUInt32Bits(place.Z));
    }

    void Add(string text)
    {
        foreach (char letter in text) Add(letter);
    }

    /// <summary>No two values lead from one number to the same next one.</summary>
    void Add(uint value) => Value = BitOperations.RotateLeft(Value ^ value, 23) * 1099511628211;
}

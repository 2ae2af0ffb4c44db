namespace ZazovaZido;

/// <summary>A row of seats along its x axis, on which those who are off the ice are shown as still characters.</summary>
public sealed class Bench : Component
{
    /// <summary>Without all four nobody is shown, and the seats are still kept.</summary>
    public BenchPlayerBake? benchPlayerBake, benchGoalieBake;
    public Template? benchPlayerPrefab, benchGoaliePrefab;

    /// <summary>The seats; the last <see cref="goalieCount"/> are for goalies.</summary>
    public required Player?[] players;
    public int goalieCount = 1;
    public float width = 1;

    /// <summary>Where players come and go, in the bench's own space.</summary>
    public Vector3 entryExitPoint;

    BenchPlayer[] characters = [];

    public Vector3 EntryExitPointWorldPosition => Owner.TransformPoint(entryExitPoint);
    public Vector2 EntryExitPointRinkPosition => EntryExitPointWorldPosition.WorldToRinkVector();

    /// <summary>In place of the materials of the seated characters' templates.</summary>
    public Material[]? Materials
    {
        get;
        set
        {
            field = value;
            if (value is null) return;
            foreach (var character in characters) character.AssignMaterials(value);
        }
    }

    int SkaterSeats => players.Length - goalieCount;

    public float GetCenterX(int seat) => width * ((seat + 0.5f) / players.Length - 0.5f);
    public Vector3 GetPlayerBenchPosition(int seat) => Owner.TransformPoint(new(GetCenterX(seat), 0, 0));

    public Vector3 GetPlayerBenchPosition(Player player) =>
        SeatOf(player) is >= 0 and var seat ? GetPlayerBenchPosition(seat) : Owner.Position;

    /// <summary>Gives him the first free seat of his kind, if there is one.</summary>
    public void OccupyBench(Player player)
    {
        if (SeatOf(player) >= 0) return;
        int seat = player.playerData.position == PlayerPosition.GoalieOrExtra
            ? Array.IndexOf(players, null, SkaterSeats, goalieCount)
            : Array.IndexOf(players, null, 0, SkaterSeats);
        if (seat < 0) return;
        players[seat] = player;
        ShowSeat(seat);
    }

    public void VacateBench(Player player)
    {
        int seat = SeatOf(player);
        if (seat < 0) return;
        players[seat] = null;
        ShowSeat(seat);
    }

    protected override void Started()
    {
        if (benchPlayerBake is null || benchGoalieBake is null || benchPlayerPrefab is null || benchGoaliePrefab is null) return;
        benchPlayerBake.Initialise();
        benchGoalieBake.Initialise();
        characters = [.. Enumerable.Range(0, players.Length).Select(seat => seat < SkaterSeats
            ? AddCharacter(seat, benchPlayerPrefab, benchPlayerBake)
            : AddCharacter(seat, benchGoaliePrefab, benchGoalieBake))];
    }

    BenchPlayer AddCharacter(int seat, Template template, BenchPlayerBake bake)
    {
        var character = template.Build().Inactive().Get<BenchPlayer>()!;
        character.Bake = bake;
        character.BakeIndex = Rng.Cosmetic.Range(0, bake.SampleCount);
        World.Spawn(character.Owner, Owner).Position = GetPlayerBenchPosition(seat);
        if (Materials is { Length: > 0 }) character.AssignMaterials(Materials);
        return character;
    }

    int SeatOf(Player player) => Array.IndexOf(players, player);

    void ShowSeat(int seat)
    {
        if (characters is []) return;
        if (players[seat] is { } player) characters[seat].AssignPlayer(player);
        characters[seat].Owner.SetActive(players[seat] is not null);
    }
}

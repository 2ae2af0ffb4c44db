namespace ZazovaZido;

/// <summary>
/// Lets a developer pick a skater of a running match and send him over the ice: a click on a skater takes him, and one on
/// the ice is his target, at which he faces where the pointer is let go.
/// </summary>
public sealed class SkaterTest : MatchObserver
{
    public const string Speed = "Speed", Turn = "Turn";

    const float Reach = 1.2f, ShortestDrag = 0.5f;

    static readonly Plane Ice = new(Vector3.UnitY, 0);

    public required DebugCanvas Canvas;
    public required PlayerInstructor Instructor;
    public required ValueGraphView Graph;
    public required SceneObject View;

    /// <summary>From the skater to the camera that follows him.</summary>
    public Vector3 ViewOffset;

    Player player = null!;

    protected override void Created()
    {
        Canvas.match = Match;
        Canvas.timeKeeping = Match.StateManager.timeKeeping;
        foreach (var one in Match.Teams.SelectMany(team => team.players))
            one.Owner.Child(PlayerBones.Root)!.Add(new BoneHighlighter());
        Take(Match.HomeTeam.ActiveRinkPlayers.First(one => one.IsOutfield));
    }

    protected override void Step()
    {
        foreach (var record in Input.Pointers) Follow(record);

        // At a faceoff everybody has his own place to go to.
        Instructor.Enabled = Match.StateManager.timeKeeping.inPlay;

        player.valueGraph.Advance();
        player.valueGraph.SubmitValue(Speed, player.Motion.CurrentVelocityVector.Length());
        player.valueGraph.SubmitValue(Turn, player.Motion.CurrentTurnFactor);
    }

    protected override void LateStep() => View.Position = player.Position + ViewOffset;

    void Follow(PointerRecord record)
    {
        if (Camera.Main?.ScreenRay(record.Position) is not { } ray || !ray.Meets(Ice, out float distance)) return;
        var place = ray.At(distance);
        if (record.Phase != PointerPhase.Down)
        {
            if (Vector3.Distance(place, Instructor.target.Position) > ShortestDrag) Instructor.heading.Position = place;
        }
        else if (SkaterAt(place) is { } skater) Take(skater);
        else
        {
            Instructor.heading.Position += place - Instructor.target.Position;
            Instructor.target.Position = place;
        }
    }

    Player? SkaterAt(Vector3 place) => Match.StateManager.ActiveRinkPlayers
        .Where(one => one.IsOutfield && Vector3.Distance(one.Position, place) < Reach)
        .MinBy(one => Vector3.Distance(one.Position, place));

    void Take(Player taken)
    {
        if (player is not null) BonesOf(player).Selected = false;
        player = taken;
        BonesOf(player).Selected = true;
        Instructor.player = player.movementAI;
        Graph.Graph = player.valueGraph;
    }

    static BoneHighlighter BonesOf(Player player) => player.Owner.Child(PlayerBones.Root)!.Get<BoneHighlighter>()!;
}

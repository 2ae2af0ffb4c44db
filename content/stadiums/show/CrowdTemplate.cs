/*
 * Turns a stadium's file of seats into its crowd, drawn with one instanced renderer for each block
 * of rows. The constructor splits the rows once, by whether a front block of the plan holds them,
 * and draws the others flat. The front rows stay empty until the caller picks FlatFrontRows or
 * AddBlocks, both of which extend the Crowd made by the constructor. Flat rows share one mesh and
 * one material.
 */
using System.Runtime.InteropServices;
using Row = Blueline.Engine.InstancedRenderer.Instance;

namespace Blueline.Content;

/// <summary>A stadium's crowd: flat people on all its seats, of whom the high class makes the front rows round.</summary>
sealed class CrowdTemplate
{
    const int SeatsARow = 8;

    readonly StadiumLook look;
    readonly ILookup<bool, SeatRow> rowsByFront;
    readonly Mesh rowOfPeople = RowOfPeople();

    /// <summary>One entry of seats.bytes. The rows of a block are drawn, or left out, together.</summary>
    readonly record struct SeatRow(float Block, Row Row);

    public CrowdTemplate(StadiumLook look)
    {
        this.look = look;
        var rows = ReadSeats(look);
        var blocks = look.Plan.FrontBlocks;
        // True leads to the front rows. A lookup gives an empty sequence for a key it lacks, so a
        // plan without front blocks needs no special case.
        rowsByFront = rows.ToLookup(seats => blocks.Any(block => Holds(block, seats.Row.Position)));

        var material = ShowMaterials.FlatCrowd(look);
        var flat = Flat(rowsByFront[false], material);
        var flashes = CameraFlashes(rows);
        var voice = SoundTemplates.Crowd();
        Crowd = New("Crowd", flat, voice, New("Flashes", flashes)).Add(new Crowd
        {
            CrowdMaterial = material,
            CrowdRenderers = [.. flat.AllBelow<Renderer>()],
            AudioSystem = voice.Get<CrowdAudio>()!,
            CameraFlashParticleSystems = [flashes],
            IntroEmissionRate = new() { Low = 45, Medium = 45, High = 90, VeryHigh = 90 },
            RestlessEmissionRate = 2, ExcitedEmissionRate = 24, EcstaticEmissionRate = 60,
        });
    }

    public Crowd Crowd { get; }

    /// <summary>For the quality classes that leave the blocks empty.</summary>
    public SceneObject FlatFrontRows()
    {
        // The rows are returned without being added to the crowd's object, so the caller has to
        // place them; AddBlocks adds its own.
        var rows = Flat(rowsByFront[true], Crowd.CrowdMaterial!);
        Crowd.CrowdRenderers = [.. Crowd.CrowdRenderers, .. rows.AllBelow<Renderer>()];
        return rows;
    }

    public void AddBlocks() => Crowd.BlockManager = Crowd.Owner.Add(Spectators.Build(look)).Get<CrowdBlockManager>();

    static bool Holds(StadiumPlan.Block block, Vector3 place)
    {
        var local = (place - block.Middle).Rotated(Rotations.Yaw(-block.Heading));
        // In the block's own frame Z leads up the steps. With steps 0.8 deep and 0.4 high, a row
        // at Z 1.7 gives 2.125, hence step 2, and must lie less than 1 from the height 0.8.
        int step = Maths.RoundToInt(local.Z / block.StepDepth);
        return MathF.Abs(local.X) < block.Width / 2 && step >= 0 && step < block.StepCount
            && MathF.Abs(local.Y - step * block.StepHeight) < 1;
    }

    static SeatRow[] ReadSeats(StadiumLook look)
    {
        var (name, bytes) = look.Load<BinaryAsset>("seats");
        // The bytes are read as they lie, so the fields of SeatRow and of the engine's Instance
        // are the file's format. The cast drops an incomplete last row: two and a half rows become
        // two, and the lengths below differ.
        var rows = MemoryMarshal.Cast<byte, SeatRow>(bytes.AsSpan());
        if (rows.IsEmpty || MemoryMarshal.AsBytes(rows).Length != bytes.Length)
            throw new ContentException($"The file content/assets/{name}.bytes is damaged: it is cut short.");
        return [.. rows];
    }

    static ParticleSystem CameraFlashes(SeatRow[] rows)
    {
        var places = new Mesh("Photographers");
        foreach (var seats in rows) places.Add(new(seats.Row.Position + new Vector3(0, 1.7f, 0), default, Color.White));
        return new()
        {
            Loop = true, MaxParticles = 32, Emitter = Emitter.Surface(places),
            StartLifetime = (0.1f, 0.18f), StartSize = (1, 1.8f), StartSpeed = (0, 0), StartAngle = (-20, 20),
            SharedMaterial = Material.Effect(ShowMaterials.Picture("flash"), Blend.Additive).With("_Glow", 1.5f),
        };
    }

    /// <summary>Quads without a size: the shader reads the seat from x and unfolds each towards the camera.</summary>
    static Mesh RowOfPeople()
    {
        var mesh = new Mesh("Row");
        for (int seat = 0; seat < SeatsARow; seat++)
            mesh.AddQuad(new(seat, 0, 0), default, default, Color.White, new(0, 0, 1, 1));
        return mesh;
    }

    SceneObject Flat(IEnumerable<SeatRow> rows, Material material)
    {
        var reach = new Vector3(2.8f, 1, 2.8f);
        return New("Flat spectators", [.. rows.GroupBy(seats => seats.Block, seats => seats.Row).Select(block =>
        {
            // The mesh has no size of its own, so the bounds come from the rows. A single row at
            // (10, 3, 20) gives (7.2, 3, 17.2) to (12.8, 5, 22.8). A group is never empty, so
            // Aggregate needs no seed.
            var places = block.Select(row => row.Position + Vector3.UnitY);
            var bounds = Bounds.Between(places.Aggregate(Vector3.Min) - reach, places.Aggregate(Vector3.Max) + reach);
            return New("Block", new InstancedRenderer(rowOfPeople, material, [.. block]) { LocalBounds = bounds });
        })]);
    }
}

/*
 * Builds the visible parts of a hall from one look: the model, its crowd, the goals and the key
 * light. The model's parts find their materials by name in the set made for that look, and the
 * crowd takes its own from there too. Hall adds the crowd to the model first and then sets
 * reflections and gates part by part, while Backdrop joins all the pieces for use without a match.
 */
using System.Runtime.InteropServices;

namespace Blueline.Content;

/// <summary>What is seen of a hall, from the models of art/rink.</summary>
public sealed class HallScenery(HallLook look)
{
    const int SeatsARow = 8;

    /// <summary>
    /// These must equal the names of the model's children; a part that isn't listed has its
    /// reflection switched off.
    /// </summary>
    static readonly string[] Mirrored = ["Boards", "BoardsTrim", "GateClosed", "GateClosedTrim", "Floodlights"];

    readonly HallMaterials materials = new(look);

    /// <summary>One entry of seats.bytes. The rows of a block are drawn, or left out, together.</summary>
    readonly record struct SeatRow(float Block, InstancedRenderer.Instance Row);

    /// <summary>A whole hall with its goals and its light, for where no match is played. It has no camera.</summary>
    public static SceneObject Backdrop(HallLook look)
    {
        var scenery = new HallScenery(look);
        return New("Backdrop", scenery.Hall(), scenery.KeyLight(),
            scenery.Goal().At(0, 0, -27.165f), scenery.Goal().At(0, 0, 27.165f).Turned(0, 180, 0));
    }

    internal SceneObject Hall()
    {
        var hall = Instantiate("hall").With(Spectators());
        foreach (var part in hall.Children)
        {
            // Parts without a renderer of their own, such as the group of spectators, are passed
            // over.
            part.Get<Renderer>()?.Reflected = Mirrored.Contains(part.Name);
            if (part.Name.StartsWith("GateOpen", StringComparison.Ordinal)) part.SetActive(false);
        }
        return hall;
    }

    internal SceneObject KeyLight() =>
        New("Directional Light", new Light { Rim = Color.Lerp(look.Accent, Palette.Ice, 0.3f) }).Turned(60, 42, 0);

    internal SceneObject Goal()
    {
        var goal = Instantiate("goal");
        var frame = goal.Child("Frame")!.Get<Renderer>()!;
        frame.CastsShadow = frame.Reflected = true;
        return goal;
    }

    static Mesh RowOfPeople()
    {
        var mesh = new Mesh("Row");
        // The quads have zero axes, so all four corners fall on the seat and the mesh itself gives
        // a spectator no size.
        for (int seat = 0; seat < SeatsARow; seat++) mesh.AddQuad(new(seat, 0, 0), default, default, Color.White, new(0, 0, 1, 1));
        return mesh;
    }

    SceneObject Instantiate(string model) => Assets.RequireFile<Model>("Models/Hall/" + model).Instantiate(materials.Named);

    SceneObject Spectators()
    {
        var (mesh, reach) = (RowOfPeople(), new Vector3(2.8f, 1, 2.8f));
        // The bytes are reinterpreted, not parsed: the fields of SeatRow must keep the file's
        // order and sizes. A rest too short for an entry is dropped.
        var rows = MemoryMarshal.Cast<byte, SeatRow>(Assets.RequireFile<BinaryAsset>("Models/Hall/seats").Bytes.AsSpan()).ToArray();
        return New("Spectators", [.. rows.GroupBy(seats => seats.Block, seats => seats.Row).Select(block =>
        {
            var places = block.Select(row => row.Position + Vector3.UnitY);
            // Raised by 1 and widened by 1, the box reaches from the lowest row to 2 above the
            // highest: rows at 3 and 5 give 3 to 7. A group has at least one row, so Aggregate has
            // something to start from.
            var bounds = Bounds.Between(places.Aggregate(Vector3.Min) - reach, places.Aggregate(Vector3.Max) + reach);
            return New("Block", new InstancedRenderer(mesh, materials.Named("Crowd"), [.. block]) { LocalBounds = bounds });
        })]);
    }
}

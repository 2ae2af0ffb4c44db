namespace Blueline.Engine;

/// <summary>Where particles are born and which way they fly, in the space of their object.</summary>
public sealed class Emitter(Func<Dice, (Vector3 Position, Vector3 Direction)> draw)
{
    /// <summary>In all directions.</summary>
    public static Emitter Point(float radius = 0) => new(dice =>
    {
        var direction = dice.OnUnitSphere;
        return (direction * radius, direction);
    });

    /// <summary>Along z, and up to so many degrees off it.</summary>
    public static Emitter Cone(float degrees, float radius = 0) => new(dice =>
    {
        var spot = dice.InsideUnitCircle;
        float lean = spot.Length() * degrees;
        return (new(spot * radius, 0), new(spot.Normalized() * Maths.Sin(lean), Maths.Cos(lean)));
    });

    /// <summary>From anywhere inside, along z.</summary>
    public static Emitter Box(Vector3 size) =>
        new(dice => ((new Vector3(dice.Value, dice.Value, dice.Value) - new Vector3(0.5f)) * size, Vector3.UnitZ));

    /// <summary>From a disc across z, outwards.</summary>
    public static Emitter Disc(float radius) => new(dice =>
    {
        var spot = dice.InsideUnitCircle;
        return (new(spot * radius, 0), new(spot.Normalized(), 0));
    });

    /// <summary>From the vertices of a mesh, along their normals.</summary>
    public static Emitter Surface(Mesh mesh) => new(dice =>
    {
        var vertex = mesh.Vertices[dice.Range(0, mesh.Vertices.Length)];
        return (vertex.Position, vertex.Normal);
    });

    internal (Vector3 Position, Vector3 Direction) Draw() => draw(Rng.Cosmetic);
}

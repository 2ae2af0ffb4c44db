namespace ZazovaZido;

/// <summary>Draws the values of a <see cref="ValueGraph"/> as curves, each in its colour and over its own range.</summary>
public sealed class ValueGraphView : Graphic
{
    public readonly record struct Curve(string Key, float Min, float Max, Color Color);

    const float LineWidth = 2.5f;

    public required Curve[] Curves;
    public ValueGraph? Graph;

    protected override void Build(UiMesh mesh)
    {
        if (Graph is null) return;
        foreach (var curve in Curves)
            if (Graph.Keys.Contains(curve.Key)) Build(mesh, curve);
    }

    void Build(UiMesh mesh, in Curve curve)
    {
        Vector2? last = null;
        for (int index = 0; index < ValueGraph.valueHistory; index++)
        {
            float value = Graph!.GetValue(curve.Key, index);
            Vector2? next = float.IsNaN(value) ? null : Rect.Bounds.Min + Rect.Bounds.Size * new Vector2(
                index / (ValueGraph.valueHistory - 1f), Maths.InverseLerp(curve.Min, curve.Max, value));
            if (last is { } from && next is { } to)
            {
                var side = new Vector2(from.Y - to.Y, to.X - from.X).Normalized() * (LineWidth / 2);
                mesh.Quad(new(from - side, default, curve.Color), new(to - side, default, curve.Color),
                    new(to + side, default, curve.Color), new(from + side, default, curve.Color));
            }
            last = next;
        }
    }
}

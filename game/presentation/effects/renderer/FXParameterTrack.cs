namespace ZazovaZido;

/// <summary>The course of one shader property over the time of an effect, from 0 to 1.</summary>
public sealed class FXParameterTrack
{
    public enum ParameterType { Float, Color, Vector, TextureST }

    public ParameterType Type = ParameterType.Color;
    public bool Active;
    public Curve FloatValue = new(), FloatValueY = new(), FloatValueZ = new();
    public Gradient ColorValue = Gradient.White;

    string? mapping;

    public static FXParameterTrack Of(Curve values) => new() { Type = ParameterType.Float, Active = true, FloatValue = values };
    public static FXParameterTrack Of(Gradient colors) => new() { Active = true, ColorValue = colors };

    /// <summary>The property that holds a texture's scale and offset.</summary>
    internal static string MappingOf(string texture) => texture + "_ST";

    internal void Apply(Material material, string property, float time)
    {
        switch (Type)
        {
            case ParameterType.Float:
                material.Set(property, FloatValue.Evaluate(time));
                break;
            case ParameterType.Color:
                material.Set(property, ColorValue.Evaluate(time));
                break;
            case ParameterType.Vector:
                Vector3 vector = new(FloatValue.Evaluate(time), FloatValueY.Evaluate(time), FloatValueZ.Evaluate(time));
                material.Set(property, vector);
                break;
            case ParameterType.TextureST:
                mapping ??= MappingOf(property);
                var scale = material.TryGet(mapping, out var present) ? present : Vector4.One;
                material.Set(mapping, scale with { Z = FloatValue.Evaluate(time), W = FloatValueY.Evaluate(time) });
                break;
        }
    }
}

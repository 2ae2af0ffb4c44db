namespace Blueline.Content;

/// <summary>The light on the characters. It stands where the stadium's baked sun does, so that shadows agree.</summary>
/// <param name="Height">In degrees; higher than a low sun, whose shadows would be too long to read.</param>
public sealed record KeyLight(float Heading, float Height, string Key, string Above, string Below, string Rim)
{
    public SceneObject Build()
    {
        var light = new Light
        {
            Color = Color.Hex(Key), AmbientAbove = Color.Hex(Above), AmbientBelow = Color.Hex(Below), Rim = Color.Hex(Rim),
        };
        return New("Directional Light", light).Turned(Height, Heading + 180, 0);
    }
}

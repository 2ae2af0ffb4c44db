namespace Blueline.Engine;

/// <summary>Says which renderers show an object at which size on the screen, and gives them the distances for that.</summary>
public sealed class LodGroup : Component
{
    /// <summary>The renderers of one level, and the share of the screen's height down to which they show the object.</summary>
    public sealed record Level(float ScreenHeight, Renderer[] Renderers);

    /// <summary>The height of the object in metres.</summary>
    public float Size = 2;

    /// <summary>The finest first. A last level that ends at 0 is drawn at any distance.</summary>
    public Level[] Levels
    {
        get;
        set
        {
            field = value;
            float begins = 0;
            foreach (var level in value)
            {
                float ends = Size * Renderer.UsualZoom / (2 * level.ScreenHeight);
                foreach (var renderer in level.Renderers)
                {
                    renderer.MinDistance = begins;
                    renderer.MaxDistance = ends;
                }
                begins = ends;
            }
        }
    } = [];
}

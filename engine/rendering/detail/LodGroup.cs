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
                float ends = EndOf(level);
                foreach (var renderer in level.Renderers)
                {
                    renderer.LodGroup = this;
                    renderer.MinDistance = begins;
                    renderer.MaxDistance = ends;
                }
                begins = ends;
            }
        }
    } = [];

    /// <summary>The distance at which a level begins; one past the last counts as the last.</summary>
    public float StartOf(int level) => Math.Min(level, Levels.Length - 1) is > 0 and var index ? EndOf(Levels[index - 1]) : 0;

    float EndOf(Level level) => Size * Renderer.UsualZoom / (2 * level.ScreenHeight);
}

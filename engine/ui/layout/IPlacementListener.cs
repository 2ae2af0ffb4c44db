namespace Blueline.Engine;

/// <summary>A component that acts in the midst of the layout, so that what it moves is never a frame late.</summary>
public interface IPlacementListener
{
    /// <summary>Its box has its place, and those of its children come next. It must not add or remove anything.</summary>
    void Placed();
}

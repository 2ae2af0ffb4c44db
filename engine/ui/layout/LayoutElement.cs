namespace Blueline.Engine;

/// <summary>States the size that a box would like to have, in place of what its content needs.</summary>
public sealed class LayoutElement : Component
{
    public required Vector2 PreferredSize;
}

namespace Blueline.Engine;

/// <summary>A component that decides where the graphics at and below its object catch the pointer.</summary>
public interface IRaycastFilter
{
    /// <summary>False lets the pointer through to what lies behind.</summary>
    bool IsRaycastLocationValid(Vector2 screenPoint);
}

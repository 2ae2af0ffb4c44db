namespace Blueline.Engine;

/// <summary>Fades or locks everything at and below its object.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;
    public bool Interactable = true;
    public bool BlocksPointer = true;

    internal bool IsAnimated { get; init; }
}

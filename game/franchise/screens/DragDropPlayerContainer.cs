namespace ZazovaZido;

/// <summary>What the tutorial steps need of a place from which a card can be dragged. There is no such place yet.</summary>
public abstract class DragDropPlayerContainer : Component
{
    public abstract PlayerCard? Card { get; }

    public abstract void SetDragDropEnabled(bool enabled);
}

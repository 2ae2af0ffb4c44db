namespace ZazovaZido;

/// <summary>The panel that opens beside an opponent or a boss on the ladder's map.</summary>
public sealed class ArcadeLevelProgressionFlyout : Component
{
    public required OpponentPanel Panel;

    /// <summary>Points from its left edge at whom it is about.</summary>
    public required UiRect Pointer;

    public void PointAt(float y)
    {
        Owner.Rect.LayOutNow();
        float reach = Owner.Rect.Bounds.Height / 2 - Pointer.Size.Y;
        Pointer.Position.Y = Maths.Clamp(y, -reach, reach);

        // On a high screen the panel has to follow its pointer.
        Owner.Rect.Position.Y = y - Pointer.Position.Y;
    }
}

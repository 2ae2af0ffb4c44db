namespace ZazovaZido;

/// <summary>The card in the player's hand: it follows the pointer in a drag, and the selection while it is carried.</summary>
public sealed class DragPlayerHost : Component
{
    /// <summary>How far it hovers from the middle of its place, as a share of that place's size.</summary>
    static readonly Vector2 Hover = new(-0.05f, 0.05f), HoverOverTarget = new(0.4f, 0.3f);

    public required SwapRefusal Refusal;

    /// <summary>Where the keys go on from when a card has been picked up.</summary>
    public Func<PlayerCard, Widget?>? LikelyTarget;

    DragDropPlayerContainer? source;

    public PlayerCardView? DragPlayer { get; private set; }
    public PlayerCardView? DragGoalie { get; private set; }

    /// <summary>The place of a card that was picked up by a key or a click, and stays in the hand until the next.</summary>
    public DragDropPlayerContainer? Carried { get; private set; }

    FocusScope? Scope => field ??= Owner.Above<FocusScope>();

    /// <summary>Makes it the host of all containers.</summary>
    public void Prepare(Template skaterTemplate, Template goalieTemplate, bool animated)
    {
        DragPlayer ??= skaterTemplate.CardView(Owner, animated);
        DragGoalie ??= goalieTemplate.CardView(Owner, animated);
        Abandon();
        DragDropPlayerContainer.DragContainer = this;
    }

    public void Retire()
    {
        Abandon();
        if (DragDropPlayerContainer.DragContainer == this) DragDropPlayerContainer.DragContainer = null;
    }

    public void SetPlayer(PlayerCard? card) => card.ShowIn(DragPlayer, DragGoalie);
    public void HoldAt(Vector2 screenPoint) => Owner.Rect.MoveToScreenPoint(screenPoint);

    public void Lift(DragDropPlayerContainer from)
    {
        source = from;
        HoverOver(from.Owner.Rect, Hover);
        SetPlayer(from.Card);
        Owner.SetActive(true);
    }

    public void Carry(DragDropPlayerContainer from)
    {
        Lift(from);
        Carried = from;
        LikelyTarget?.Invoke(from.Card!)?.Select();
    }

    /// <summary>Empties the hand, and says where its card came from.</summary>
    public DragDropPlayerContainer? TakeCarried()
    {
        var carried = Carried;
        if (carried is not null) Abandon();
        return carried.Exists() ? carried : null;
    }

    // A button that is let go in another window is no drop.
    protected override void Created() => Listen(World.Current.OnApplicationPaused, _ => Abandon());

    protected override void Step()
    {
        if (BackKey.WentDown && BackKey.Take() || Carried is { IsDestroyed: true }) Abandon();
    }

    protected override void LateStep()
    {
        if (Carried is null) return;
        if (Scope?.Selected is { IsSelected: true } target) HoverOver(target.Owner.Rect, HoverOverTarget);
        else Abandon();
    }

    /// <summary>All of the card stays in sight, also over a place at the edge of the screen.</summary>
    void HoverOver(UiRect place, Vector2 offset)
    {
        var margin = Owner.Rect.ScreenBounds.Size / 2;
        var point = place.ScreenCenter + place.ScreenBounds.Size * offset;
        HoldAt(Vector2.Clamp(point, margin, World.Current.ScreenSize - margin));
    }

    /// <summary>The card stays where it was, wherever the pointer lets go.</summary>
    void Abandon()
    {
        source?.WasPickedUp = false;
        source = null;
        Carried = null;
        Owner.SetActive(false);
    }
}

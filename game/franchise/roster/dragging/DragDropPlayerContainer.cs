namespace ZazovaZido;

/// <summary>A place from which a card is dragged or picked up, and on which another is dropped to change with it.</summary>
public sealed class DragDropPlayerContainer : Component, IPressHandler, IDragHandler, IDropHandler
{
    sealed class SharedHost
    {
        public DragPlayerHost? Host;
    }

    public const float kDefaultPickupTime = 0.3f;

    /// <summary>Seconds of holding until the card is lifted. A drag that begins sooner may scroll the list instead.</summary>
    public float DragDelay;

    float? _downTime;
    Routine? _pickup;
    bool _dragWasEnabled = true, _dragDropEnabled = true;

    /// <summary>Shows the card in the hand. The screen that owns it sets it.</summary>
    public static DragPlayerHost? DragContainer
    {
        get => World.Shared<SharedHost>().Host;
        set => World.Shared<SharedHost>().Host = value;
    }

    public PlayerCardView? PlayerView
    {
        get => field ??= Owner.Below<PlayerCardView>(includeInactive: true);
        private set;
    }

    public PlayerCard? Card => PlayerView?.GetPlayerCard();
    public bool IsScrolling { get; private set; }
    public bool WasPickedUp { get; set; }

    ScrollView? ScrollParent => field ??= ScrollView.Around(Owner);
    bool MovesCard => !IsScrolling && _dragWasEnabled;

    /// <summary>The place whose card the pointer lets go of, if it holds one.</summary>
    public static DragDropPlayerContainer? DroppedBy(PointerEvent pointer) =>
        pointer.Dragged?.Get<DragDropPlayerContainer>() is { WasPickedUp: true, IsScrolling: false, Card: not null } source
            ? source
            : null;

    public void SetDragDropEnabled(bool enabled) => _dragDropEnabled = enabled;

    /// <summary>Gives it a new view of a card. In a list of <see cref="CardsInView"/> that rests until it is seen.</summary>
    public void Fill(Template template, PlayerCard card, PlayerCardView.InitialFacing facing = default, bool animated = false)
    {
        PlayerView?.Owner.DestroyNow();
        PlayerView = template.CardView(Owner, animated);
        PlayerView.Enabled = Owner.Parent?.Get<CardsInView>() is null;
        PlayerView.SetPlayer(card, facing);
    }

    /// <summary>Without a drag: picks its card up, or puts down the one that is carried.</summary>
    public void PickUpOrPutDown()
    {
        if (DragContainer is not { } host) return;
        if (host.TakeCarried() is { } source) SwapWith(source);
        else if (_dragDropEnabled && Card is not null) host.Carry(this);
    }

    public void Pressed(PointerEvent pointer)
    {
        WasPickedUp = false;
        if (!_dragDropEnabled) return;
        _downTime = Time.RealNow;
        _pickup = Run(LiftAfterDelay());
    }

    public void Released(PointerEvent pointer) => HideCopy();
    public void ExpectDrag(PointerEvent pointer) => ScrollParent?.ExpectDrag(pointer);

    public void BeginDrag(PointerEvent pointer)
    {
        IsScrolling = MeansScrolling(pointer);
        _downTime = null;
        _dragWasEnabled = _dragDropEnabled;
        _pickup?.Stop();
        if (MovesCard)
        {
            DragContainer?.TakeCarried();
            ShowCopy();
        }
        else ScrollParent?.BeginDrag(pointer);
    }

    public void Drag(PointerEvent pointer)
    {
        if (MovesCard) DragContainer?.HoldAt(Owner.Rect.ScreenCenter + pointer.Position - pointer.PressPosition);
        else ScrollParent?.Drag(pointer);
    }

    public void EndDrag(PointerEvent pointer)
    {
        if (MovesCard) HideCopy();
        else ScrollParent?.EndDrag(pointer);
    }

    public void Drop(PointerEvent pointer)
    {
        if (DroppedBy(pointer) is { } source) SwapWith(source);
    }

    bool MeansScrolling(PointerEvent pointer)
    {
        if (DragDelay <= 0 || WasPickedUp || Time.RealNow - _downTime > DragDelay || ScrollParent is not { } list) return false;
        if (list.Horizontal) return true;
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return list.Range.Y > 0 && way.X <= way.Y;
    }

    IEnumerator<Wait> LiftAfterDelay()
    {
        yield return Wait.Seconds(DragDelay > 0 ? DragDelay : kDefaultPickupTime);
        ShowCopy();
    }

    void ShowCopy()
    {
        if (DragContainer is not { Owner.ActiveSelf: false } host || Card is null) return;
        host.Lift(this);
        WasPickedUp = true;
    }

    void HideCopy()
    {
        _pickup?.Stop();
        if (DragContainer is { Carried: null } host) host.Owner.SetActive(false);
    }

    void SwapWith(DragDropPlayerContainer source)
    {
        if (!_dragDropEnabled || Card is not { } card || source.Card is not { } dropped) return;
        Log.Info($"Dropping {dropped.FullName} on {card.FullName}");
        if (FranchiseTeamManager.Instance is not { } manager) return;
        if (!manager.SwapPlayers(dropped, card))
        {
            DragContainer?.Refusal.Explain(dropped, card);
            return;
        }
        source.PlayerView!.SetPlayer(card);
        PlayerView!.SetPlayer(dropped);
        source.WasPickedUp = false;
        manager.MenuNavigation?.OnSquadChanged.Raise();
    }
}

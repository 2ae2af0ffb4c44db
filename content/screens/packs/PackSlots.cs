using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The row of four slots in which won packs wait: three for wins and a golden one for a promotion.</summary>
static class PackSlots
{
    const int Count = RewardPackSlotsManager.kMatchWinSlotTypeCount + RewardPackSlotsManager.kSeasonPromotionSlotTypeCount;
    const float Width = 128, Height = 170, SlotGap = 12, FootHeight = 38, IconSize = 24;

    /// <summary>The front end has one such row.</summary>
    public static SceneObject Build(FrontEnd front)
    {
        var details = front.Get<CardPackPopup>();
        details.Manager = new()
        {
            MenuNavigation = front.Navigation, CardPackPopup = details, PackOpening = front.Get<PackOpening>(),
        };
        return Row(SlotGap, [details.Manager, .. Enumerable.Range(0, Count).Select(SlotView)]).Sized(Auto, Height);
    }

    static SceneObject SlotView(int slot)
    {
        bool forPromotion = slot >= RewardPackSlotsManager.kSeasonPromotionSlotStartIndex;
        var picture = Slot("Pack").Place(Anchor.Top, 0, -Gap.Small, 86, 120).Take(out Image image);
        var locked = Box("Locked",
            Picture("Cards/padlock").Place(Anchor.TopRight, -Gap.Tiny, -Gap.Tiny, 36, 36),
            Foot(Navy, Headline("", TextSize.Body).Take(out Text lockedTime)));
        var counting = Box("Counting",
            Plate(Night.Faded(0.9f), null, Label("", 20, Sky).Inset(Gap.Tiny).Take(out Text timer))
                .Place(Anchor.Top, 0, -Gap.Small, Width - Gap.Medium, 28),
            Foot(Green,
                Headline("", TextSize.Body).Take(out Text price),
                Slot("Currency").Sized(IconSize, IconSize).Take(out Image currency)));
        var rays = Box("Rays", new Mask(), RewardSelectScreen.Halo(Gold, Height * 1.3f)).Inset(PanelRim).Inactive();
        var ready = Foot(Gold, Headline(Term("PackSlots/Open"), TextSize.Body));
        var owned = Box("Owned",
            Plate(Color.Lerp(Blue, Sky, 0.2f), Navy).Inset(PanelRim), rays, picture, locked, counting, ready);

        var empty = Column(Gap.Small,
            Picture(forPromotion ? "Menu/cup" : "Cards/star_socket", White.Faded(0.75f)).Sized(56, 56),
            Label(Term(forPromotion ? "PackSlots/ForPromotion" : "PackSlots/ForWin"), TextSize.Small, forPromotion ? Gold : Steel)
                .Wrapping()).Padded(Gap.Small + Gap.Tiny);
        var mark = Rim(White).Inset(-5).Inactive();
        var panel = Panel($"Slot {slot}", new PointerArea(), empty, owned, mark).Sized(Width, Height);
        var view = panel.Add(new RewardPackSlot
        {
            Slot = slot, PackOwnedPanel = owned, NoPackPanel = empty, Locked = locked, RushBuy = counting, Open = ready,
            PackImage = image, LockedTime = lockedTime, Rush = new(timer, price, currency),
            PackImageAnimator = owned.Animated(Moves(picture, rays)).Get<Animator>(),
            Button = panel.Add(new Button { SelectedMark = mark, Springy = panel.Rect }),
        });
        view.Button!.OnClick.Add(view, view.Pressed);
        return panel;
    }

    static SceneObject Foot(Color color, params ReadOnlySpan<IPart> parts) =>
        Plate(color, Color.Lerp(color, Night, 0.25f), Row(Gap.Tiny, parts).Padded(Gap.Tiny))
            .Place(Anchor.Bottom, 0, PanelRim, Width - 2 * PanelRim, FootHeight);

    /// <summary>A pack that unlocks ticks like a clock, and one that is ready hops.</summary>
    static StateGraph Moves(SceneObject picture, SceneObject rays)
    {
        const float Tick = 0.08f, Hop = 0.2f;
        var graph = new StateGraph(MachineRole.Interface);
        graph.Base.State(RewardPackSlot.LockedAnimation).Animates(picture.Turns(0), rays.Shows(false));
        graph.Base.State(RewardPackSlot.UnlockingAnimation)
            .Animates(picture.Turns(0).To(4, Tick).To(-3, Tick).To(0, Tick), rays.Shows(false));
        graph.Base.State(RewardPackSlot.UnlockedAnimation)
            .Animates(picture.Moves(Vector2.Zero).To(new(0, 14), Hop, Ease.Out).To(Vector2.Zero, Hop, Ease.In), rays.Shows(true));
        return graph;
    }
}

/*
 * Builds the popup that lists objectives, with a scrolling column, a countdown and a template for
 * its entries. Add gives ObjectivesPopup the empty column and the Entry method as its prefab, so
 * the rows are made later, from data. Entry lays out one row with its progress bars, rewards,
 * arrows and state, and passes the controls to an ObjectiveEntry. The buttons are wired after
 * that, since their handlers are methods of the entry.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The popup that lists the day's objectives.</summary>
static class ObjectivesScreen
{
    const float Width = 860, RowHeight = 72, ShownRows = 5, StateWidth = 132, IconSize = 44, CaptionWidth = 76;

    public static void Add(FrontEnd front, SceneObject completePopup)
    {
        var rows = Column(Gap.Small);
        var timer = Row(Gap.Small,
            Picture("Objectives/stopwatch").Sized(36, 36),
            Label(Term("ArcadeObjectives/NewOnesIn"), TextSize.Body, Palette.Ice),
            Headline("", TextSize.Large, Gold, Anchor.Left).Take(out Text countdown).Wide(StateWidth));
        // Five rows with their gaps fit in view; the rest is reached by scrolling. The timer
        // stands outside the scrolling part and so stays visible.
        var popup = Popup(Term("ArcadeObjectives/Daily"), Width, front.Navigation.ClosePopup,
            Scrolling(rows).High(ShownRows * (RowHeight + Gap.Small)), timer);
        // The popup opened on completion is passed in, so it must have been built before this one.
        front.AddPopup("Objectives", popup, new ObjectivesPopup
        {
            ObjectiveController = front.Get<ObjectiveController>(), ObjectivePrefab = new(Entry), CompletePopup = completePopup,
            ObjectivesContainer = rows, TimerContainer = timer, TimerText = countdown,
        });
    }

    static SceneObject Entry()
    {
        var daily = Progress(out var dailyTier, out var dailyBar, out var dailyCount);
        var longTerm = Progress(out var termTier, out var termBar, out var termCount);
        var pack = Amount(Slot("Pack").Take(out Image packImage), out var packs);
        // The order of this list matters: packs come first, then one amount for each currency type
        // in enum order. The type at index 0 is thus found at index 1.
        List<Text> amounts = [packs];
        var rewards = Row(Gap.Small, Amount(Picture("Objectives/star", Gold), out var stars), pack);
        // Runs whenever an entry is built, so EconomyController.Instance has to be set by then and
        // CurrencyOf must find a currency for each type; a null result would throw at ID.
        foreach (var type in Enum.GetValues<CurrencyCard.CurrencyType>())
        {
            rewards.Add(Amount(CurrencyIcon(CurrencyCard.CurrencyOf(type, EconomyController.Instance!)!.ID), out var amount));
            amounts.Add(amount);
        }

        // One label serves both the daily and the long-term objective, as both fields of the entry
        // point to it.
        var expired = Label(Term("ArcadeObjectives/ObjectiveExpired"), color: Steel);
        var go = PushButton(Term("Objectives/Go"), Blue, size: TextSize.Body).Take(out Button goButton);
        var claim = PushButton(Term("Objectives/Claim"), Gold, size: TextSize.Body).Take(out Button claimButton).Pulsing();
        var left = Arrow(out var leftButton).Mirrored();
        var right = Arrow(out var rightButton);
        // Buttons has six places but four buttons: go and claim fill the first pair and again the
        // second, then come the left and right arrows. Keep the order, as the list holds nothing
        // but position to tell them apart.
        var entry = new ObjectiveEntry
        {
            Desc = Headline("", 24, align: Anchor.Left).Rich().Get<Text>()!,
            DailyProgressContainer = daily, DailyTierText = dailyTier,
            DailyProgressSlider = dailyBar, DailyProgressText = dailyCount,
            LongTermProgressContainer = longTerm, LongTermTierText = termTier,
            LongTermProgressSlider = termBar, LongTermProgressText = termCount,
            CompletedObject = Picture("Menu/tick"), LockedObject = Picture("Cards/padlock").Inset(Gap.Tiny),
            LockedText = Label("", TextSize.Small, Palette.Ice, Anchor.Left).Rich().Get<Text>()!,
            DailyExpiredObject = expired, LongTermExpiredObject = expired,
            PackRewardImage = packImage, RewardsText = amounts, StarsText = stars,
            Buttons = [goButton, claimButton, goButton, claimButton, leftButton, rightButton],
        };
        goButton.OnClick.Add(entry, entry.GoPressed);
        claimButton.OnClick.Add(entry, entry.ClaimPressed);
        leftButton.OnClick.Add(entry, entry.LeftArrowPressed);
        rightButton.OnClick.Add(entry, entry.RightArrowPressed);

        // The tick, padlock, expired label and two buttons lie on top of each other in one fixed
        // box, so the row keeps its width whichever is shown. The entry must show only the one
        // that applies.
        var state = Box("State", entry.CompletedObject, entry.LockedObject, expired, go, claim).Sized(StateWidth, 52);
        var words = Column(Gap.None, entry.Desc.Owner, daily, longTerm, entry.LockedText.Owner).Growing();
        return Plate(Color.Lerp(Blue, Navy, 0.45f), Color.Lerp(Blue, Navy, 0.75f), entry, Rim(White.Faded(0.15f)),
            Row(Gap.Medium, left, words, right, rewards, state).Padded(Gap.Medium, 0)).High(RowHeight);
    }

    /// <summary>
    /// A caption of fixed width comes before the bar, so the daily and the long-term bar start at
    /// the same place.
    /// </summary>
    static SceneObject Progress(out Text caption, out Slider bar, out Text count) => Row(Gap.Small,
        Label("", TextSize.Small, Palette.Ice, Anchor.Left).Take(out caption).Wide(CaptionWidth),
        ObjectiveRow.Progress(RowHeight, out bar, out count).Growing());

    static SceneObject Amount(SceneObject icon, out Text amount) =>
        Row(Gap.None, icon.Sized(IconSize, IconSize), Headline("").Take(out amount));

    /// <summary>
    /// The rim reaches 2 beyond the picture and starts hidden; as the button's SelectedMark it
    /// shows which arrow is selected. The picture must catch the pointer for the arrow to be
    /// clickable.
    /// </summary>
    static SceneObject Arrow(out Button button)
    {
        var mark = Rim(White).Inset(-2).Inactive();
        button = new() { SelectedMark = mark };
        return Picture("chevron").CatchingPointer().With(button, mark).Sized(IconSize, IconSize);
    }
}

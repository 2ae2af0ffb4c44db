/*
 * Builds two popups for finished objectives that share their list, all-done block and three
 * buttons, and differ in title, component and the cup that heads the long-term one. An Add method
 * first makes a Parts, which lays out the popup, then gives its controls to a new component.
 * Parts.Add joins the two and registers them with the front end. The component has to come last
 * because its initializer needs the controls, so a popup is usable only once Parts.Add has run.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The two popups that cheer completed objectives: those of the day, and those of the terms.</summary>
static class ObjectiveCompleteScreen
{
    const float Width = 780, ButtonWidth = 300, EmblemSize = 150;

    public static SceneObject AddDaily(FrontEnd front)
    {
        var parts = new Parts(front, "ArcadeObjectives/Complete", Places());
        return parts.Add("ObjectiveComplete", new ArcadeObjectiveCompletePopup
        {
            GameModeController = front.Get<GameModeController>(), CurrencyReceivedPopup = front.Get<CurrencyReceivedPopup>(),
            AllObjectivesComplete = parts.AllDone, RefrestTimerText = parts.Countdown,
            CollectButton = parts.Collect, ProgressButton = parts.Progress, BackButton = parts.Back,
        });
    }

    public static SceneObject AddLongTerm(FrontEnd front)
    {
        var emblem = Emblem("Menu/cup").Popping(0.2f, delay: 0.15f);
        var parts = new Parts(front, "ArcadeObjectives/WeeklyComplete", Column(Gap.Medium, emblem, Places()));
        return parts.Add("LongTermObjectiveComplete", new ArcadeLongTermObjectiveCompletePopup
        {
            GameModeController = front.Get<GameModeController>(), CurrencyReceivedPopup = front.Get<CurrencyReceivedPopup>(),
            AllObjectivesComplete = parts.AllDone, RefrestTimerText = parts.Countdown,
            CollectButton = parts.Collect, ProgressButton = parts.Progress, BackButton = parts.Back,
        });
    }

    /// <summary>In each place, before the objective that may be cheered, the one that comes after it.</summary>
    static SceneObject Places() => Column(Gap.Small, [.. Enumerable.Range(0, ObjectiveManager.DailyPlaces)
        .SelectMany(_ => (SceneObject[])[ObjectiveRow.Build().Popping(), ObjectiveRow.Cheering()])]);

    /// <summary>
    /// The halo is asked for at 1.7 times the emblem, 255 for 150, while the box stays at 150. The
    /// layout thus makes room for the picture only and the rays spill over its neighbours.
    /// </summary>
    static SceneObject Emblem(string sprite) =>
        Box("Emblem", RewardSelectScreen.Halo(Gold, 1.7f * EmblemSize), Picture(sprite)).Sized(EmblemSize, EmblemSize);

    /// <summary>What both popups have.</summary>
    sealed class Parts
    {
        public readonly SceneObject Collect = Choice("Collect", Gold), Progress = Choice("SeeProgress", Gold);
        public readonly SceneObject Back = Choice("Continue", Blue), AllDone;
        public readonly Text Countdown;

        readonly FrontEnd front;
        readonly SceneObject popup;
        /// <summary>
        /// Null until Add sets it, and read by the popup's close action.
        /// </summary>
        ArcadeObjectiveCompletePopup? screen;

        public Parts(FrontEnd front, string title, SceneObject body)
        {
            this.front = front;
            var timer = Row(Gap.Small,
                Label(Term("ArcadeObjectives/NewOnesIn"), TextSize.Large, Palette.Ice),
                Headline("", TextSize.Large, Gold).Take(out Countdown));
            var words = Column(Gap.Small, Title(Term("ArcadeObjectives/AllDone"), TextSize.Heading), timer);
            // Starts hidden and is shown through the component's AllObjectivesComplete. The
            // countdown lies inside it, so it can't be seen before this block is.
            AllDone = Row(Gap.Huge, Emblem("Objectives/clipboard"), words).Popping().Inactive();
            // The lambda reads screen when the popup is closed, not while it is built. Naming the
            // method directly here would fail, as screen is still null at this point.
            popup = Popup(Term(title), Width, () => screen!.OnClosePressed(),
                body, AllDone, Row(Gap.Medium, Collect, Back, Progress));
        }

        /// <summary>
        /// Call it once for a Parts: a second call would add the click handlers again and register
        /// the same popup twice.
        /// </summary>
        public SceneObject Add(string name, ArcadeObjectiveCompletePopup component)
        {
            screen = component;
            Collect.Get<Button>()!.OnClick.Add(component, component.OnCollectPressed);
            Progress.Get<Button>()!.OnClick.Add(component, component.OnProgressPressed);
            Back.Get<Button>()!.OnClick.Add(component, component.OnClosePressed);
            front.AddPopup(name, popup, component);
            front.Navigation.CustomBackMenus.Add(popup);
            return popup;
        }

        static SceneObject Choice(string words, Color color) =>
            PushButton(Term($"ArcadeObjectives/{words}"), color).Wide(ButtonWidth);
    }
}

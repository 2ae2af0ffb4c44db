/*
 * Builds the sheet of objectives that drops in from above during a match, stays a while and rises
 * again. Build makes the headings and rows hidden and hands the headings, sheet and animator to a
 * MatchHUDObjectives. The state names come from that class, so it can start the drop by name; from
 * there the graph runs through idle and reverse to Away by itself, about 3.8 seconds in all.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using static ZazovaZido.MatchHUDObjectives;

namespace Blueline.Content;

/// <summary>The day's objectives over the match. They keep to the corner opposite the score.</summary>
static class ObjectivesPanel
{
    const float Width = 500, RowHeight = 52, RoomForPause = 84, Travel = 360;
    const float DropSeconds = 0.35f, StaySeconds = 3.2f, RiseSeconds = 0.25f;
    const string Away = "Away";

    public static SceneObject Build()
    {
        // It sits on the completed heading and plays when that is shown, so no code has to start
        // it.
        var chime = new AudioSource { Clip = Sounds.One("trophy_won"), Group = AudioGroup.Interface, PlayWhenShown = true };
        var list = Heading("ArcadeObjectives/Daily", White);
        var completed = Heading("ArcadeObjectives/Complete", Gold).With(chime).Inactive();
        // Two rows for each daily place, all hidden at first. The query is lazy and builds new
        // rows whenever it is enumerated, so use it just once, as the sheet does below.
        var rows = Enumerable.Range(0, 2 * ObjectiveManager.DailyPlaces).Select(_ => ObjectiveRow.Build(RowHeight).Inactive());
        // The offset from the right edge keeps the corner free for the pause button.
        var sheet = Panel("Sheet", Column(Gap.Tiny, [list, completed, .. rows]).Padded(Gap.Small + 2))
            .Place(Anchor.TopRight, -RoomForPause, -Gap.Medium, Width, Auto).Inactive();

        // It leaves by itself, since after a completion play may go on for long.
        var above = new Vector2(0, Travel);
        var graph = new StateGraph(MachineRole.Interface);
        // The sheet is hidden here as well as moved off, so nothing of it is left on screen
        // between two drops.
        graph.Base.State(Away).Animates(sheet.Shows(false));
        graph.Base.State(kDropdownAnimatorState)
            .Animates(sheet.Shows(true), sheet.Moves(above).To(Vector2.Zero, DropSeconds, Ease.Overshoot))
            .To(kDropdownIdleAnimatorState, Condition.Ended);
        graph.Base.State(kDropdownIdleAnimatorState)
            .Animates(sheet.Shows(true).Hold(StaySeconds))
            .To(kDropdownReverseAnimatorState, Condition.Ended);
        graph.Base.State(kDropdownReverseAnimatorState)
            .Animates(sheet.Shows(true), sheet.Moves(Vector2.Zero).To(above, RiseSeconds, Ease.In))
            .To(Away, Condition.Ended);

        var panel = Box("Objectives", sheet).Animated(graph).Take(out Animator dropdown);
        var objectives = new MatchHUDObjectives
        {
            Dropdown = dropdown, ListHeading = list, CompletedHeading = completed, Sheet = sheet.Rect,
        };
        return panel.With(objectives).Inactive();
    }

    static SceneObject Heading(string term, Color color) =>
        Row(Gap.Small, Picture("Objectives/clipboard").Sized(28, 28), Headline(Term(term), TextSize.Body, color));
}

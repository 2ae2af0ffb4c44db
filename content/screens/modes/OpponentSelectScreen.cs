using static Blueline.Content.ModePieces;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>Three opponents side by side, for an exhibition match.</summary>
static class OpponentSelectScreen
{
    const float TickSize = 52;

    public static void AddTo(FrontEnd front, GameModeController controller)
    {
        var group = new ToggleGroup { Selectable = false };
        var row = Row(Gap.Large, group).Inset(0, FooterHeight, 0, 0);
        for (int rank = 0; rank < GameMode.OpponentsToChooseFrom; rank++) row.Add(Choice().Popping(delay: 0.06f * rank));
        var explanation = Headline(Term("ArcadeOpponentSelect/Explanation"), TextSize.Body);
        var body = Box("Exhibition", row, Footer(explanation, out var rating, out var play, out var cost));

        front.AddMenu(MenuNames.OpponentSelect, Scenery(brightness: 0.6f),
            MenuPage(Term("ArcadeOpponentSelect/Title"), front.Navigation.NavigateBack, body).StartingAt(play),
            new ArcadeOpponentSelect
            {
                GameModeController = controller, MenuNavigation = front.Navigation, RatingColours = RatingColours,
                PlayButton = play, PlayGameText = cost, OverallRatingText = rating,
                Panels = [.. row.AllBelow<OpponentPanel>(includeInactive: true)], TeamSelectionContainer = group,
            });
    }

    static SceneObject Choice()
    {
        var chosen = Box("Chosen", Rim(Gold).Inset(-1), Rim(Gold).Inset(-3),
            Piece("beaten").Place(Anchor.TopRight, Gap.Small, Gap.Medium, TickSize, TickSize).Popping(0));
        var mark = Rim(White).Inset(-8).Inactive();
        return OpponentPanels.OfOpponent(inDetail: true)
            .With(new PointerArea(), mark, chosen, new Toggle { OnMark = chosen, SelectedMark = mark });
    }
}

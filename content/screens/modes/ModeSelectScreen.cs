using static Blueline.Content.ModePieces;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The row of game modes, and the popup that tells a mode's special rules.</summary>
static class ModeSelectScreen
{
    const float RulesWidth = 520;

    public static void AddTo(FrontEnd front, GameModeController controller)
    {
        var popup = Popup(Term("ArcadeModeSelect/Modifiers"), RulesWidth, front.Navigation.ClosePopup,
            Row(Gap.Medium, Piece("rules").Sized(80, 80), Paragraph("").Growing().Take(out Text rules)),
            PushButton(Term("Error/PurchaseButton_OK"), Palette.Gold, front.Navigation.ClosePopup).Wide(PopupButtonWidth));
        var panel = popup.Named("Panel")!.Pivoted(Anchor.Bottom).Rect;
        front.AddPopup("Modifiers", popup);

        var row = Row(Gap.Large).Padded(Gap.Large, 0, Gap.Large, Gap.Small);
        for (int mode = 0; mode < ArcadeContent.Modes.Length; mode++) row.Add(ModeButton.Build(mode, popup, panel, rules));
        var list = ScrollingSideways(row).Inset(-Gap.Large, 0).Take(out ScrollView view);

        var menu = front.AddMenu(MenuNames.ModeSelect,
            MenuPage(Term("ArcadeModeSelect/Title"), front.Navigation.NavigateBack, list),
            new ArcadeModeSelect
            {
                GameModeController = controller, MenuNavigation = front.Navigation, GameModeScroll = view,
                TrophyPrefab = new(() => Trophy(ModeButton.TrophySize)),
            });
        front.Navigation.CustomBackMenus.Add(menu);
    }
}

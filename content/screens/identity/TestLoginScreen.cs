using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The developers' login, which the debug panel opens.</summary>
static class TestLoginScreen
{
    public static void Add(FrontEnd front, CloudIdentityLoginController controller)
    {
        var popup = Popup("TEST LOGIN", PopupWidth, front.Navigation.ClosePopup,
            Row(Gap.Medium, Choice("FACEBOOK 1", out var facebook1), Choice("FACEBOOK 2", out var facebook2)),
            Row(Gap.Medium, Choice("APPLE 1", out var apple1), Choice("APPLE 2", out var apple2)),
            PushButton("ORPHANED ACCOUNT", Blue, size: TextSize.Body).Take(out Button orphan));
        front.AddPopup("IdentityTestLogin", popup, new CloudIdentityLoginTestLogin
        {
            MenuNavigation = front.Navigation, IdentityController = controller, FacebookLogin1Button = facebook1,
            FacebookLogin2Button = facebook2, AppleLogin1Button = apple1, AppleLogin2Button = apple2,
            SwitchToOrphanButton = orphan,
        });
    }

    static SceneObject Choice(string words, out Button button) =>
        PushButton(words, Green, size: TextSize.Body).Growing().Take(out button);
}

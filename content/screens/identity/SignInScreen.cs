using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using ButtonSetup = ZazovaZido.CloudIdentityLoginPopup.ButtonSetup;

namespace Blueline.Content;

/// <summary>The invitation to sign in, which the settings open too.</summary>
static class SignInScreen
{
    const float ButtonWidth = 400, ButtonHeight = 56, FaceSize = 104;

    public static void Add(FrontEnd front)
    {
        AddClubs(front);
        var popup = Popup(Term("Identity/SignInTitle"), PopupWidth, front.Navigation.ClosePopup, Invitation("", out var message),
            Headline("", color: Gold).Take(out Text player),
            Column(Gap.Medium,
                Provider(Green, "Identity/SignIn", canSignOut: true, out var facebook),
                Provider(Green, "Identity/SignIn", canSignOut: false, out var apple),
                Provider(Blue, "Identity/BackToGuest", canSignOut: false, out var orphan),
                NotNow(front.Navigation.ClosePopup).Take(out Button notNow))).StartingAt(notNow);
        front.AddPopup("IdentitySignIn", popup, new CloudIdentityLoginPopup
        {
            MenuNavigation = front.Navigation, FacebookLoginButton = facebook, AppleLoginButton = apple,
            SwitchToOrphanButton = orphan, Player = player, Message = message,
        });
    }

    /// <summary>The club's hub invites too. The cloud looks into that login once the player is back in the arcade's.</summary>
    static void AddClubs(FrontEnd front)
    {
        var logIn = PushButton(Term("Identity/SignIn"), Green, size: TextSize.Body).Wide(ButtonWidth);
        var logOut = PushButton(Term("Identity/SignOut"), Green, size: TextSize.Body).Wide(ButtonWidth).Inactive();
        var login = new FacebookLogin { LogInButton = logIn, LogOutButton = logOut };
        logIn.Get<Button>()!.OnClick.Add(login, login.LogInFromPopup);
        logOut.Get<Button>()!.OnClick.Add(login, login.LogOut);
        front.AddPopup("ClubSignIn",
            Popup(Term("Identity/SignInTitle"), PopupWidth, login.Close,
                Invitation(Term("Identity/ClubMessage"), out _), logIn, logOut,
                NotNow(login.Close).Take(out Button notNow)).StartingAt(notNow), login);
    }

    /// <summary>Most people play alone, and the invitation comes to them too.</summary>
    static SceneObject NotNow(Action close) =>
        PushButton(Term("Identity/NotNow"), Blue, close, TextSize.Body).Sized(ButtonWidth, ButtonHeight);

    static SceneObject Invitation(Wording words, out Text message) => Row(Gap.Large, Players().Sized(170, FaceSize),
        Label(words, align: Anchor.Left).Wrapping().Growing().Take(out message));

    static SceneObject Players() => Box("Players",
        Face("Ninja").Place(Anchor.Left, 0, 0, FaceSize, FaceSize).Rotated(6),
        Face("Viking").Place(Anchor.Right, 0, 0, FaceSize, FaceSize).Rotated(-6));

    static SceneObject Face(string character) => Plate(Sky, Blue,
        Picture(PlayerCollectionController.PortraitName(character)).Inset(Gap.Tiny), Rim(White.Faded(0.8f)));

    static SceneObject Provider(Color color, string signIn, bool canSignOut, out ButtonSetup setup)
    {
        var box = PushButton("", color, size: TextSize.Body).Sized(ButtonWidth, ButtonHeight).Take(out Button button).Take(out Text enabled);
        var unavailable = Label("", color: Steel).Take(out Text disabled);
        setup = new()
        {
            Button = button, EnabledObjects = [], DisabledObjects = [], EnabledText = enabled, DisabledText = disabled,
            SignInString = signIn, SignedInString = "Identity/SignOut", DisabledString = "Identity/Unavailable",
            CanSignOut = canSignOut,
        };
        return box.With(unavailable);
    }
}

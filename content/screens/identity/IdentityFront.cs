using static Blueline.Content.CloudScreens;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>Signing in: the invitation, what the cloud makes of a login, and the developers' own way in.</summary>
static class IdentityFront
{
    public static void AddScreens(FrontEnd front)
    {
        var question = SwitchQuestion(front);
        var controller = new CloudIdentityLoginController
        {
            MenuNavigation = front.Navigation, IdentityLoginPleaseWaitPopup = PleaseWait(front),
            AccountSwitchRequiredPopup = question,
            IdentityLoginAccountSwitchedPopup = Message(front, "IdentityAccountSwitched", "Switched"),
            IdentityLoginErrorPopup = Message(front, "IdentityLoginFailed", "Failed"),
        };
        question.IdentityController = controller;
        front.Navigation.Owner.With(controller, new AccountFollower
        {
            MenuNavigation = front.Navigation, Announcement = controller.IdentityLoginAccountSwitchedPopup.Owner,
        });
        SignInScreen.Add(front);
        if (NimbarCloudController.Instance is { DebuggerEnabled: true }) TestLoginScreen.Add(front, controller);
    }

    static CloudIdentityLoginPleaseWait PleaseWait(FrontEnd front)
    {
        var popup = Popup(Term("Identity/WaitTitle"), PopupWidth, close: null,
            Waiting().Sized(90, 90),
            Paragraph(Term("Identity/Checking")).Keep(out var checking),
            Paragraph(Term("Identity/Switching")).Keep(out var switching),
            Details(out var details));
        var wait = new CloudIdentityLoginPleaseWait
        {
            CheckingLoginContent = checking, SwitchingAccountContent = switching, DebugText = details,
        };
        front.Navigation.CustomBackMenus.Add(front.AddPopup("IdentityPleaseWait", popup, wait));
        return wait;
    }

    static CloudIdentityLoginMessagePopup Message(FrontEnd front, string name, string news)
    {
        var popup = Popup(Term($"Identity/{news}Title"), PopupWidth, close: null,
            Paragraph(Term($"Identity/{news}Message")), Details(out var details),
            PushButton(Term("Identity/Continue"), Gold).Wide(PopupButtonWidth).Take(out Button go));
        var message = new CloudIdentityLoginMessagePopup { MenuNavigation = front.Navigation, DebugText = details };
        go.OnClick.Add(message, message.OnPressedContinue);
        front.Navigation.CustomBackMenus.Add(front.AddPopup(name, popup, message));
        return message;
    }

    static CloudIdentityLoginSwitchAccount SwitchQuestion(FrontEnd front)
    {
        var newUser = Paragraph(Term("Identity/NewUser"));
        var otherUser = Column(Gap.Small, Paragraph(Term("Identity/OtherUser")), Column(Gap.Tiny,
            Fact("Identity/Player", out var player), Fact("Cloud/Device", out var device),
            Fact("Identity/LastPlayed", out var lastPlayed)));
        var popup = Popup(Term("Identity/SwitchTitle"), PopupWidth, close: null, newUser, otherUser, Details(out var details),
            Row(Gap.Large,
                PushButton(Term("Identity/Stay"), Blue).Growing().Take(out Button stay),
                PushButton(Term("Identity/Switch"), Gold).Growing().Take(out Button go)));
        var question = new CloudIdentityLoginSwitchAccount
        {
            MenuNavigation = front.Navigation, NewUserContent = newUser, DifferentUserContent = otherUser,
            Switch = go, Stay = stay,
            GamerNameInfo = player, DeviceInfo = device, LastPlayedInfo = lastPlayed, DebugText = details,
        };
        go.OnClick.Add(question, question.OnPressedSwitchAccount);
        stay.OnClick.Add(question, question.OnPressedCancel);
        front.Navigation.CustomBackMenus.Add(front.AddPopup("IdentitySwitchAccount", popup, question));
        return question;
    }
}

/*
 * Builds the cloud's popups at once and gives them to a CloudNotices on the navigation's own
 * object, which holds them until they are needed. Each popup pairs a layout with a component that
 * answers its buttons. Two of them have no close action and are put into CustomBackMenus; the one
 * about an update can be closed and is not. Fact and Details are public pieces that give back
 * their text for the caller to fill.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The three popups of the cloud: a newer save, a version that is too old, the game open on another device.</summary>
static class CloudScreens
{
    const float PictureSize = 120;

    public static void Add(FrontEnd front) => front.Navigation.Owner.Add(new CloudNotices
    {
        MenuNavigation = front.Navigation, NewSaveDataPopup = NewSave(front), UpdateRequiredPopup = UpdateRequired(front),
        DeviceClashPopup = DeviceClash(front),
    });

    static SceneObject NewSave(FrontEnd front)
    {
        // The popup comes before its component, which needs the three texts taken from it. The
        // button is therefore connected afterwards, whereas the other two popups make their
        // component first and pass its method straight in.
        var popup = Popup(Term("Cloud/NewSaveTitle"), PopupWidth, close: null,
            Illustrated("cloud_save", "Cloud/NewSaveMessage"),
            Column(Gap.Tiny, Fact("Cloud/Device", out var device), Fact("Cloud/Saved", out var saved), Details(out var details)),
            PushButton(Term("Cloud/Continue"), Gold).Wide(PopupButtonWidth).Take(out Button go));
        var screen = new CloudNewDataAvailable
        {
            MenuNavigation = front.Navigation, DeviceInfo = device, ModifiedInfo = saved, DebugText = details,
        };
        go.OnClick.Add(screen, screen.OnContinuePressed);
        front.Navigation.CustomBackMenus.Add(popup);
        return front.AddPopup("NewSaveData", popup, screen);
    }

    static SceneObject UpdateRequired(FrontEnd front)
    {
        var buttons = new CloudPopups { MenuNavigation = front.Navigation };
        var update = PushButton(Term("Cloud/Update"), Gold, buttons.GotoStorePage).Wide(PopupButtonWidth);
        // Without a store page the button would lead nowhere, so it is hidden; the message remains
        // and the popup can still be closed. The setting is read once, when the popup is built.
        update.SetActive(OnlineSettings.Current.StorePage != "");
        var popup = Popup(Term("Cloud/UpdateTitle"), PopupWidth, front.Navigation.ClosePopup,
            Illustrated("cloud_update", "Cloud/UpdateMessage"), update);
        return front.AddPopup("UpdateRequired", popup, buttons);
    }

    static SceneObject DeviceClash(FrontEnd front)
    {
        var buttons = new CloudPopups { MenuNavigation = front.Navigation };
        var popup = Popup(Term("Cloud/ClashTitle"), PopupWidth, close: null,
            Illustrated("cloud_clash", "Cloud/ClashMessage"),
            PushButton(Term("Cloud/PlayHere"), Gold, buttons.InstallClashContinue).Wide(PopupButtonWidth));
        front.Navigation.CustomBackMenus.Add(popup);
        return front.AddPopup("DeviceClash", popup, buttons);
    }

    static SceneObject Illustrated(string picture, string term) => Row(Gap.Large,
        Picture($"Menu/{picture}").Sized(PictureSize, PictureSize),
        Label(Term(term), align: Anchor.Left).Wrapping().Growing());

    /// <summary>
    /// The value starts empty. Its label takes up the remaining width and is aligned right, so
    /// values end at the same edge however long the term is.
    /// </summary>
    public static SceneObject Fact(string term, out Text value) => Plate(Night.Faded(0.55f), null,
        Row(Gap.Medium, Label(Term(term), color: Sky), Label("", align: Anchor.Right).Growing().Take(out value))
            .Padded(Gap.Medium, Gap.Small));

    /// <summary>For developers alone.</summary>
    public static SceneObject Details(out Text text)
    {
        var details = Label("", TextSize.Small, Steel.Faded(0.6f)).Wrapping().Take(out text);
        // The pattern is also false when there is no controller yet, so the text is then hidden.
        // This is decided at building and not looked at again here.
        details.SetActive(NimbarCloudController.Instance is { DebuggerEnabled: true });
        return details;
    }
}

namespace ZazovaZido;

// Popups, and the back key.
public sealed partial class MenuNavigation
{
    readonly Stack<SceneObject> popupStack = [];

    /// <summary>Those that play their closing animation. They no longer count as shown.</summary>
    readonly List<SceneObject> closingPopups = [];
    string? currentPopupName;

    /// <summary>The popup that lies over all others.</summary>
    public SceneObject? ShownPopup => LastActive(Owner, PopupTag);

    /// <summary>Keys are meant for the menus: no fade or animation locks them, and nothing from outside lies over them.</summary>
    public bool AcceptsKeys =>
        UiInput.Current.Enabled && MenuCanvasGraphicRaycaster && Ui.Current.TopScope?.Owner.IsAtOrBelow(Owner) != false;

    public string? GetCurrentPopupName() => currentPopupName;

    /// <summary>Opens a popup over those that are shown.</summary>
    public void PopupShow(SceneObject popup)
    {
        Shared.LastOperation = NavigationType.Popup;
        Open(popup);
        PopupShownEvent.Raise();
    }

    /// <summary>Puts a popup in the place of the shown one, to which going back returns.</summary>
    public void PopupNavigateForward(SceneObject nextPopup)
    {
        if (ShownPopup is not { } shown) return;
        Shared.LastOperation = NavigationType.PopupForwards;
        popupStack.Push(shown);
        shown.SetActive(false);
        Open(nextPopup);
    }

    /// <param name="closeAll">Whether all popups close if there is none to return to; otherwise nothing happens then.</param>
    public void PopupNavigateBack(bool closeAll)
    {
        if (popupStack.TryPop(out var previous))
        {
            Shared.LastOperation = NavigationType.PopupBackwards;
            ShownPopup?.SetActive(false);
            Open(previous);
        }
        else if (closeAll) PopupHideAll();
    }

    /// <summary>What the close button of a popup does.</summary>
    public void ClosePopup() => PopupNavigateBack(closeAll: true);

    public void ShowCannotConnectToStore()
    {
        GenericErrorPopup.SetCannotConnectToStore();
        PopupShow(GenericErrorPopup.Owner);
    }

    public void PopupHideAll()
    {
        Shared.LastOperation = NavigationType.PopupHide;
        popupStack.Clear();
        currentPopupName = "";
        foreach (var popup in World.FindTagged(PopupTag)) Close(popup);
        AllPopupsClosedEvent.Raise();
    }

    /// <summary>Closes one popup and leaves the others.</summary>
    public void PopupHide(SceneObject popup)
    {
        if (!popup.ActiveInHierarchy) return;
        Close(popup);
        if (ShownPopup is { } below) currentPopupName = below.Name;
        else PopupHideAll();
    }

    /// <summary>For one of the <see cref="CustomBackMenus"/>: whether the back key was pressed for it in this frame.</summary>
    public bool TakeBackKey(SceneObject menuOrPopup) =>
        BackKey.WentDown && AcceptsKeys && !IsNonMenuCustomBack()
        && (ShownPopup ?? GetCurrentMenu()) == menuOrPopup && BackKey.Take();

    public bool IsNonMenuCustomBack() => CustomBackMenus.Exists(thing => thing.ActiveSelf && !IsMenuOrPopup(thing));

    void Open(SceneObject popup)
    {
        if (closingPopups.Remove(popup)) popup.SetActive(false);
        currentPopupName = popup.Name;
        popup.SiblingIndex = int.MaxValue;
        popup.SetActive(true);
    }

    void Close(SceneObject popup)
    {
        if (closingPopups.Contains(popup)) return;
        if (popup.Get<Animator>() is { } animator)
        {
            closingPopups.Add(popup);
            animator.Play(PopupStates.Out);
        }
        else popup.SetActive(false);
    }

    void UpdateAndroidBackKey()
    {
        if (!BackKey.WentDown || !AcceptsKeys || IsNonMenuCustomBack()) return;
        var popup = ShownPopup;
        if (IsMenuCustomBack(popup?.Name ?? currentMenuName)) return;

        BackKey.Take();
        if (popup is not null) ClosePopup();
        else if (menuStack.Count > 0) NavigateBack();
        else if (ExitAppPopupMenu is not null && currentMenuName == HomeMenu?.Name) PopupShow(ExitAppPopupMenu);
    }
}

using Nimbar.Cloud;
using static ZazovaZido.CloudNewDataAvailable;

namespace ZazovaZido;

/// <summary>Asks whether to leave this account for the one that belongs to the identity, and tells whose that is.</summary>
public sealed class CloudIdentityLoginSwitchAccount : Component
{
    public MenuNavigation? MenuNavigation;

    /// <summary>It in turn knows this popup.</summary>
    public CloudIdentityLoginController IdentityController = null!;
    public required SceneObject NewUserContent, DifferentUserContent;
    public required Button Switch, Stay;
    public required Text GamerNameInfo, DeviceInfo, LastPlayedInfo, DebugText;

    public void SetDebugText(string text) => DebugText.Value = text;
    public void OnPressedSwitchAccount() => Answer(doSwitch: true);
    public void OnPressedCancel() => Answer(doSwitch: false);

    protected override void WhenEnabled()
    {
        bool isRequired = CloudServices.AccountSwitchRequired;
        if (isRequired)
        {
            bool isNew = CloudServices.AccountSwitchWillCreateNewUser;
            Owner.Below<FocusScope>()?.Default = isNew ? Stay : Switch;
            NewUserContent.SetActive(isNew);
            DifferentUserContent.SetActive(!isNew);
            if (isNew) return;
        }
        var user = isRequired ? CloudServices.AccountSwitchCloudUser : null;
        GamerNameInfo.Value = ValueOrDefault(string.IsNullOrEmpty(user?.GamerName) ? user?.UserName : user.GamerName);
        DeviceInfo.Value = ValueOrDefault(user?.DeviceNameLastPlayedOn);
        LastPlayedInfo.Value =
            user is null ? DefaultAccountInfoString : GetTimeAgoString(user.LastActivityTime);
    }

    protected override void Step()
    {
        if (MenuNavigation?.TakeBackKey(Owner) == true) OnPressedCancel();
    }

    string ValueOrDefault(string? value) => string.IsNullOrEmpty(value) ? DefaultAccountInfoString : value;

    /// <summary>The wait begins before the answer, which may be followed by the end at once.</summary>
    void Answer(bool doSwitch)
    {
        bool isRequired = CloudServices.AccountSwitchRequired;
        MenuNavigation?.ClosePopup();
        if (!isRequired) return;
        IdentityController.ShowSwitchingAccountWaitPopup();
        CloudServices.ConfirmOrCancelSwitchAccount(doSwitch);
    }
}

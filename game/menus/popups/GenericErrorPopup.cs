using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>The one message popup of the menus. Its caller fills it and has the navigator show it.</summary>
public sealed class GenericErrorPopup : Component
{
    const string OkTerm = "Error/PurchaseButton_OK";

    public required Text Header, Message, Button;

    /// <summary>The texts are shown as they stand.</summary>
    public void SetMessage(string body, string? title = null, string? button = null)
    {
        Message.Value = body;
        Header.Value = title ?? "";
        Button.Value = button ?? Localisation.Get(OkTerm);
    }

    /// <summary>A body without a translation is shown as it stands.</summary>
    public void SetMessageKeys(string bodyKey, string? titleKey = null, string? buttonKey = null)
    {
        string body = Localisation.Find(bodyKey) is { Length: > 0 } translation ? translation : bodyKey;
        SetMessage(body, titleKey is null ? null : Localisation.Get(titleKey), Localisation.Get(buttonKey ?? OkTerm));
    }

    public void SetCannotConnectToStore() => SetMessageKeys("Error/UnableToConnectMessage", "Error/Header_UnableToConnect");

    // A purchase that comes in late would replace the message before it was read.
    protected override void WhenEnabled() => InAppPurchase.EnableProcessDeferredIAPs(false);
    protected override void WhenDisabled() => InAppPurchase.EnableProcessDeferredIAPs(true);
}

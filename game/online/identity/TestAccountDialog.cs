using Nimbar.Identity;
using static Nimbar.Cloud.CloudServices;

namespace ZazovaZido;

/// <summary>Lets the player choose a test account of an identity provider, or make one, and says that it is no real one.</summary>
public sealed class TestAccountDialog : Component
{
    public required SceneObject Panel, Accounts;

    /// <summary>The window on the accounts, which grows with them up to a height.</summary>
    public required SceneObject AccountList;
    public required Vector2 LargestList;
    public required Template AccountTemplate;
    public required TextField NewName;
    public required Button UseNewName, Cancel;
    public required Text Title, Message;

    /// <summary>Shown while there is an account to choose.</summary>
    public required SceneObject KnownContent;

    static string? Club => FranchiseTeamManager.Instance?.GetFranchise().TeamInfo.TeamName;

    bool HasNewName => !string.IsNullOrWhiteSpace(NewName.Value);

    public void Show(IdentityProvider provider)
    {
        Panel.SetActive(provider != IdentityProvider.None);
        if (provider == IdentityProvider.None) return;
        foreach (var old in Accounts.Children.ToArray()) old.DestroyNow();
        string[] names = TestAccounts.NamesKnownTo(provider);
        foreach (string name in names)
        {
            var button = AccountTemplate.Copy(Accounts).Get<Button>()!;
            button.Owner.Below<Text>()!.Value = name;
            button.OnClick.Add(this, () => TestAccounts.Choose(name));
        }
        KnownContent.SetActive(names is not []);
        AccountList.Rect.Size.Y = MathF.Min(Accounts.Rect.PreferredHeight(LargestList.X), LargestList.Y);
        NewName.Value = "";
        (Title.Value, Message.Value) = TestAccounts.PlayerName is null && Club is { Length: > 0 } club
            ? (Localisation.Get("TestAccount/GuestTitle"), Localisation.Format("TestAccount/GuestMessage", club))
            : (Localisation.Get("TestAccount/Title"), Localisation.Get("TestAccount/Message"));
    }

    protected override void Created()
    {
        Listen(TestAccounts.OnQuestion, Show);
        Listen(UseNewName.OnClick, () => TestAccounts.Choose(NewName.Value));
        Listen(NewName.OnEntered, GoOnFromName);
        Listen(Cancel.OnClick, TestAccounts.Cancel);
    }

    /// <summary>On a pad the same button comes naturally after the first letter, so it makes no account yet.</summary>
    void GoOnFromName()
    {
        if (!HasNewName) Cancel.Select();
        else if (Input.LastDevice == InputDevice.Pad) UseNewName.Select();
        else UseNewName.Click();
    }

    protected override void Step()
    {
        if (!Panel.ActiveSelf) return;
        UseNewName.Interactable = HasNewName;
        if (BackKey.Take()) Cancel.Click();
    }
}

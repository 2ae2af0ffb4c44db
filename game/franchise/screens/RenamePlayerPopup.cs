/*
 * Sells a rename. SetPlayer fills the card, the fields and the price and locks the button; the
 * fields' change events then unlock it through IsChanged, and a click pays, writes both names,
 * saves the franchise and closes the popup. The chosen player is held between these steps and
 * dropped after a purchase, so SetPlayer has to come before each rename.
 */
namespace ZazovaZido;

/// <summary>Gives a player of the club another initial and surname, for a price.</summary>
public sealed class RenamePlayerPopup : Component
{
    public required Text Cost;
    public required TextField Initial, Surname;
    public required Button RenameButton;
    public required SceneObject PlayerCardContainer;
    public required Template PlayerTemplate, GoalieTemplate;
    public required MenuNavigation MenuNavigation;
    public CannotAffordPurchasePopup? NotEnoughCurrencyPopup;

    PlayerCard? player;
    TeamManagement? parentMenu;

    string NewLastName => Surname.Value.Trim();

    /// <summary>An initial gets a full stop; a name that is written out gets none.</summary>
    string NewFirstName => Initial.Value.Trim() is { Length: 1 } initial ? $"{initial}." : Initial.Value.Trim();

    /// <summary>To a name: nobody pays for having none.</summary>
    bool IsChanged => player is not null && NewFirstName + NewLastName != ""
        && (NewFirstName, NewLastName) != (player.FirstName ?? "", player.LastName ?? "");

    public void SetParent(TeamManagement teamManagement) => parentMenu = teamManagement;

    public void SetPlayer(PlayerCard card)
    {
        player = card;
        foreach (var old in PlayerCardContainer.Children.ToArray()) old.DestroyNow();
        var template = card.Position.IsGoalie() ? GoalieTemplate : PlayerTemplate;
        template.Copy(PlayerCardContainer).Get<PlayerCardView>()!.SetPlayer(card);
        Initial.Value = card.FirstName ?? "";
        Surname.Value = card.LastName ?? "";
        Cost.Value = card.GetRenameInfo().Cost.GetLocalisedString();
        // IsChanged could not decide this: a stored first name of "J" reads back as "J." and would
        // count as a change before anything is typed.
        RenameButton.Interactable = false;
    }

    public void OnRenameClicked()
    {
        // Tested again because this is public and can be called without the button. A player
        // without a rename item ends it too.
        if (!IsChanged || player?.GetRenameInfo().VItem is not { } item) return;
        // Payment comes first, so a refused purchase returns before either name is written or
        // saved.
        if (!EconomyController.Instance!.BuyItem(item))
        {
            NotEnoughCurrencyPopup?.Show(item.PurchaseCurrency.Currency!);
            return;
        }
        player.FirstName = NewFirstName;
        player.LastName = NewLastName;
        FranchiseTeamManager.Instance!.GetFranchise().Save();
        parentMenu?.RefreshSelectedPlayer();
        // Without a player IsChanged is false, so a further click cannot buy the same rename
        // twice.
        player = null;
        RenameButton.Interactable = false;
        MenuNavigation.ClosePopup();
    }

    protected override void Created()
    {
        Listen(Initial.OnChanged, OnNameChanged);
        Listen(Surname.OnChanged, OnNameChanged);
        Listen(Initial.OnEntered, Surname.Select);
        Listen(RenameButton.OnClick, OnRenameClicked);
    }

    void OnNameChanged(string name) => RenameButton.Interactable = IsChanged;
}

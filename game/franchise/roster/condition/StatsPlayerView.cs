using static ZazovaZido.HockeyConstants;

namespace ZazovaZido;

/// <summary>The card of the selected player, on which he is made captain and from which he is promoted.</summary>
public sealed class StatsPlayerView : PlayerCardView
{
    public required Toggle Captain, Alternate, Alternate2;

    /// <summary>For how long he is injured, or under contract.</summary>
    public required Text Condition;
    public required TrainingQualityLimitPopup QualityLimitPopup;
    public required TrainingMaxPotentialPopup MaxPotentialPopup;

    static Franchise? Club => FranchiseTeamManager.Instance?.GetFranchise();

    (Toggle Toggle, SquadRole Role)[] Roles =>
        [(Captain, SquadRole.Captain), (Alternate, SquadRole.AlternateCaptain), (Alternate2, SquadRole.AlternateCaptain2)];

    public override void SetPlayer(PlayerCard? card, InitialFacing facing = InitialFacing.None, bool forceCacheThumbnail = false)
    {
        foreach (var (toggle, role) in Roles)
        {
            toggle.Owner.SetActive(card is not null);
            toggle.Set(card?.Role == role, notify: false);

            // One who is given a role on the bench would bring a second captain into the line.
            toggle.Interactable = card is not null && Club?.Squad.Contains(card) == true;
        }
        if (card is null) return;
        base.SetPlayer(card, facing, forceCacheThumbnail);
        Condition.Value = ConditionOf(card);
    }

    public void OnRoleToggled(Toggle toggle)
    {
        if (!Owner.ActiveSelf || GetPlayerCard() is not { } card || Club is not { } club) return;
        var role = Array.Find(Roles, choice => choice.Toggle.IsOn && (choice.Toggle == toggle || !toggle.IsOn)).Role;
        if (role == card.Role) return;
        foreach (var holder in club.Squad.Where(other => other.Role == role)) holder.Role = SquadRole.None;
        card.Role = role;
        MenuNavigation.Instance?.OnSquadChanged.Raise();
        club.Save();
    }

    /// <summary>Offers his next rarity, or says that there is none.</summary>
    public void OnPromotePressed()
    {
        if (GetPlayerCard() is not { } card) return;
        bool canRise = card.GetQualityUpgradeInfo().VItem is not null;
        if (canRise) QualityLimitPopup.SetPlayer(card);
        else MaxPotentialPopup.SetPlayer(card);
        MenuNavigation.Instance?.PopupShow(canRise ? QualityLimitPopup.Owner : MaxPotentialPopup.Owner);
    }

    protected override void Created()
    {
        base.Created();
        foreach (var (toggle, _) in Roles) Listen(toggle.OnChanged, OnRoleToggled);
    }

    static string ConditionOf(PlayerCard card) =>
        card.IsInjured() ? Localisation.Get("Condition/Injured").Replace("{NUM}", $"{card.InjuredMatches}")
        : card.IsOutOfContract() ? Localisation.Get("Condition/OutOfContract")
        : card.HasInfiniteContracts() ? Localisation.Get("Condition/Fit")
        : Localisation.Get("Condition/UnderContract").Replace("{NUM}", $"{card.Contracts}");
}

namespace ZazovaZido;

/// <summary>The card of the home skater whom the intro has in its close-up.</summary>
public sealed class MatchHUDIntroCharacterCard : MatchHUDIntroBase
{
    public required ArcadeCharacterCard CharacterCard;
    public required Text SpecialAbilityName;

    /// <summary>It follows one event for each position instead.</summary>
    public override string PresenterEventName => "";

    protected override void Connect()
    {
        base.Connect();
        Follow(PanelEvents.IntroCharacterCardLeftWing, PlayerPosition.LeftWing);
        Follow(PanelEvents.IntroCharacterCardRightWing, PlayerPosition.RightWing);
        Follow(PanelEvents.IntroCharacterCardCenter, PlayerPosition.Center);
    }

    void Follow(string eventName, PlayerPosition position)
    {
        Listen(Match.Presenter.GetShowEvent(eventName), _ => ShowPosition(position));
        Listen(Match.Presenter.GetHideEvent(eventName), _ => Hide());
    }

    void ShowPosition(PlayerPosition position)
    {
        if (Match.HomeTeam.GetActivePlayer(position)?.playerData is not { } player) return;
        CharacterCard.Show(player, Match.HomeTeam.teamData);

        // He who has no special ability, or may not use it against a boss, is known by his class.
        var ability = Match.BossShootout ? null : player.SpecialAbility as ArcadeSpecialAbility;
        SpecialAbilityName.Value = Localisation.Get(ability?.I2NameTerm ?? $"Class/{player.Class}");
        Show();
    }
}

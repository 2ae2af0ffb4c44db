namespace ZazovaZido;

// Whether the ability may be used now, the cooldown aside.
public sealed partial class PlayerSpecialAbility
{
    public bool IsCompletelyPossible =>
        CanBePerformed && IsPossibleDueToMatchState && IsPossibleDueToPossession && IsPossibleDueToPosition
        && IsPossibleDueToPlayerState && IsPossibleDueToPlayerEnergy && IsPossibleDueToSpecificAbilityCriteria
        && IsPossibleDueToEffectInactive;

    public bool IsPossibleDueToMatchState => Match.StateManager.timeKeeping.inPlay;
    public bool IsPossibleDueToPossession => IsAvailable(hasPuck: Match.PossessionPlayer == Player);

    /// <summary>It would be possible if his team's puck were his own.</summary>
    public bool IsFuturePossibleDueToTeamPossession => IsAvailable(hasPuck: Player.team.teamAI.possession);

    /// <summary>A carrier is where his puck is.</summary>
    public bool IsPossibleDueToPosition
    {
        get
        {
            if (ArcadeSpecialAbility is { AvailableInOwnHalf: true }) return true;
            var place = Match.Puck.PossessionPlayer == Player ? Match.Puck.RinkPosition : Player.RinkPosition;
            return Maths.Sign(place.Y) == Maths.Sign(Player.team.teamAI.TeamHeading.Y);
        }
    }

    public bool IsPossibleDueToPlayerState => !Player.IsOut && !Player.IsHeld;

    public bool IsPossibleDueToPlayerEnergy => Player.Energy > 0;
    public bool IsPossibleDueToSpecificAbilityCriteria => SpecialAbilityEffect?.IsPossibleDueToSpecificAbilityCriteria ?? true;
    public bool IsPossibleDueToEffectInactive => SpecialAbilityEffect is not { Active: true };

    /// <summary>An ability that no state performs is never offered.</summary>
    bool CanBePerformed => StateManager.SpecialAbilityState is not null;

    bool IsAvailable(bool hasPuck) =>
        ArcadeSpecialAbility is { } ability
        && ((hasPuck ? ability.AvailableInPossession : ability.AvailableOutOfPossession)
            || ability.AvailablePuckUnpossessed && Match.Puck.PossessionPlayer is null);
}

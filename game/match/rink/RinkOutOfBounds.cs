namespace ZazovaZido;

/// <summary>A volume outside the boards that stops play when the loose puck enters it.</summary>
public sealed class RinkOutOfBounds : Component
{
    public MatchStateManager? matchStateManager;

    protected override void TriggerEntered(Collider other)
    {
        if (other.Owner.Tag != Puck.Tag || !matchStateManager.Exists()) return;
        var match = matchStateManager.match;
        if (!matchStateManager.timeKeeping.inPlay || match.PossessionPlayer is not null || match.SpecialAbilityManager.TimeFrozen)
            return;

        var culprit = matchStateManager.possessionKeeping.GetNonNullPersistentPreviousPossessionPlayer(false);
        matchStateManager.StopPlayOutOfBounds(new(culprit, match.Puck.RinkPosition));
    }
}

/// <summary>A puck that left the rink, and who carried it last.</summary>
public readonly record struct OutOfBoundsInfo(Player? CommittingPlayer, Vector2 OutOfBoundsPosition);

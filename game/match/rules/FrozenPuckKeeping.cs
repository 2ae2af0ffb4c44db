namespace ZazovaZido;

/// <summary>Blows the whistle when a goalie lies on the puck or keeps it for too long.</summary>
public sealed class FrozenPuckKeeping : RuleKeeper
{
    public float MaximumSmotherDuration = 0.5f, MaximumHeldPuckDuration = 5;
    public readonly Event<FrozenPuckInfo> OnFrozenPuck = new();

    float smotherDuration;

    protected override void Step()
    {
        if (!Clock.inPlay || Match.Puck.PossessionPlayer is not { IsGoalieOrExtra: true } goalie)
        {
            smotherDuration = 0;
            return;
        }

        if (goalie.IsSmothering) smotherDuration += Time.Delta;
        bool frozen = goalie.IsSmothering
            ? smotherDuration > MaximumSmotherDuration
            : Match.StateManager.possessionKeeping.PossessionPlayerRealtime > MaximumHeldPuckDuration;
        if (frozen) OnFrozenPuck.Raise(new(goalie, Match.Puck.RinkPosition));
    }
}

/// <summary>A puck that can't be played: under a goalie, or on top of a net with nobody to blame.</summary>
public readonly record struct FrozenPuckInfo(Player? CommittingPlayer, Vector2 FrozenPuckPosition);

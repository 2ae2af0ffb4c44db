namespace ZazovaZido;

/// <summary>An effect that picks several opponents as it starts: the carrier, then those nearest to the puck.</summary>
public abstract class SpecialAbilityEffectTargetPlayers : SpecialAbilityEffectTarget
{
    public List<Player> TargetPlayers { get; } = [];

    /// <summary>As the skater's level says.</summary>
    protected abstract int MaximumTargetPlayers { get; }

    protected override void OnSpecialAbilityStart(SpecialAbilityStartInfo info)
    {
        base.OnSpecialAbilityStart(info);
        TargetPlayers.Clear();
        if (OpposingCarrier is { } carrier) TargetPlayers.Add(carrier);
        while (TargetPlayers.Count < MaximumTargetPlayers && GetOppositionPlayerClosestToPuck(TargetPlayers) is { } next)
            TargetPlayers.Add(next);
    }

    protected override void EndEffect()
    {
        base.EndEffect();
        TargetPlayers.Clear();
    }
}

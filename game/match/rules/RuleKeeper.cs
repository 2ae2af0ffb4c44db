namespace ZazovaZido;

/// <summary>An official who watches one part of the rules; he steps right after the match's present state.</summary>
public abstract class RuleKeeper : Component
{
    protected Match Match { get; private set; } = null!;
    protected TimeKeeping Clock => Match.StateManager.timeKeeping;

    /// <summary>Calls are made only while the clock runs.</summary>
    protected bool IsWatching => Enabled && Clock.inPlay;

    protected override StepOrder Order => StepOrder.MatchState;

    protected override void Created() => Match = Owner.Above<Match>()!;
}

namespace Blueline.Content;

/// <summary>All that content says of one ability: its settings, and its places in a skater's two graphs.</summary>
/// <param name="Name">Its id, its entry in the table, and the name of its animation state.</param>
/// <param name="Family">Its table in content/tables/abilities.</param>
/// <param name="Settings">Makes its settings; those that all abilities have are filled in from the entry afterwards.</param>
public sealed record AbilityDefinition(string Name, string Family, Func<AbilityEntry, ArcadeSpecialAbility> Settings)
{
    /// <summary>Its picture in content/assets/Sprites, if it isn't "Ability" and the name.</summary>
    public string? Icon { get; init; }

    public Func<SpecialAbilityEffect>? Effect { get; init; }

    /// <summary>The behaviour that performs it; without one the ability is never offered.</summary>
    public Func<PlayerStateSpecialAbility>? State { get; init; }

    /// <summary>Fills the machine of its animation state, usually with a <see cref="Casting"/>.</summary>
    public Action<GraphMachine>? Move { get; init; }

    /// <summary>Adds further states, such as its victim's, to the behaviour graph.</summary>
    public Action<GraphMachine>? MoreStates { get; init; }

    /// <summary>Adds further animation states to the model graph.</summary>
    public Action<GraphLayer>? MoreMoves { get; init; }

    internal AnimationState Animation => Enum.TryParse(Name, out AnimationState state) && state.IsSpecialAbility()
        ? state
        : throw new ContentException($"The ability \"{Name}\" has no value of its name in the abilities' row of AnimationState.");
}

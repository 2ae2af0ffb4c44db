/*
 * Finds by reflection which state class performs which settings class. Building Pairs scans the
 * assembly for concrete ability states, and SettingsOf climbs each one's base types to read the
 * settings type from its generic base. GetStateType is then a plain dictionary lookup.
 */
namespace ZazovaZido;

/// <summary>Tells which behaviour state performs the ability of a settings class.</summary>
public static class SpecialAbilityLookup
{
    sealed class Pairs
    {
        public readonly Dictionary<Type, Type> StateOf = [];

        public Pairs()
        {
            Log.Info("Generating reverse lookup dictionary for special ability type associations...");
            var root = typeof(PlayerStateSpecialAbility);
            foreach (var state in root.Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(root)))
            {
                if (SettingsOf(state) is not { } settings) continue;
                Log.Info($"State type '{GetFriendlyName(state)}' uses data type '{GetFriendlyName(settings)}'.");
                // The indexer replaces instead of throwing, so of two states with the same
                // settings type the later one stays.
                StateOf[settings] = state;
            }
        }
    }

    public static IReadOnlyDictionary<Type, Type> DataToStateLookup => World.Shared<Pairs>().StateOf;

    /// <summary>None for an ability that no state performs.</summary>
    public static Type? GetStateType(Type dataType) => DataToStateLookup.GetValueOrDefault(dataType);

    /// <summary>A type's name as code spells it.</summary>
    public static string? GetFriendlyName(Type? type) => type is { IsGenericType: true }
        ? $"{type.Name.Split('`')[0]}<{string.Join(", ", type.GetGenericArguments().Select(GetFriendlyName))}>"
        : type?.Name;

    /// <summary>
    /// Calls itself on the base type until it meets the typed base; null means that the chain ended
    /// without one. The generic definition is compared because a base with its argument filled in
    /// never equals the open type.
    /// </summary>
    static Type? SettingsOf(Type? state) => state switch
    {
        null => null,
        { IsGenericType: true } when state.GetGenericTypeDefinition() == typeof(PlayerStateSpecialAbilityTyped<>) =>
            state.GetGenericArguments()[0],
        _ => SettingsOf(state.BaseType),
    };
}

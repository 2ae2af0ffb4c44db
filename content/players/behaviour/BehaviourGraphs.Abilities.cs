using static Blueline.Engine.Condition;
using static ZazovaZido.PlayerParameters;

namespace Blueline.Content;

public static partial class BehaviourGraphs
{
    /// <summary>The state of a victim, such as "Jailed": it holds him until the ability lets go.</summary>
    internal static GraphState Victim(this GraphMachine all, string name, string trigger, StateBehaviour behaviour) =>
        all.State(name, behaviour, new PlayerStateActionBlock()).Tagged(Player.HeldTag)
            .On(trigger).SpoilsRequests().To(Play, Not(SpecialAbilityAffectedInProgress));

    /// <summary>Each ability breaks in from any state, since a trigger that waited would block all the others.</summary>
    static void AddAbilities(StateGraph graph)
    {
        foreach (var ability in Abilities.Definitions)
        {
            if (ability.State?.Invoke() is { } state)
            {
                if (state.Animation != ability.Animation)
                    throw new ContentException($"The ability \"{ability.Name}\" has a state that animates {state.Animation}.");
                graph.Triggers(state.TriggerParameter);
                graph.Base.State(ability.Name, state, new PlayerStateActionBlock())
                    .FromAny(state.TriggerParameter).SpoilsRequests().To(Play, Not(SpecialAbilityInProgress));
            }
            ability.MoreStates?.Invoke(graph.Base);
        }
    }
}

namespace Blueline.Engine;

/// <summary>
/// The words that connect states and sub-machines. Transitions are tried in the order written: those from any state first,
/// then those out of the enclosing machines from the outside in, then the state's own.
/// </summary>
public static class GraphWiring
{
    extension<T>(T node) where T : GraphNode
    {
        /// <summary>Leads to the nearest state or sub-machine of that name, which may be written later.</summary>
        public T To(string target, params ReadOnlySpan<Condition> when) => node.Wire(node.Outgoing, new(null, target, [.. when]));

        public T To(GraphNode target, params ReadOnlySpan<Condition> when) =>
            node.Wire(node.Outgoing, new(target, null, [.. when]));

        /// <summary>Leads here from every state of the layer that is not already here.</summary>
        public T FromAny(params ReadOnlySpan<Condition> when) => node.Wire(node.Layer.FromAnyState, new(node, null, [.. when]));

        /// <summary>Whoever enters the enclosing machine arrives here if the conditions hold.</summary>
        public T EntryWhen(params ReadOnlySpan<Condition> when) => node.Wire(node.Parent!.Entries, new(node, null, [.. when]));

        /// <summary>
        /// The last transition written cross-fades: both states play and are updated until the old one is left.
        /// </summary>
        public T Blend(float seconds) { node.Written[^1].BlendSeconds = seconds; return node; }

        /// <summary>The last transition written, one from any state, may also start this state anew.</summary>
        public T Again() { node.Written[^1].Again = true; return node; }

        public T With(params IEnumerable<StateBehaviour> behaviours) { node.Behaviours.AddRange(behaviours); return node; }

        T Wire(List<Transition> list, Transition transition)
        {
            list.Add(transition);
            node.Written.Add(transition);
            return node;
        }
    }
}

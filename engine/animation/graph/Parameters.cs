/*
 * Keeps a graph's parameters under the hash of their names; linking hands the Parameter objects
 * themselves to conditions and states, which then read Value without a lookup.
 */
namespace Blueline.Engine;

/// <summary>The named values of one graph. A double holds each of the four kinds exactly.</summary>
sealed class Parameters
{
    readonly Dictionary<int, Parameter> byHash = [];

    /// <summary>
    /// A name declared twice keeps only its last kind and start.
    /// </summary>
    public void Add(string name, bool trigger, double start) => byHash[Animator.Hash(name)] = new Parameter(trigger, start);
    public Parameter? Find(int hash) => byHash.TryGetValue(hash, out var parameter) ? parameter : null;

    public Parameter Require(string name, GraphNode user) =>
        Find(Animator.Hash(name))
            ?? throw new ContentException($"The state \"{user.Path}\" uses the undeclared parameter \"{name}\".");

    /// <summary>
    /// Writes into the existing objects, because linked conditions hold references to them and
    /// would miss replacements.
    /// </summary>
    public void Reset()
    {
        foreach (var parameter in byHash.Values) parameter.Value = parameter.Start;
    }

    public sealed class Parameter(bool trigger, double start)
    {
        public readonly bool IsTrigger = trigger;
        public readonly double Start = start;
        public double Value = start;
    }
}

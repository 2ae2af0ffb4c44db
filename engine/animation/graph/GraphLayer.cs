namespace Blueline.Engine;

/// <summary>The outermost machine of a layer; every layer plays one state at a time.</summary>
public sealed class GraphLayer : GraphMachine
{
    internal readonly List<Transition> FromAnyState = [];

    internal GraphLayer(string name, float weight, string[] mask) : base(name, null, [])
    {
        StartWeight = weight;
        Mask = mask;
    }

    /// <summary>Plays at the base layer's normalised time, so that arms and legs stay in the same stride.</summary>
    public bool KeepsStepWithBase { get; set; }

    internal float StartWeight { get; }
    internal string[] Mask { get; }
}

namespace Blueline.Engine;

/// <summary>The four bones that move a vertex and their shares, a byte each.</summary>
public readonly record struct BoneWeights(uint Bones, uint Shares);

namespace Blueline.Engine;

/// <summary>Light that was baked for a part of a scene.</summary>
/// <param name="Direction">Where it comes from; only a scene with combined directional lightmaps has it.</param>
public sealed record Lightmap(Texture? Color, Texture? Direction = null);

namespace Blueline.Engine;

/// <summary>Pictures by name that a rich text may show in its line. A set is registered as an asset.</summary>
public sealed class SpriteSet : Dictionary<string, Sprite>;

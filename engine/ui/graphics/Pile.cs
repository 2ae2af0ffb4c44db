namespace Blueline.Engine;

/// <summary>Holds boxes that may lie over each other, such as cards. An <see cref="Underlay"/> in one lies below them all.</summary>
public sealed class Pile : Component;

/// <summary>Puts all at and below its object behind the rest of the <see cref="Pile"/>: rays behind a card, say.</summary>
public sealed class Underlay : Component;

namespace ZazovaZido;

/// <summary>Tells the HUD of a match to show or to hide something.</summary>
public sealed class MatchUIEvent : Event<Match>;

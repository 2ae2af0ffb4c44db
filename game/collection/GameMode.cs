namespace ZazovaZido;

/// <summary>A way of playing, such as a ladder or a league.</summary>
public sealed record GameMode(string GameModeDefinitionName);

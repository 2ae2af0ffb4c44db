namespace ZazovaZido;

/// <summary>A place on one of a season's two tracks, counted from 0.</summary>
public readonly record struct SeasonLevel(bool Elite, ushort Index);

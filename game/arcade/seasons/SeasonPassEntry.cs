namespace ZazovaZido;

/// <summary>A season of the calendar. There is none yet.</summary>
public abstract class SeasonPassEntry;

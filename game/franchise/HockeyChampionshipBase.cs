namespace ZazovaZido;

/// <summary>A series of matches with a winner.</summary>
public abstract class HockeyChampionshipBase;

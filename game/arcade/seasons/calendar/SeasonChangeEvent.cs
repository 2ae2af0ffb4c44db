namespace ZazovaZido;

/// <summary>Tells of the season that ran until now and of the one that runs from now on; either may be none.</summary>
public sealed class SeasonChangeEvent : Event<SeasonPassEntry?, SeasonPassEntry?>;

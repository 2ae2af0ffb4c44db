namespace ZazovaZido;

/// <summary>The league in which the user's own club plays.</summary>
public sealed class FranchiseLeague : HockeyChampionshipBase;

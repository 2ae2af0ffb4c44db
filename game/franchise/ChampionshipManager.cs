namespace ZazovaZido;

/// <summary>Knows the championship that is being played; there is none yet.</summary>
public sealed class ChampionshipManager
{
    public static ChampionshipManager Instance => World.Shared<ChampionshipManager>();

    public HockeyChampionshipBase? ActiveChampionship { get; set; }
}

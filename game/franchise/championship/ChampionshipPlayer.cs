namespace Championship;

/// <summary>One place in the squad of a competing team.</summary>
[Serializable]
public struct ChampionshipPlayer
{
    public int PlayerId;
    public float Fatigue;
    public int InjuredGamesCount;
}

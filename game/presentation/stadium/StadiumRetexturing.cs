namespace ZazovaZido;

/// <summary>Swaps pictures of the stadium for those of a match's hosts.</summary>
public abstract class StadiumRetexturing : Component
{
    public abstract void PerformRetexture(Match match);
}

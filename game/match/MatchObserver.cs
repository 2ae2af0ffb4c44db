namespace ZazovaZido;

/// <summary>Something that watches a match, such as the HUD. It is given its match before its object is activated.</summary>
public abstract class MatchObserver : Component
{
    public virtual Match Match { get; set; } = null!;
}

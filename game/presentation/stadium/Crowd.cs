namespace ZazovaZido;

/// <summary>The spectators, who follow a match.</summary>
public abstract class Crowd : Component
{
    public Match? Match { get; set; }
}

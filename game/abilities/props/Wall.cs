namespace ZazovaZido;

/// <summary>An obstacle raised by an ability; it lets its own team's carrier through.</summary>
public abstract class Wall : Component
{
    public Player? CastingPlayer;
}

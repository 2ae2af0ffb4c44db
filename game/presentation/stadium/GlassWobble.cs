namespace ZazovaZido;

/// <summary>Is told of every blow against the glass, which as yet neither shakes nor breaks.</summary>
public sealed class GlassWobble : Component
{
    public Match? Match { get; set; }

    public void SetShockwave(Vector3 point, Vector3 normal, float impulse, float speed, float duration,
        Player? shatteringPlayer) { }
    public void SetInstantImpact(Vector3 point, Vector3 normal, float impulse, float radius, Player? shatteringPlayer) { }
    public void ResetGlass() { }
}

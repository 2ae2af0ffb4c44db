namespace ZazovaZido;

/// <summary>A patch of ice in a boss match that hurts whoever stands on it.</summary>
public sealed class DamageZone : Component
{
    public float DamageAmount;
}

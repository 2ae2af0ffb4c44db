namespace ZazovaZido;

/// <summary>An ability that ends in a shot; its user turns to the goal.</summary>
public class ArcadeSpecialAbilityShot : ArcadeSpecialAbility;

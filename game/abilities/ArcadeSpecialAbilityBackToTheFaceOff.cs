namespace ZazovaZido;

/// <summary>Rewinds play to the last faceoff; no shot hurts its user meanwhile.</summary>
public sealed class ArcadeSpecialAbilityBackToTheFaceOff : ArcadeSpecialAbility;

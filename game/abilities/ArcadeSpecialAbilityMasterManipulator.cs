namespace ZazovaZido;

/// <summary>An ability that makes an opponent pass; its user turns to him.</summary>
public sealed class ArcadeSpecialAbilityMasterManipulator : ArcadeSpecialAbility;

namespace ZazovaZido;

/// <summary>Follows the formation beside a carrier who is breaking away.</summary>
public sealed class PlayerStateQuickBreak : PlayerStateFollowFormation;

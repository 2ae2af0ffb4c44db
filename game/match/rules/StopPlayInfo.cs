namespace ZazovaZido;

/// <summary>Why play was stopped, and because of whom.</summary>
public sealed record StopPlayInfo(Player? TargetPlayer, StopPlayInfo.Reason StopReason, bool Penalty = false, bool Major = false)
{
    public enum Reason { Unknown, Icing, FrozenPuck, Offside, PuckOutOfBounds, CheckFromBehind, Charging, Tripping, ManualStop }
}

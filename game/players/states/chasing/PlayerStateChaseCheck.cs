namespace ZazovaZido;

/// <summary>Waits during a chase for the moment at which a check would land; it does so for the human's skater too.</summary>
public abstract class PlayerStateChaseCheck : PlayerStateChase
{
    const float StationaryPuckSpeed = 0.5f, HumanTeamPatience = 1;

    protected PlayerStateChaseCheck() => humanMode = HumanMode.AI;

    /// <summary>He is then checked once in reach: checks from afar would only keep the chaser from arriving.</summary>
    protected bool IsPossessionPlayerStationary => IsStationary(Puck, Possession,
        Team.humanControl ? HumanTeamPatience : TeamDifficultySettings.GetCheckGracePeriodStationaryPlayerMaximum());

    /// <summary>Whether the puck lies still on a stick that has had it for too long; a patience of 0 is endless.</summary>
    internal static bool IsStationary(Puck puck, PossessionKeeping possession, float patience) =>
        patience > 0 && possession.PossessionPlayerRealtime > patience && puck.GetVelocity().Length() < StationaryPuckSpeed;

    /// <summary>Whether a gap that closes at this velocity is gone within so many seconds.</summary>
    protected static bool ClosesWithin(float seconds, Vector2 gap, Vector2 closingVelocity) =>
        gap.Length() / Vector2.Dot(closingVelocity, gap.Normalized()) is >= 0 and var time && time <= seconds;

    protected abstract void TimeCheck(Player carrier);

    protected override void Chase()
    {
        if (TeamAI.checkDelay <= 0 && Carrier is { } carrier && carrier != Player) TimeCheck(carrier);
    }
}

namespace ZazovaZido;

/// <summary>How a player rates his situation in this frame.</summary>
public sealed class PlayerAttitude
{
    /// <summary>An opponent near the player's place in the formation.</summary>
    public sealed class MarkedPlayer
    {
        public Player markedPlayer = null!;

        /// <summary>From the place in the formation to the opponent.</summary>
        public Vector2 offset;

        /// <summary>His share of the attention; the shares add up to 1.</summary>
        public float priority = float.NegativeInfinity;
    }

    public float pressure, shotOpportunity, pressurelessShotOpportunity, runOpportunity;
    public int shotBlockCount, runBlockCount;
    public bool puckBlockedByOpponent, puckBlockedByGoalline;

    /// <summary>Only the first <see cref="activeMarkedPlayerCount"/> are valid.</summary>
    public readonly MarkedPlayer[] markedPlayers = [new(), new(), new(), new(), new(), new()];
    public int activeMarkedPlayerCount;
}

namespace ZazovaZido;

// What is written down. Positions are the puck's, in the world.
public sealed partial class MatchStats
{
    /// <summary>One regulation period, or all overtime.</summary>
    public sealed class PeriodStats
    {
        public readonly TeamPeriodStats[] TeamPeriodStats = [new(), new()];

        /// <summary>Real seconds of running clock.</summary>
        public float Elapsed;
        public bool Played;
    }

    /// <summary>What one team did in one period.</summary>
    public sealed class TeamPeriodStats
    {
        public readonly List<GoalStat> GoalStats = [];
        public readonly List<ShotStat> ShotStats = [];
        public readonly List<PenaltyStat> PenaltyStats = [];
        public int FaceoffWins;

        /// <summary>Real seconds with the puck on a stick, by zone as this team sees them.</summary>
        public readonly float[] PossessionDurationRinkZone = new float[RinkConstants.kRinkZoneCount];
        public readonly List<PlayerStat> PlayerStats = [];
    }

    /// <summary>A goal; its shot is found by its place in the list of the team that took it.</summary>
    public sealed record GoalStat(
        bool OwnGoal, bool InOffPost, Vector3 PuckCrossedLinePosition, int ShotStatIndex,
        Rulebook.AdvantageType ScoringTeamAdvantage);

    /// <summary>A shot, with the shooter and the two who had the puck before him, or the goal's assists.</summary>
    public sealed class ShotStat
    {
        public bool OnTarget, IsUnstoppable;
        public Vector3 ShotFromPosition, CrossedLinePosition;
        public Player? ScoringPlayer, AssistPlayer, SecondAssistPlayer;
        public PuckShot.ShotTypes ShotType;
    }

    /// <summary>A penalty, and who has to serve it.</summary>
    public sealed record PenaltyStat(Player CommittingPlayer);

    /// <summary>What one player did in one period.</summary>
    public sealed class PlayerStat(Player player)
    {
        public readonly Player Player = player;
        public int SpecialAbilityUsedCount, PokeCheckSuccessfulCount, BodyCheckCount, KnockDownCount, GlassSmashedCount;
    }

    /// <summary>One team's attempts in the shootout.</summary>
    public sealed class ShootoutStats
    {
        public readonly List<ShootoutStat> ShootoutStat = [];
        public bool PlayedShootout;
        public int TurnsTaken;

        public int Score => ShootoutStat.Count(static attempt => attempt.ShotScored);
    }

    /// <summary>One attempt in the shootout.</summary>
    public sealed class ShootoutStat
    {
        public bool ShotOnTarget, ShotScored;
    }
}

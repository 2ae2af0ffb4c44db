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

    public sealed record GoalStat(
        bool OwnGoal, bool InOffPost, Vector3 PuckCrossedLinePosition, int ShotStatIndex,
        Rulebook.AdvantageType ScoringTeamAdvantage);

    public sealed class ShotStat
    {
        public bool OnTarget, IsUnstoppable;
        public Vector3 ShotFromPosition, CrossedLinePosition;
        public Player? ScoringPlayer, AssistPlayer, SecondAssistPlayer;
        public PuckShot.ShotTypes ShotType;
    }

    public sealed record PenaltyStat(Player CommittingPlayer);

    public sealed class PlayerStat(Player player)
    {
        public readonly Player Player = player;
        public int SpecialAbilityUsedCount, PokeCheckSuccessfulCount, BodyCheckCount, KnockDownCount, GlassSmashedCount;
    }

    public sealed class ShootoutStats
    {
        public readonly List<ShootoutStat> ShootoutStat = [];
        public bool PlayedShootout;
        public int TurnsTaken;

        public int Score => ShootoutStat.Count(static attempt => attempt.ShotScored);
    }

    public sealed class ShootoutStat
    {
        public bool ShotOnTarget, ShotScored;
    }
}

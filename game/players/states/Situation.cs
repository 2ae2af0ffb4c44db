using RinkZone = ZazovaZido.RinkConstants.RinkZone;

namespace ZazovaZido;

/// <summary>Questions about players, zones and directions that many behaviours ask.</summary>
static class Situation
{
    static readonly int
        SMOTHER_STATE_HASH = Animator.Hash(PlayerStateNames.Smother),
        HOLD_TO_CHEST_STATE_HASH = Animator.Hash(PlayerStateNames.HoldToChest);

    extension(Player player)
    {
        public bool IsSmothering => player.stateManager.GetCurrentStateHash() == SMOTHER_STATE_HASH;
        public bool IsHoldingToChest => player.stateManager.GetCurrentStateHash() == HOLD_TO_CHEST_STATE_HASH;

        public bool IsInvisible => player.IsOutfield && player.specialAbility is { ShinobiSkillsEffectActive: true };

        /// <summary>How far from his true place his opponents believe him to be.</summary>
        public Vector2 IllusionOffset =>
            player.IsInvisible && player.specialAbility!.SpecialAbilityEffect is SpecialAbilityEffectShinobiSkills illusion
                ? illusion.InvisiblePositionOffset
                : Vector2.Zero;

        /// <summary>In degrees: 0 for somebody straight ahead of him, 180 for one at his back.</summary>
        public float AngleTo(Player other) => Vectors.Angle(player.RinkForward, other.RinkPosition - player.RinkPosition);

        public bool HasOpponentWithin(float range)
        {
            foreach (var opponent in player.team.OpposingTeam.ActiveRinkPlayers)
                if (Vector2.DistanceSquared(opponent.RinkPosition, player.RinkPosition) < range * range) return true;
            return false;
        }
    }

    extension(RinkZone zone)
    {
        public bool InOwnThird => zone is RinkZone.DefensiveBehindGoal or RinkZone.Defensive;
        public bool InAttackingThird => zone is RinkZone.Offensive or RinkZone.OffensiveBehindGoal;
        public bool InMiddleThird => !zone.InOwnThird && !zone.InAttackingThird;
    }

    extension(Team team)
    {
        public bool IsShortHanded => team.currentAdvantage < Rulebook.AdvantageType.NoAdvantage;
        public bool HasPowerPlay => team.currentAdvantage > Rulebook.AdvantageType.NoAdvantage;
    }

    /// <summary>The heading of one direction, turned towards another by at most so many degrees.</summary>
    public static float TurnedTowards(this Vector2 from, Vector2 to, float mostDegrees) =>
        Maths.MoveTowardsAngle(from.RinkHeadingAngle(), to.RinkHeadingAngle(), mostDegrees);

    public static bool IsFinite(this Vector2 point) => float.IsFinite(point.X) && float.IsFinite(point.Y);

    /// <summary>A bell-shaped draw between two values.</summary>
    public static float AboutMidway(float lower, float upper) => MathfExtensions.RandomRangeNormalDistribution(lower, upper, 12);
}

namespace ZazovaZido;

/// <summary>
/// Which pucks get into a goal. Whatever keeps them out asks here: the colliders in its mouth, the goalie, and who carries one.
/// </summary>
static class GoalMouth
{
    const float GuardedHalfWidth = 2;

    /// <summary>Metres round the goalie within which he takes the puck off a stick.</summary>
    const float GoalieReach = 0.8f;

    extension(Player goalie)
    {
        /// <summary>On his feet before his goal or close beside it. While play goes on, no puck gets past him.</summary>
        public bool GuardsGoal => !goalie.IsOut && MathF.Abs(goalie.RinkPosition.X) < GuardedHalfWidth;

        /// <summary>In a shootout players don't push each other, but nobody skates through the goalie with the puck.</summary>
        public bool Stops(Player carrier)
        {
            // Both count, as the puck runs so far ahead of him and beside him that it may slip past first.
            var puck = goalie.Match.Puck.RinkPosition;
            return MathF.Min(Vector2.Distance(puck, goalie.RinkPosition),
                Vector2.Distance(carrier.RinkPosition, goalie.RinkPosition)) <= GoalieReach;
        }
    }

    extension(Team team)
    {
        /// <summary>Nobody brings the puck into the goal at his own end, neither on his stick nor by losing it there.</summary>
        public bool Defends(Vector3 place) => place.Z * team.forwardZValue < 0;

        /// <summary>In a shootout no shot from farther out beats the goalie.</summary>
        public bool CanBeatGoalieFrom(Vector3 place) => place.Z * team.forwardZValue >= RinkConstants.kBlueLineOffset;
    }

    extension(Match match)
    {
        /// <summary>In a shootout a shot is decided by chance, but nobody may carry the puck in past a goalie who stands there.</summary>
        public bool GoaliesCloseGoals => match.StateManager.timeKeeping is var clock
            && (clock.inPlay || clock.InShootout && match.PossessionPlayer is not null);
    }
}

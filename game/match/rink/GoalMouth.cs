namespace ZazovaZido;

/// <summary>
/// Which pucks get into a goal. Whatever keeps them out asks here: the colliders in its mouth, the goalie, and who carries one.
/// </summary>
static class GoalMouth
{
    const float GuardedHalfWidth = 2;

    /// <summary>Metres round the goalie within which he takes the puck off a stick.</summary>
    const float GoalieReach = 0.8f;

    /// <summary>In a shootout he comes out and pokes at what is so near.</summary>
    const float PokeReach = 2;

    /// <summary>Metres before the goal line for each beside the goal. From nearer to the line few shots find its mouth.</summary>
    const float SharpestAngle = 0.36f;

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

    extension(Player shooter)
    {
        /// <summary>Until he has carried the puck past the goal or, in a shootout, to where the goalie pokes it away.</summary>
        public float SecondsLeftToShoot
        {
            get
            {
                var puck = shooter.Match.Puck.RinkPosition;
                var velocity = shooter.Motion.CurrentVelocityVector;
                if (shooter.Match.StateManager.timeKeeping.InShootout
                    && shooter.team.OpposingTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra) is { } goalie)
                    return (Vector2.Distance(puck, goalie.RinkPosition) - PokeReach) / velocity.Length();

                float forward = shooter.team.forwardZValue, speed = velocity.Y * forward;
                float way = RinkConstants.kGoalLineOffset - puck.Y * forward;
                return way > 0 && speed > 0 ? way / speed : float.PositiveInfinity;
            }
        }

        /// <summary>Later the goalie lies on the puck, or it is past the goal, or too far beside it to find its mouth.</summary>
        public bool MustShootWithin(float seconds)
        {
            if (shooter.SecondsLeftToShoot < seconds || shooter.team.OpposingTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra)
                is { stateManager: GoalieStateManager { CanSmotherPuck: true } }) return true;

            var puck = shooter.Match.Puck.RinkPosition;
            var velocity = shooter.Motion.CurrentVelocityVector;
            if (shooter.FindsMouthFrom(puck) && !shooter.FindsMouthFrom(puck + velocity * seconds)) return true;

            // Who glides across before the goal and leaves it behind gains no more by holding on.
            var toGoal = new Vector2(0, shooter.team.forwardZValue * RinkConstants.kGoalLineOffset) - puck;
            return shooter.Match.Puck.Shot.IsFullyCharged && Vector2.Dot(toGoal, velocity) < 0;
        }

        bool FindsMouthFrom(Vector2 place) => RinkConstants.kGoalLineOffset - place.Y * shooter.team.forwardZValue
            > MathF.Max(0, MathF.Abs(place.X) - RinkConstants.kGoalSize.X / 2) * SharpestAngle;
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

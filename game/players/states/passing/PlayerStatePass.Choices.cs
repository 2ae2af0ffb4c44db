using RinkZone = ZazovaZido.RinkConstants.RinkZone;

namespace ZazovaZido;

// The ways of choosing a receiver. Each compares a team-mate with the last one accepted, so the order of the line matters.
public sealed partial class PlayerStatePass
{
    const float DirectionSlack = 10, CorrectionSlack = 15;
    const float ShortPassGain = 0.75f, LongPassGain = 1.1f;
    const float ShortestLongPass = 10, ShortestSlackCorrection = 2, LongestOpportunity = 30.5f;
    const float RunWorth = 0.5f;

    public Player? ChooseBestPassPlayerDirectional(bool longPass, Vector2? rinkDirection) =>
        longPass ? ChooseBestLongPassPlayerDirectional(rinkDirection) : ChooseBestShortPassPlayerDirectional(rinkDirection);

    /// <summary>
    /// The open team-mate nearest to the direction, a much closer one preferred; else the covered one nearest to it. The
    /// goalie comes last, since he may stand a whole rink away.
    /// </summary>
    public Player? ChooseBestShortPassPlayerDirectional(Vector2? rinkDirection)
    {
        Player? best = null, covered = null, fallback = null;
        float bestAngle = float.PositiveInfinity, bestDistance = float.PositiveInfinity;
        float coveredAngle = float.PositiveInfinity;
        foreach (var mate in Team.ActiveRinkPlayers)
        {
            if (!IsAvailable(mate)) continue;
            fallback ??= mate;
            if (!mate.IsOutfield || mate.Offside) continue;
            float angle = AngleOff(rinkDirection, mate), distance = DistanceTo(mate);
            if (mate.playerAttitude.puckBlockedByOpponent)
            {
                if (angle >= coveredAngle) continue;
                covered = mate;
                coveredAngle = angle;
            }
            else if (angle < bestAngle || angle <= bestAngle + DirectionSlack && distance <= ShortPassGain * bestDistance)
            {
                best = mate;
                bestAngle = angle;
                bestDistance = distance;
            }
        }
        return best ?? covered ?? fallback;
    }

    /// <summary>The far, open team-mate nearest to the direction, a farther one preferred; failing that the goalie.</summary>
    public Player? ChooseBestLongPassPlayerDirectional(Vector2? rinkDirection)
    {
        Player? best = null;
        float bestAngle = float.PositiveInfinity, bestDistance = 0;
        foreach (var mate in Team.ActiveRinkPlayers)
        {
            if (!IsAvailable(mate) || !IsOpen(mate) || DistanceTo(mate) <= ShortestLongPass) continue;
            float angle = AngleOff(rinkDirection, mate), distance = DistanceTo(mate);
            if (angle < bestAngle || angle <= bestAngle + DirectionSlack && distance >= LongPassGain * bestDistance)
            {
                best = mate;
                bestAngle = angle;
                bestDistance = distance;
            }
        }
        return best ?? Team.GetFormationPlayer(PlayerPosition.GoalieOrExtra);
    }

    /// <summary>The open team-mate with the best shot or, when that is clearly worth more, the best run.</summary>
    public Player? ChooseBestPassPlayerFromOpportunity(out float opportunity, bool tryGuaranteePass)
    {
        var puckZone = Puck.GetCurrentRinkZone(AttackSign);
        Player? shooter = null, runner = null;
        float bestShot = 0, bestRun = 0;
        foreach (var mate in Team.ActiveRinkPlayers)
        {
            if (!IsAvailable(mate) || !IsOpen(mate) || DistanceTo(mate) >= LongestOpportunity) continue;
            if (GivesUpGround(puckZone, mate.CurrentRinkZone)) continue;
            var attitude = mate.playerAttitude;
            if (attitude.shotOpportunity > bestShot)
            {
                shooter = mate;
                bestShot = attitude.shotOpportunity;
            }
            if (attitude.runOpportunity > bestRun)
            {
                runner = mate;
                bestRun = attitude.runOpportunity;
            }
        }
        bool run = RunWorth * bestRun > bestShot;
        opportunity = run ? bestRun : bestShot;
        if (run) return runner;
        if (bestShot > 0 || !tryGuaranteePass) return shooter;
        var anyone = ChooseBestShortPassPlayerDirectional(null);
        if (anyone is not null) opportunity = Rng.Range(0f, 1f);
        return anyone;
    }

    /// <summary>The team-mate whom a pass aimed this way would be corrected to.</summary>
    public Player? ChooseBasePassPlayerCorrected(Puck puck, Vector2 rinkDirection, float targetIntensity)
    {
        var velocity = rinkDirection.RinkToWorldVector(0) * Player.GetPassSpeed(targetIntensity);
        return ChooseBestPassPlayer(puck, velocity, TeamDifficultySettings.passAimAngleErrorMargin, out _);
    }

    /// <summary>
    /// The team-mate whose pass differs least from the requested one, by no more than the margin. He may also stand within it:
    /// to somebody near who skates across, the pass goes far from where he is seen.
    /// </summary>
    public Player? ChooseBestPassPlayer(Puck puck, Vector3 requested, float errorMarginAngle, out PassPlan corrected)
    {
        Player? best = null;
        float bestAngle = float.PositiveInfinity, bestDistance = float.PositiveInfinity;
        corrected = new(default, default, float.PositiveInfinity);
        foreach (var mate in Team.ActiveRinkPlayers)
        {
            if (!IsAvailable(mate) || mate.IsGoalieOrExtra || mate.Offside) continue;
            var plan = ComputePassVelocityToPlayer(mate, requested.Length(), puck);
            float angle = Vectors.Angle(requested, plan.Velocity), distance = Vector3.Distance(mate.Position, Player.Position);
            float aside = Vectors.Angle(requested, mate.Position - Player.Position);
            if (!plan.Meets || MathF.Min(angle, aside) > errorMarginAngle) continue;
            bool closer = distance <= bestDistance && distance >= ShortestSlackCorrection;
            if (angle < bestAngle || angle <= bestAngle + CorrectionSlack && closer)
            {
                best = mate;
                bestAngle = angle;
                bestDistance = distance;
                corrected = plan;
            }
        }
        return best;
    }

    static bool IsOpen(Player mate) => mate.IsOutfield && !mate.Offside && !mate.playerAttitude.puckBlockedByOpponent;

    static bool GivesUpGround(RinkZone puck, RinkZone mate) =>
        puck.InMiddleThird && mate.InOwnThird || puck.InAttackingThird && !mate.InAttackingThird;

    bool IsAvailable(Player mate) => mate != Player && mate.CanTakePass;
    float DistanceTo(Player mate) => Vector2.Distance(mate.RinkPosition, Player.RinkPosition);

    float AngleOff(Vector2? rinkDirection, Player mate) => MathF.Abs(Maths.DeltaAngle(
        rinkDirection?.RinkHeadingAngle() ?? PlayerMotion.CurrentHeadingAngle,
        (mate.RinkPosition - Player.RinkPosition).RinkHeadingAngle()));
}

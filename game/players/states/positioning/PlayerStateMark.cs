namespace ZazovaZido;

/// <summary>Defends a spot of the formation, leaning to the goal side of the opponents near it.</summary>
public sealed class PlayerStateMark : PlayerStateFollowFormation
{
    protected override void OnHumanStateUpdate(HumanController controller)
    {
        if (AsksToMove(controller)) base.OnHumanStateUpdate(controller);
        else OnAIStateUpdate();
    }

    protected override void OnAIStateUpdate()
    {
        if (Player.IsGoalieOrExtra)
        {
            FollowFormationGoalie(stayOnGoalLine: false);
            return;
        }
        var (lean, opponentsAhead) = SizeUpMarkedOpponents();
        float depth =
            Maths.InverseLerp(RinkConstants.kBlueLineOffset, -RinkConstants.kBlueLineOffset, Player.RinkPosition.Y * AttackSign);
        var spot = FormationSpot + lean * TeamAttitude.defenseAggressionLevel * depth;
        if (CarrierHasVanished) DriftBlindlyTo(spot);
        else Cover(spot, opponentsAhead);
    }

    /// <summary>Where the marked opponents pull his spot, and their summed distance up the ice from him.</summary>
    (Vector2 Lean, float Ahead) SizeUpMarkedOpponents()
    {
        var lean = Vector2.Zero;
        var ahead = 0f;
        float shadowLength = PlayerConstants.COVER_SHADOW_RANGE.GetSampleLerp(TeamAttitude.defenseAggressionLevel);
        foreach (var marked in PlayerAttitude.markedPlayers.AsSpan(0, PlayerAttitude.activeMarkedPlayerCount))
        {
            var seenAt = marked.markedPlayer.RinkPosition + marked.markedPlayer.IllusionOffset;
            float cover = MathF.Min(shadowLength, Vector2.Distance(seenAt, OwnGoal) / 2);
            var shadow = -TeamAI.TeamHeading * (cover + TeamDifficultySettings.defenseCoverDistanceAdjustment);
            lean += (marked.offset + shadow) * marked.priority;
            ahead += (seenAt.Y - Player.RinkPosition.Y) * AttackSign;
        }
        return (lean, ahead);
    }

    void Cover(Vector2 spot, float opponentsAhead)
    {
        Vector2 upIce = TeamAI.TeamHeading, toPuck = (Puck.RinkPosition - Player.RinkPosition).Normalized();
        float halfway = upIce.TurnedTowards(toPuck, Vectors.Angle(upIce, toPuck) / 2), sprint = Player.GetSprintSpeed(1);
        if (opponentsAhead > 0) SlideTo(spot, halfway, PlaySpeed, sprint);
        else if (opponentsAhead == 0 && Maths.Sign(toPuck.Y) == AttackSign) SlideTo(spot, upIce.RinkHeadingAngle(), PlaySpeed, sprint);
        else
        {
            float facing = opponentsAhead == 0
                ? halfway
                : Maths.Lerp((spot - Player.RinkPosition).Normalized(), toPuck, Vector2.Dot(upIce, toPuck)).RinkHeadingAngle();
            PlayerMovementAI.GoToTargetByForward(spot, facing, PlaySpeed, sprint, AvoidanceOption.AllNormal, SpotRange, 1);
        }
    }
}

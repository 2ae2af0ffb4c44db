namespace ZazovaZido;

// What the computer's players ask about the puck.
public partial class Puck
{
    const float StickReach = 0.9f, GridLookAhead = 0.5f;

    public RinkConstants.RinkZone GetCurrentRinkZone(float forwardZ) => RinkConstants.GetRinkZone(RinkPosition, forwardZ);

    /// <summary>A carried puck is taken to stay where it is.</summary>
    public Vector2 GetPuckPositionAhead(float delta) => RinkPosition + body.Velocity.WorldToRinkVector() * delta;

    /// <summary>Where the player can meet the puck; not a number when he can't.</summary>
    public Vector2 GetPuckPositionIntersectionForPlayer(Player player, out float intersectTime, float playerSpeed,
        float reactionTime) =>
        Intercept(PositionAsSeenBy(player.team), GetRinkVelocity(), player, out intersectTime, playerSpeed, reactionTime);

    public Vector2 GetPuckPositionIntersectionForPlayer(Player player, float playerSpeed, float reactionTime) =>
        GetPuckPositionIntersectionForPlayer(player, out _, playerSpeed, reactionTime);

    /// <summary>The same for the part of the puck's motion that leads to or from the player's own goal.</summary>
    public Vector2 GetPuckPositionIntersectionForPlayerAlongGoalProjection(
        Player player, out float intersectTime, float playerSpeed, float reactionTime)
    {
        var fromGoal = (RinkPosition - new Vector2(0, -RinkConstants.kGoalLineOffset * player.team.forwardZValue)).Normalized();
        var motion = fromGoal * Vector2.Dot(GetRinkVelocity(), fromGoal);
        return Intercept(RinkPosition, motion, player, out intersectTime, playerSpeed, reactionTime);
    }

    /// <summary>The cell of the formation grid that the puck is heading for, and how far it lies into it.</summary>
    public void GetGridStart(float forwardValue, out int startXIndex, out float interpX, out int startYIndex, out float interpY)
    {
        var ahead = GetPuckPositionAhead(GridLookAhead) * forwardValue;
        float column = Maths.Clamp(ahead.X / RinkConstants.kHalfRinkWidth + 1, 0, 1.999f);
        startXIndex = (int)column;
        interpX = column - startXIndex;

        var rows = FormationConstants.GRID_Y_INTERPOLATION_POSITION;
        startYIndex = 0;
        while (startYIndex < FormationConstants.GRID_Y_COUNT - 2 && ahead.Y >= rows[startYIndex + 1]) startYIndex++;
        interpY = Maths.InverseLerp(rows[startYIndex], rows[startYIndex + 1], ahead.Y);
    }

    /// <summary>An illusion fools only the human's team.</summary>
    Vector2 PositionAsSeenBy(Team team) =>
        team.humanControl && team.match.PossessionPlayer is { } carrier ? RinkPosition + carrier.IllusionOffset : RinkPosition;

    static Vector2 Intercept(Vector2 puck, Vector2 motion, Player player, out float time, float speed, float reactionTime) =>
        MathfExtensions.GetMovingIntersectionPoint(puck, motion, player.RinkPosition + player.RinkForward * StickReach,
            float.IsNaN(speed) ? 0 : speed, out _, out time, reactionTime);
}

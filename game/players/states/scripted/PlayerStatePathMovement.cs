namespace ZazovaZido;

/// <summary>Skates from point to point of a path; the arrays hold one value for each point.</summary>
public sealed class PlayerStatePathMovement : PlayerStateBase
{
    public Vector2[]? positions;
    public float[] speeds = [], maxSpeeds = [];
    public float[]? maxRanges;
    public bool loop;
    public Vector2? endHeading;
    public float range = 1;

    int index;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        index = 0;
        base.OnStateEnter(animator, state, layer);
    }

    protected override void OnAIStateUpdate()
    {
        if (positions is not { Length: > 0 }) return;
        if (index >= positions.Length) index = 0;
        Vector2? facing = null;
        if (Vector2.Distance(Player.RinkPosition, positions[index]) <= range)
        {
            if (loop || index < positions.Length - 1) index = (index + 1) % positions.Length;
            else facing = endHeading;
        }
        float allowRange = maxRanges is { Length: > 0 } ? maxRanges[Math.Min(index, maxRanges.Length - 1)] : 0.5f;
        PlayerMovementAI.GoToTargetByForward(positions[index], facing ?? positions[index] - Player.RinkPosition,
            speeds[index], maxSpeeds[index], AvoidanceOption.None, allowRange, 1);
    }
}

namespace ZazovaZido;

/// <summary>A command that shows a pose, at a place and heading that turn with the end which the player attacks.</summary>
public abstract class PlayerPlayablePoseBehaviour : PlayerPlayableBehaviour
{
    public bool SetIsKinematic, IsKinematic;

    public bool SetObjectPosition;
    public Vector3 ObjectPosition;

    public bool SetHeadingAndVelocity;

    /// <summary>Degrees from the direction of his team's attack.</summary>
    public float HeadingAngle;
    public float ForwardVelocity, RightVelocity;

    protected void ShowState(Player player, AnimationState state)
    {
        float heading = player.team.teamAI.TeamHeading.RinkHeadingAngle() + HeadingAngle;
        if (SetHeadingAndVelocity) player.Motion.ForceCurrentState(heading, ForwardVelocity, RightVelocity, 0, state);
        else player.Motion.SetAnimationState(state);
    }

    /// <summary>After <see cref="ShowState"/>, which always hands the body back to physics.</summary>
    protected void PlaceBody(Player player)
    {
        if (SetIsKinematic) player.Motion.SetRigidbodyIsKinematic(IsKinematic);
        if (!SetObjectPosition) return;
        player.Position = (ObjectPosition.WorldToRinkVector() * Mirror(player)).RinkToWorldVector(ObjectPosition.Y);
        Settle(player);
    }
}

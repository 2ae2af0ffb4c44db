namespace ZazovaZido;

/// <summary>One light of the show, with the behaviours at and below it.</summary>
public class StadiumLightBase : Component
{
    /// <summary>How steeply a light looks down that is aimed from or at the middle of the rink.</summary>
    const float Downwards = -0.5f;

    List<StadiumLightBehaviourBase> behaviours = [];

    public Match? Match { get; private set; }

    public virtual void Setup(Match match) => Match = match;

    public virtual void UpdateLight()
    {
        foreach (var behaviour in behaviours) behaviour.UpdateBehaviour();
    }

    public virtual void SetLightColor(Color color) { }

    public void SetRotationToDirection(Vector3 direction) => Owner.Rotation = Rotations.Look(direction);
    public void SetRotationToTargetPosition(Vector3 target) => SetRotationToDirection(target - Owner.Position);
    public void MovePositionInDirection(Vector3 direction, float distance) => Owner.Position += direction * distance;

    protected override void Created() => behaviours = Owner.AllBelow<StadiumLightBehaviourBase>();

    protected void AimAtCrowd() => SetRotationToDirection(Owner.Position.Normalized() with { Y = Downwards });
    protected void AimAtRink() => SetRotationToDirection(-Owner.Position.Normalized() with { Y = Downwards });

    /// <summary>One of the two colours of the computer team's away kit, by the toss of a coin.</summary>
    protected static Color PickAITeamColor(Match match)
    {
        if (match.AITeam.teamData.AwayKit is not { } kit) return Color.White;
        return (Rng.Cosmetic.Value > 0.5f ? kit.PrimaryVividColour : kit.SecondaryVividColour) with { A = 1 };
    }
}

/// <summary>A gap in a sequence of lights, by which a cheaper quality class thins it out.</summary>
public sealed class StadiumLightDisabled : StadiumLightBase;

namespace ZazovaZido;

/// <summary>The shields that close off their caster's goal. The template stands at the goal at the far end.</summary>
public sealed class WallShieldGoal : WallShield
{
    public override void SetPosition()
    {
        float fromCentre = MathF.Abs(Owner.Position.Z);
        StandAt(CasterAttacksUpRink ? -fromCentre : fromCentre);
    }
}

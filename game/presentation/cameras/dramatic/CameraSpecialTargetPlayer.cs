namespace ZazovaZido;

/// <summary>Shows a skater and the opponent whom his ability has picked, over the shoulder of the nearer one.</summary>
public sealed class CameraSpecialTargetPlayer : AbilityCamera
{
    public float LookAtHeight = 1, CameraHeight = 2.5f, CameraDistance = 2.5f, LeftRightOffset = 2;

    (Player Foreground, Player Background)? pair;

    /// <summary>Of the line between them. The view stays there when they pass each other on its way back to the play.</summary>
    float side;

    public override void UpdateCamera(float delta)
    {
        pair ??= ChoosePair();
        if (pair is not var (foreground, background)) return;
        var way = ((background.Position - foreground.Position) with { Y = 0 }).Normalized();
        if (side == 0) side = Maths.Sign(way.X * ViewSign);
        var aside = new Vector3(way.Z, 0, -way.X) * (side * LeftRightOffset);
        Frame(foreground.Position - way * CameraDistance + aside + Vector3.UnitY * CameraHeight,
            background.Position + Vector3.UnitY * LookAtHeight);
    }

    // Until the effect has chosen, the view stays where it is.
    protected override void WhenEnabled()
    {
        pair = null;
        side = 0;
        Frame(View.Position, View.Position + View.Forward);
    }

    (Player, Player)? ChoosePair()
    {
        if (Caster.specialAbility?.SpecialAbilityEffect is not SpecialAbilityEffectTargetPlayer { TargetPlayer: { } target })
            return null;
        return (target.RinkPosition.Y - Caster.RinkPosition.Y) * ViewSign < 0 ? (target, Caster) : (Caster, target);
    }
}

namespace ZazovaZido;

/// <summary>Shows a skater and the opponent whom his ability has picked, over the shoulder of the nearer one.</summary>
public sealed class CameraSpecialTargetPlayer : AbilityCamera
{
    public float LookAtHeight = 1, CameraHeight = 2.5f, CameraDistance = 2.5f, LeftRightOffset = 2;

    /// <summary>Degrees farther round the nearer one than the wished view; the best first.</summary>
    static readonly float[] Turns = [0, 15, 30, 45];

    (Player Foreground, Player Background)? pair;

    /// <summary>
    /// Degrees off the line between them. The view stays there when they pass each other on its way back to the play.
    /// </summary>
    float round;

    public override void UpdateCamera(float delta)
    {
        if (pair is null) ChoosePair();
        if (pair is not var (foreground, background)) return;
        FramePast(foreground, Behind(foreground, background).At(round), background.Position + Vector3.UnitY * LookAtHeight);
    }

    // Until the effect has chosen, the view stays where it is.
    protected override void WhenEnabled()
    {
        pair = null;
        Frame(View.Position, View.Position + View.Forward);
    }

    void ChoosePair()
    {
        if (Caster.specialAbility?.SpecialAbilityEffect is not SpecialAbilityEffectTargetPlayer { TargetPlayer: { } target })
            return;
        bool targetIsNearer = (target.RinkPosition.Y - Caster.RinkPosition.Y) * ViewSign < 0;
        var (nearer, farther) = targetIsNearer ? (target, Caster) : (Caster, target);

        // Who has the boards at his back leaves no room for the lens, and is seen past the other.
        if (!TryPair(nearer, farther)) TryPair(farther, nearer);
    }

    bool TryPair(Player foreground, Player background)
    {
        var orbit = Behind(foreground, background);
        float wished = float.RadiansToDegrees(MathF.Atan2(LeftRightOffset, CameraDistance))
            * Maths.Sign(orbit.Heading.RinkHeadingVector().X * ViewSign);
        var clearest = Clearest(orbit, background, wished, Turns);
        pair = (foreground, background);
        round = clearest ?? wished;
        return clearest is not null;
    }

    Orbit Behind(Player foreground, Player background) => new(
        foreground, (foreground.Position - background.Position).RinkHeadingAngle(),
        new Vector2(CameraDistance, LeftRightOffset).Length(), foreground.Position.Y + CameraHeight);
}

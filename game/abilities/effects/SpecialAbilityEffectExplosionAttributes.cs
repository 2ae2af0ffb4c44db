namespace ZazovaZido;

/// <summary>An effect whose explosion changes the powers of those whom it reaches, each for the same time.</summary>
public abstract class SpecialAbilityEffectExplosionAttributes : SpecialAbilityEffect
{
    readonly record struct ExplosionAttributeModifiers(
        PlayerArcadeAttributes.AttributeModifiers AttributeModifiers, float StartTime);

    readonly List<ExplosionAttributeModifiers> received = [];

    /// <summary>The explosion of the last action. The effect ends when that and all its modifiers are gone.</summary>
    protected Explosion? Explosion { get; set; }

    /// <summary>Seconds.</summary>
    protected float ModifierDuration { get; set; }

    protected override void SetupListeners()
    {
        base.SetupListeners();
        Listen(Match.ExplosionManager!.OnExplosionStartedAttributeModifiers, OnExplosionStartedAttributeModifiers);
    }

    protected override void StepWhileActive()
    {
        RemoveExpiredModifiers();
        if (!Explosion.Exists() && received.Count == 0) EndEffect();
    }

    void OnExplosionStartedAttributeModifiers(Explosion explosion, PlayerArcadeAttributes.AttributeModifiers attributeModifiers)
    {
        if (explosion == Explosion) received.Add(new(attributeModifiers, Time.Now));
    }

    void RemoveExpiredModifiers()
    {
        while (received is [var (oldest, startTime), ..] && startTime + ModifierDuration < Time.Now)
        {
            oldest.Player.arcadeAttributes.RemoveModifiers(oldest);
            received.RemoveAt(0);
        }
    }
}

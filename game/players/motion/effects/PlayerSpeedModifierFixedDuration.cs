namespace ZazovaZido;

/// <summary>A speed modifier that lasts a set number of seconds.</summary>
public sealed class PlayerSpeedModifierFixedDuration : PlayerSpeedModifier
{
    public float FixedDuration, Elapsed;

    protected override void Step()
    {
        Elapsed += Time.Delta;
        if (Elapsed > FixedDuration) IsComplete = true;
    }
}

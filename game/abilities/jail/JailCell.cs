namespace ZazovaZido;

/// <summary>The cage that drops over a jailed skater.</summary>
public sealed class JailCell : RinkUberShaderObject
{
    /// <summary>Called by its clip.</summary>
    public void OnJailCellLanded() => Match?.OnJailCellLanded.Raise();

    protected override void WhenEnabled()
    {
        base.WhenEnabled();

        // Or it would be seen on the ice for a frame before it drops.
        Owner.Get<Animator>()!.Evaluate(0);
    }
}

namespace ZazovaZido;

/// <summary>The cage that drops over a jailed skater.</summary>
public sealed class JailCell : RinkUberShaderObject
{
    /// <summary>Called by its clip.</summary>
    public void OnJailCellLanded() => Match?.OnJailCellLanded.Raise();
}

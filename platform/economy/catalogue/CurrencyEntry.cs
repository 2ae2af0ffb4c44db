namespace Blueline.Platform.Economy;

/// <summary>A currency of the catalogue.</summary>
public sealed class CurrencyEntry
{
    /// <summary>So much comes back every so many seconds, up to a maximum.</summary>
    public sealed record Refill(int Amount, int Seconds, int Maximum);

    public CurrencyType Type { get; set; } = CurrencyType.GameCurrency;
    public long Start { get; set; }
    public Refill? Regeneration { get; set; }

    /// <summary>Holds in place of <see cref="Regeneration"/> while the player is a VIP.</summary>
    public Refill? VipRegeneration { get; set; }

    /// <summary>How many seconds of waiting one unit skips; 0 for a currency that hurries nothing.</summary>
    public int RushSeconds { get; set; }
}

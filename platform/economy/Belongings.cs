namespace Blueline.Platform.Economy;

/// <summary>
/// All that one user has, as it is stored. What the catalogue no longer knows stays in it untouched. Nobody has less than
/// nothing, but a damaged digit can look like a minus.
/// </summary>
public sealed class Belongings
{
    /// <summary>What he has of one currency.</summary>
    public sealed class Purse
    {
        public long Balance { get; set => field = Math.Max(value, 0); }
        public long Escrow { get; set => field = Math.Max(value, 0); }

        /// <summary>When the wait for the next regeneration began.</summary>
        public long WaitingSince { get; set; }
        public bool Vip { get; set; }
    }

    /// <summary>One owned item.</summary>
    public sealed class Copy
    {
        public long Number { get; set; }
        public string Definition { get; set; } = "";
        public string Inventory { get; set; } = "";
        public string? Slot { get; set; }
        public long DeliveryAt { get; set; }
        public bool Delivered { get; set; }

        /// <summary>The uses that are left, or for a timed item the seconds that it lasts from its delivery.</summary>
        public int Life { get; set; }
    }

    /// <summary>A currency that he has never touched has no purse.</summary>
    public Dictionary<string, Purse> Purses { get; set; } = [];

    /// <summary>In order of arrival, so an item always stands before those in its own inventory.</summary>
    public List<Copy> Items { get; set; } = [];
    public long LastItemNumber { get; set; }

    public Dictionary<string, long> AccessUntil { get; set; } = [];
    public int XP { get; set => field = Math.Max(value, 0); }

    /// <summary>The products that he has ever bought in the store.</summary>
    public HashSet<string> Purchased { get; set; } = [];
}

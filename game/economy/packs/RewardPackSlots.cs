namespace ZazovaZido;

/// <summary>What the club's record keeps of its four slots for packs; the packs themselves are items.</summary>
[Serializable]
public sealed class RewardPackSlots
{
    /// <summary>The slot whose pack is unlocking, or -1.</summary>
    public int RewardPackSlotTimerIndex = -1;
    public int RewardPackSlot1Tier = -1, RewardPackSlot2Tier = -1, RewardPackSlot3Tier = -1, RewardPackSlot4Tier = -1;
}

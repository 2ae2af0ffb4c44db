namespace ZazovaZido;

/// <summary>Chooses kits in which two teams can be told apart.</summary>
public static class KitClash
{
    public enum ColorGroup { White, Yellow, Pink, Red, Green, Grey, LightBlue, Blue, DarkBlue, Black, Orange, Purple }

    [Flags]
    public enum ClashMask
    {
        White = 1, Yellow = 2, Pink = 4, Red = 8, Green = 16, Grey = 32,
        LightBlue = 64, Blue = 128, DarkBlue = 256, Black = 512, Orange = 1024, Purple = 2048,
    }

    const ClashMask Dark = ClashMask.DarkBlue | ClashMask.Black | ClashMask.Purple;

    /// <summary>For each <see cref="ColorGroup"/>, the groups that look too much like it.</summary>
    public static readonly ClashMask[] kConflicts =
    [
        ClashMask.White,
        ClashMask.Yellow | ClashMask.Orange,
        ClashMask.Pink,
        ClashMask.Red | ClashMask.Orange,
        ClashMask.Green,
        ClashMask.Grey,
        ClashMask.LightBlue | ClashMask.Blue,
        ClashMask.LightBlue | ClashMask.Blue | ClashMask.DarkBlue,
        ClashMask.Blue | Dark,
        Dark,
        ClashMask.Yellow | ClashMask.Red | ClashMask.Orange,
        Dark,
    ];

    public static bool Clash(KitData? one, KitData? other) =>
        one is not null && other is not null && kConflicts[(int)one.ClashGroup].HasFlag((ClashMask)(1 << (int)other.ClashGroup));

    /// <summary>The human's team always wears its home kit; the opponent changes when his own would clash with it.</summary>
    public static void ResolveKits(TeamData humanTeam, TeamData aiTeam, out KitData? humanKit, out KitData? aiKit)
    {
        humanKit = humanTeam.HomeKit;
        aiKit = Clash(humanKit, aiTeam.HomeKit) ? aiTeam.AwayKit : aiTeam.HomeKit;
    }
}

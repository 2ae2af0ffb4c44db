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

    /// <summary>The one pattern whose sleeves and sides are of the second colour.</summary>
    const string BroadStriped = "kit_004";

    /// <summary>Two kits that differ by less look alike from the stands, if not to everybody.</summary>
    const float LeastContrast = 0.25f;

    /// <summary>Two kits that differ by less are the same to everybody.</summary>
    const float LeastDifference = 0.13f;

    public static bool Clash(KitData? one, KitData? other) =>
        one is not null && other is not null && kConflicts[(int)one.ClashGroup].HasFlag((ClashMask)(1 << (int)other.ClashGroup));

    /// <summary>
    /// The human's team always wears its home kit. The opponent changes when his own would clash with it, or when it looks
    /// like it and the other kit doesn't so much. But no rule puts him into what looks the same: of a broad-striped shirt the
    /// groups know one colour only.
    /// </summary>
    public static void ResolveKits(TeamData humanTeam, TeamData aiTeam, out KitData? humanKit, out KitData? aiKit)
    {
        humanKit = humanTeam.HomeKit;
        bool changes = Clash(humanKit, aiTeam.HomeKit) || IsClearerAway(humanKit, aiTeam);
        var (worn, other) = changes ? (aiTeam.AwayKit, aiTeam.HomeKit) : (aiTeam.HomeKit, aiTeam.AwayKit);
        aiKit = IsTakenForHumans(humanKit, worn, other) ? other : worn;
    }

    /// <summary>And sooner than his other kit would be.</summary>
    static bool IsTakenForHumans(KitData? humanKit, KitData? worn, KitData? other)
    {
        if (humanKit is null || worn is null || other is null) return false;
        float difference = Difference(humanKit, worn);
        return difference < LeastDifference && Difference(humanKit, other) > difference;
    }

    static bool IsClearerAway(KitData? humanKit, TeamData aiTeam)
    {
        if (humanKit is null || aiTeam.HomeKit is not { } home || aiTeam.AwayKit is not { } away) return false;
        if (Clash(humanKit, away)) return false;
        float contrast = Contrast(humanKit, home);
        return contrast < LeastContrast && Contrast(humanKit, away) > contrast;
    }

    /// <summary>How different two kits look from afar to whoever is worst at telling them apart.</summary>
    static float Contrast(KitData one, KitData other)
    {
        var difference = Blend(one) - Blend(other);
        var (red, green, blue) = (difference.X, difference.Y, difference.Z);

        // Red and blue are less bright than green. Some people see red and green as one, others green and blue.
        const float Faint = 0.7f;
        Vector2 redGreenBlind = new(Maths.Lerp(red, green, Faint), Faint * blue);
        Vector2 blueYellowBlind = new(Faint * red, green);
        return MathF.Min(redGreenBlind.Length(), blueYellowBlind.Length());
    }

    static float Difference(KitData one, KitData other) => (Blend(one) - Blend(other)).Length();

    /// <summary>Without the white, of which all patterns have as much.</summary>
    static Vector4 Blend(KitData kit)
    {
        float second = kit.KitTextureName == BroadStriped ? 0.55f : 0.3f;
        return (0.9f - second) * kit.BaseColour.ToVector() + second * kit.SecondColour.ToVector();
    }
}

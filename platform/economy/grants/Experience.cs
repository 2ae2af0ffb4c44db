/*
 * Derives the player's level from the stored experience, so no level is kept that could disagree
 * with it. The constructor lays the levels end to end, and Award adds experience, raises the
 * events and gives the bonuses of the levels reached.
 */
namespace Blueline.Platform.Economy;

/// <summary>The player's experience and the ladder of levels that it climbs.</summary>
public sealed class Experience
{
    readonly Shop shop;
    readonly List<Level> levels = [];

    internal Experience(Shop shop, Catalogue catalogue)
    {
        this.shop = shop;
        int start = 0;
        foreach (var (id, entry) in catalogue.Levels)
        {
            var bonuses = entry.Bonuses?.ConvertAll(bonus => Grant.Of(shop, bonus)) ?? [];
            // Levels that take 100 and 200 get the ranges 0 to 100 and 100 to 300.
            levels.Add(new(id, levels.Count + 1, start, start + entry.XP, bonuses));
            start += entry.XP;
        }
    }

    [Export("tkEconomyLevel_getCurrentXP")]
    public int XP => shop.Belongings.XP;

    /// <summary>Counted from 1. The last level has no end.</summary>
    [Export("tkEconomyLevel_getCurrentLevel")]
    public int CurrentLevel => LevelIndex + 1;

    [Export("tkEconomyLevel_getCurrentXPMultiplier")]
    public float Multiplier => shop.Stock.Equipped.Aggregate(1f, (all, item) => all * item.Definition.XPMultiplier);

    [Export("tkEconomyLevel_getLevelCount")]
    public int LevelCount => levels.Count;

    int LevelIndex
    {
        get
        {
            // Past the last level the comparison is with null and so false, which ends the climb.
            int index = 0;
            while (levels.At(index + 1)?.Start <= XP) index++;
            return index;
        }
    }

    [Export("tkEconomyLevel_getLevelByIndex")]
    public Level? LevelAt(int index) => levels.At(index);

    /// <summary>Returns what was really given. Each level that is reached gives its bonuses, once.</summary>
    [Export("tkEconomyLevel_awardXP")]
    public int Award(int amount, bool applyMultiplier)
    {
        double wanted = applyMultiplier ? Math.Round(amount * (double)Multiplier) : amount;
        // A negative amount gives 0, and the total can't overflow an int.
        int given = (int)Math.Clamp(wanted, 0, int.MaxValue - XP);
        if (given == 0) return 0;

        int from = LevelIndex;
        shop.Edit().XP += given;
        int to = LevelIndex;
        shop.Events.Economy_OnXPChange(XP - given, XP);
        if (to != from) shop.Events.Economy_OnLevelChange(from, to);
        // A bonus of experience calls Award again, but that call starts from the level already
        // reached, so no bonus is repeated.
        for (int reached = from + 1; reached <= to; reached++) levels[reached].GiveBonuses();
        return given;
    }
}

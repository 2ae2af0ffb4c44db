/*
 * Gives static access to the player's experience and levels. Current values come from the native
 * side on every read, while Level wrappers are held in a NativeList inside a shared Caches object.
 * Native changes reach the game through ClassEvents, whose constructor hooks them up.
 */
using Nimbar.Types;
using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Economy.XPManager;

namespace Nimbar.Economy;

/// <summary>The player's experience and the ladder of levels.</summary>
public static class XPManager
{
    /// <summary>Changes of experience and of level.</summary>
    public sealed class ClassEvents
    {
        public readonly Event<int, int> OnXPChange = new();
        public readonly Event<int, int> OnLevelChange = new();

        /// <summary>
        /// Nothing is raised until an instance exists, as the native handlers are registered here.
        /// Both pass the old value first, then the new one.
        /// </summary>
        public ClassEvents()
        {
            RegisterEvent<int, int>(EventID.Economy_OnXPChange, (before, now) => OnXPChange.Raise(before, now));
            RegisterEvent<int, int>(EventID.Economy_OnLevelChange, (before, now) => OnLevelChange.Raise(before, now));
        }
    }

    public static ClassEvents Events => World.Shared<ClassEvents>();

    sealed class Caches
    {
        public readonly NativeList<Level> Levels =
            new(tkEconomyLevel_getLevelCount, index => new Level(tkEconomyLevel_getLevelByIndex(index)).SafeNull());
    }

    public static int CurrentXP => tkEconomyLevel_getCurrentXP();
    public static int CurrentLevel => tkEconomyLevel_getCurrentLevel();
    public static float CurrentXPMultiplier => tkEconomyLevel_getCurrentXPMultiplier();
    public static int LevelCount => World.Shared<Caches>().Levels.Count;
    public static IEnumerable<Level?> Levels => World.Shared<Caches>().Levels.All;

    public static int AwardXP(int xpAmount, bool applyMultiplier) => tkEconomyLevel_awardXP(xpAmount, applyMultiplier);
    /// <summary>
    /// The index is a position in the native list, not a Level.Number.
    /// </summary>
    public static Level? GetLevel(int levelIndex) => World.Shared<Caches>().Levels.Get(levelIndex, nameof(levelIndex));
}

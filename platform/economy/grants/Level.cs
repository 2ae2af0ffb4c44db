/*
 * Holds a level's range of experience and its bonuses; Experience finds the current level by Start
 * and calls GiveBonuses for each level newly reached.
 */
namespace Blueline.Platform.Economy;

/// <summary>One rung of the ladder of experience.</summary>
public sealed class Level(string id, int number, int start, int end, List<Grant> bonuses)
{
    [Export("tkEconomyLevel_getID")]
    public string ID => id;

    [Export("tkEconomyLevel_getNumber")]
    public int Number => number;

    [Export("tkEconomyLevel_getBonusCount")]
    public int BonusCount => bonuses.Count;

    internal int Start => start;

    /// <summary>The maximum already belongs to the next level.</summary>
    [Export("tkEconomyLevel_getRange")]
    public void GetRange(out int minimum, out int maximum)
    {
        minimum = start;
        maximum = end;
    }

    [Export("tkEconomyLevel_getBonus")]
    public Grant? BonusAt(int index) => bonuses.At(index);

    /// <summary>
    /// The results are ignored, so a bonus that is of no use doesn't hold up the others.
    /// </summary>
    internal void GiveBonuses() => bonuses.ForEach(bonus => bonus.Give());
}

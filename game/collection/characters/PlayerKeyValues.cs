using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>The tuned numbers that turn a player's level, rarity and class into attributes, read once in a run.</summary>
public sealed class PlayerKeyValues
{
    public static PlayerKeyValues Current => World.Shared<PlayerKeyValues>();

    public readonly int BaseHP = Whole("playerBaseHP", 50);
    public readonly int BaseOff = Whole("playerBaseOff", 50);
    public readonly int BaseDef = Whole("playerBaseDef", 50);
    public readonly int BaseGKHP = Whole("playerBaseGKHP", 150);
    public readonly float ModGKHP = Percent("playerGKModHP", 100);
    public readonly int AvgShotsToKO = Whole("avgShotsToKO", 3);
    public readonly float HPIncrement = Percent("playerLevelIncrementModHP", 100);
    public readonly float OffIncrement = Percent("playerLevelIncrementModOff", 100);
    public readonly float DefIncrement = Percent("playerLevelIncrementModDef", 100);
    public readonly float AttributeDivisor = Percent("playerLevelIncrementDiv", 100);
    public readonly int AttributeMinOffsetRange = Whole("playerAttributeOffsetRange", 200);
    public readonly int AttributeBaseMax = Whole("playerAttributeBaseMax", 100);
    public readonly int AttributeBaseMin = Whole("playerAttributeBaseMin", 60);

    public readonly float[] Rarity =
    [
        Percent("playerRarityModCommon", 100), Percent("playerRarityModRare", 110),
        Percent("playerRarityModEpic", 120), Percent("playerRarityModLegend", 130),
    ];

    public readonly float[] ClassHPMod = ByClass("HP", 130, 100, 80);
    public readonly float[] ClassAtkMod = ByClass("Off", 50, 100, 150);
    public readonly float[] ClassDefMod = ByClass("Def", 150, 100, 50);

    public readonly int[] ClassSpeedMod =
        [Whole("playerSpeedModBruiser", 60), Whole("playerSpeedModAllRound", 80), Whole("playerSpeedModTrickster", 100)];

    public readonly int SpecialAbilityMod = Whole("playerSpecialAbilityValue", 100);
    public readonly int MaxPlayerLevel = Whole("playerUpgradeMaxLevel", 12);
    public readonly int MaxSpecialAbilityLevel = Whole("abilityUpgradeMaxLevel", 4);

    static int Whole(string key, int fallback) => KeyValues.GetKeyValue(key, fallback);
    static float Percent(string key, int fallback) => Whole(key, fallback) / 100f;

    static float[] ByClass(string stat, int bruiser, int allRounder, int trickster) =>
    [
        Percent($"playerBruiserMod{stat}", bruiser), Percent($"playerAllRoundMod{stat}", allRounder),
        Percent($"playerTricksterMod{stat}", trickster),
    ];
}

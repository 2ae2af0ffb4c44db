namespace ZazovaZido;

/// <summary>An arcade player, whose attack, defence and energy follow from his level, rarity and class.</summary>
public class HockeyPlayerData : PlayerData
{
    public string UniqueName = "";
    public HockeyConstants.Country HomeCountry;
    public int PadsId;
    public int HelmetId;
    public int Potential;
    public ArcadeAttributes ArcadeAttributes = new();

    /// <summary>The name of his character, such as "bruiser_2".</summary>
    public string Look { get => Appearance.PlayerType; set => Appearance.PlayerType = value; }

    internal bool IsGoalie => position == PlayerPosition.GoalieOrExtra;

    public override HockeyPlayerData Copy()
    {
        var copy = (HockeyPlayerData)base.Copy();
        copy.ArcadeAttributes = ArcadeAttributes with { };
        return copy;
    }

    public string GetEconomyName() => PlayerCollectionController.GetEconomyName(UniqueName);
    public float GetIntemediateAttributeAVG() => (ArcadeAttributes.MaxHP + ArcadeAttributes.Atk + ArcadeAttributes.Def) / 3f;

    public int GetOverallPlayerRating() => IsGoalie ? 0
        : ArcadeAttributes.MaxHP + ArcadeAttributes.Atk + ArcadeAttributes.Def
            + SpecialAbilityLevel * PlayerKeyValues.Current.SpecialAbilityMod;

    public void GeneratePlayerAttributesFromLevel()
    {
        if (IsGoalie)
        {
            Log.Error("Dont use GeneratePlayerAttributesFromLevel on Goalie");
            return;
        }
        var tuning = PlayerKeyValues.Current;
        ArcadeAttributes.MaxHP = AtLevel(tuning.BaseHP, tuning.HPIncrement, tuning.ClassHPMod);
        ArcadeAttributes.Atk = AtLevel(tuning.BaseOff, tuning.OffIncrement, tuning.ClassAtkMod);
        ArcadeAttributes.Def = AtLevel(tuning.BaseDef, tuning.DefIncrement, tuning.ClassDefMod);

        int AtLevel(int baseValue, float increment, float[] byClass) => CalculateIntermediateAttribute(baseValue,
            increment / tuning.AttributeDivisor, byClass[(int)Class], tuning.Rarity[(int)ArcadeAttributes.Rarity],
            Math.Max(0, ArcadeAttributes.Level - 1));
    }

    public void CalculateGoalieHP(int average)
    {
        if (IsGoalie) ArcadeAttributes.MaxHP = average * PlayerKeyValues.Current.AvgShotsToKO;
    }

    public static int CalculateIntermediateAttribute(int baseValue, float increment, float modifier,
        float rarityMultiplier, int level) =>
        (int)(baseValue * modifier * rarityMultiplier + baseValue * increment * level);

    /// <summary>One level up; the special ability follows at every third.</summary>
    internal void GainLevel()
    {
        ArcadeAttributes.Level++;
        int earned = ArcadeAttributes.Level / HockeyConstants.kSpecialAbilityUpgradeLevelMultiplier;
        if (SpecialAbilityLevel < Math.Min(earned, PlayerKeyValues.Current.MaxSpecialAbilityLevel)) SpecialAbilityLevel++;
        GeneratePlayerAttributesFromLevel();
    }
}

namespace ZazovaZido;

// Where a larger squad would draw up its lines. This one has a single fixed line, in whose order it also shoots, so nothing is
// left to generate.
public sealed partial class Team
{
    public void EnsureLines() { }
    public void GenerateRegularLines() { }
    public void GeneratePenaltyKillLines() { }
    public void GeneratePowerPlayLines() { }
    public void GenerateGoalieIndexes() { }
    public void GenerateExtraManIndexes() { }
    public void GenerateShootoutOrder() { }

    public void GeneratePartialLines(ref TeamLineData[] targetLines, int skipSize,
        FormationConstants.Formation defaultOffsenseFormation, FormationConstants.Formation defaultDefenseFormation,
        FormationConstants.Formation defaultPressureFormation) { }

    /// <summary>There is no second goalie to prepare, nor an extra man.</summary>
    public void PrepareGoalieLineChange(int lineIndex) { }
    public void PrepareExtraManLineChange(int lineIndex) { }
}

namespace ZazovaZido;

/// <summary>A line: which of the team's players it holds, and the formations they play.</summary>
public sealed class TeamLineData()
{
    /// <summary>Indexes into the team's players; the first takes the faceoffs.</summary>
    public required int[] LinePlayerIndexes;
    public FormationConstants.Formation DefenseFormation = FormationConstants.Formation.d3v3arc;
    public FormationConstants.Formation OffenseFormation = FormationConstants.Formation.o3v3arc;
    public FormationConstants.Formation PressureFormation = FormationConstants.Formation.o3v3arc;

    public TeamLineData(TeamLineData other) : this()
    {
        LinePlayerIndexes = other.LinePlayerIndexes?.ToArray()!;
        DefenseFormation = other.DefenseFormation;
        OffenseFormation = other.OffenseFormation;
        PressureFormation = other.PressureFormation;
    }
}

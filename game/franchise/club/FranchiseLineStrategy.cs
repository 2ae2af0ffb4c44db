using static ZazovaZido.FormationConstants.Formation;

namespace ZazovaZido;

/// <summary>The formations that the club owns and has chosen, for each of its lines.</summary>
[Serializable]
public sealed class FranchiseLineStrategy
{
    /// <summary>The formations of one line. They come in sets of three, and each whole set makes the line stronger.</summary>
    [Serializable]
    public sealed class LineStrategyInfo
    {
        public List<FormationConstants.Formation> Unlocked = [];
        public FormationConstants.Formation OffenseSelected = Cycle;
        public FormationConstants.Formation DefenseSelected = TwoOneTwo;
        public FormationConstants.Formation PressureSelected = Standard;

        public bool HasCompletedOffenseSet() => Owns(Cycle, CrashNet, BehindNet);
        public bool HasCompletedDefenseSet() => Owns(Zone, OneTwoTwo, TwoOneTwo);
        public bool HasCompletedPressureSet() => Owns(Standard, Defensive, Attacking);
        public bool HasCompletedPowerPlaySet() => Owns(OneThreeOne, Overload, Umbrella);
        public bool HasCompletedPenaltyKillSet() => Owns(OneTwoOne, OneOneTwo, TwoTwo);

        public int NumberOfCompletedSets() => new[]
        {
            HasCompletedOffenseSet(), HasCompletedDefenseSet(), HasCompletedPressureSet(),
            HasCompletedPowerPlaySet(), HasCompletedPenaltyKillSet(),
        }.Count(complete => complete);

        public void SetFromLineData(TeamLineData line)
        {
            OffenseSelected = line.OffenseFormation;
            DefenseSelected = line.DefenseFormation;
            PressureSelected = line.PressureFormation;
            Unlocked = [.. new[] { OffenseSelected, DefenseSelected, PressureSelected }.Distinct()];
        }

        bool Owns(params FormationConstants.Formation[] set) => set.All(Unlocked.Contains);
    }

    public LineStrategyInfo Line1 = new(), Line2 = new(), Line3 = new(), Line4 = new(), PowerPlay = new(), PenaltyKill = new();

    public LineStrategyInfo[] Lines => [Line1, Line2, Line3, Line4, PowerPlay, PenaltyKill];

    public float GetLineBoost(int line) =>
        EconomyController.Instance?.GetEconomyTeamSettings().LineBoost.Strategy
        * Lines.ElementAtOrDefault(line)?.NumberOfCompletedSets() ?? 0;

    /// <summary>Every line goes back to the formations that any team begins with.</summary>
    public void SetFromTeamData()
    {
        Line1 = FirstFormations();
        Line2 = FirstFormations();
        Line3 = FirstFormations();
        Line4 = FirstFormations();
        PowerPlay = FirstFormations();
        PenaltyKill = FirstFormations();
    }

    // With three skaters a side every team plays the same formations: a strategy only tells through its boost.
    public HockeyTeamData ApplyToTeamData(HockeyTeamData team) => team;
    public HockeyTeamData ApplyPowerPlayLines(HockeyTeamData team) => team;
    public HockeyTeamData ApplyRegularLine(HockeyTeamData team) => team;
    public HockeyTeamData ApplyPenaltyKillLines(HockeyTeamData team) => team;

    static LineStrategyInfo FirstFormations()
    {
        var line = new LineStrategyInfo();
        line.SetFromLineData(new() { LinePlayerIndexes = [] });
        return line;
    }
}

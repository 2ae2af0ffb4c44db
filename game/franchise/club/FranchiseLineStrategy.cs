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

    /// <summary>The club owns every formation that is sold.</summary>
    public bool IsComplete => PowerPlay.HasCompletedPowerPlaySet() && PenaltyKill.HasCompletedPenaltyKillSet()
        && Line1.HasCompletedOffenseSet() && Line1.HasCompletedDefenseSet() && Line1.HasCompletedPressureSet();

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

    /// <summary>Has the club's team play what was chosen for a line with as many men as it has now.</summary>
    public static void Instruct(Team team)
    {
        if (team.teamData.TeamId != GameModeConstants.kUserTeamId) return;
        if (FranchiseTeamManager.Instance?.GetFranchise().Strategy is not { } strategy) return;
        var chosen = (int)team.currentAdvantage switch
        {
            > 0 => strategy.PowerPlay,
            < 0 => strategy.PenaltyKill,
            _ => strategy.Line1,
        };
        team.CurrentLineData.OffenseFormation = chosen.OffenseSelected;
        team.CurrentLineData.DefenseFormation = chosen.DefenseSelected;
        team.CurrentLineData.PressureFormation = chosen.PressureSelected;
    }

    // The formations are no part of a team's definition: a line takes them up in the match.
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

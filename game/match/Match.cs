namespace ZazovaZido;

/// <summary>
/// The root of one running match: its teams, puck, stadium and rules, and the answers that everybody in it asks for.
/// </summary>
public sealed partial class Match : Component
{
    public enum TeamType { Home, Away }

    public enum MatchEndReason { Unknown, Quit, RegulationTimeEnd, OvertimeEnd, ShootoutEnd }

    public const int kTeamCount = 2;

    public MatchGenerator Generator = null!;
    public required MatchStateManager StateManager;
    public readonly List<MatchObserver> Observers = [];
    public required RecorderManager RecorderManager;
    public required MatchPresenter Presenter;
    public required SpecialAbilityManager SpecialAbilityManager;
    public ExplosionManager? ExplosionManager;

    public Rulebook Rulebook { get; set; } = new();
    public Team[] Teams { get; set; } = [];
    public Puck Puck { get; set; } = null!;
    public Stadium Stadium { get; set; } = null!;
    public MatchStats MatchStats { get; private set; } = null!;

    /// <summary>True from the preparation of a faceoff to the next whistle.</summary>
    public bool PlayFromFaceoff { get; set; }
    public bool ImportantHumanWin { get; set; }
    public bool ResetRecordingOnPause { get; set; } = true;
    public bool BossShootout { get; set; }
    public Team? ShootingTeam { get; set; }
    public float ShootoutMinigameDurationAdjustment { get; set; }
    public float ShootoutAIGoalieSavePercentAdjustment { get; set; }

    public Team HomeTeam => Teams[(int)TeamType.Home];
    public Team AwayTeam => Teams[(int)TeamType.Away];
    public Team? HumanTeam => HomeTeam.humanControl ? HomeTeam : AwayTeam.humanControl ? AwayTeam : null;

    /// <summary>The human's opponents; the away team when two computers play.</summary>
    public Team AITeam => HumanTeam?.OpposingTeam ?? AwayTeam;

    public bool IsMatchTied => HomeTeam.score == AwayTeam.score;
    public Stadium.TeamObjectCollection HomeTeamObjects => FindTeamObjects(HomeTeam.forwardZValue, true);
    public Stadium.TeamObjectCollection AwayTeamObjects => FindTeamObjects(AwayTeam.forwardZValue, true);

    /// <summary>Setting nobody keeps the team in possession, as during a pass.</summary>
    public Player? PossessionPlayer
    {
        get => StateManager.possessionKeeping.PossessionPlayer;
        set
        {
            Puck.PossessionPlayer = value;
            StateManager.possessionKeeping.SetPossessionPlayer(value);
        }
    }

    public Team? WinningTeamAtMatchComplete => (TotalOf(HomeTeam) - TotalOf(AwayTeam)) switch
    {
        > 0 => HomeTeam,
        < 0 => AwayTeam,
        _ => null,
    };

    public Team? LosingTeamAtMatchComplete => WinningTeamAtMatchComplete?.OpposingTeam;

    /// <summary>A won shootout counts as one goal, before it is added to the score and afterwards.</summary>
    public int FinalScoreOf(Team team) => team.score + (IsMatchTied && team == WinningTeamAtMatchComplete ? 1 : 0);

    /// <summary>
    /// As it is shown while goals fall: each of the shootout's counts until its cheers are over, though its winners may have been
    /// given their one goal before.
    /// </summary>
    public int RunningScoreOf(Team team) => StateManager.StateMachine.CurrentStateName == StateNames.Shootout
        ? Math.Min(HomeTeam.score, AwayTeam.score) + MatchStats.GetShootoutStats(team).Score
        : FinalScoreOf(team);

    /// <summary>How a match ends that has been played out.</summary>
    public MatchEndReason ReasonAtCompletion => StateManager.timeKeeping.currentPeriodType switch
    {
        Rulebook.PeriodType.Regulation => MatchEndReason.RegulationTimeEnd,
        Rulebook.PeriodType.Overtime => MatchEndReason.OvertimeEnd,
        Rulebook.PeriodType.Shootout => MatchEndReason.ShootoutEnd,
        _ => MatchEndReason.Unknown,
    };

    public bool IsShootoutComplete
    {
        get
        {
            var home = MatchStats.GetShootoutStats(HomeTeam);
            var away = MatchStats.GetShootoutStats(AwayTeam);
            int shots = Rulebook.penaltyShootoutShotCount, homeLead = home.Score - away.Score;
            if (home.TurnsTaken >= shots && away.TurnsTaken >= shots) return home.TurnsTaken == away.TurnsTaken && homeLead != 0;
            return homeLead > 0 ? homeLead > shots - away.TurnsTaken : -homeLead > shots - home.TurnsTaken;
        }
    }

    /// <summary>Neither a player nor a team has the puck any more.</summary>
    public void PuckGoesLoose()
    {
        Puck.PossessionPlayer = null;
        StateManager.possessionKeeping.ResetPossession();
    }

    public Team? GetOpposingTeam(Team team)
    {
        foreach (var other in Teams)
            if (other != team) return other;
        return null;
    }

    /// <summary>The team that attacks a goal when the signs are to match, else the one that defends it.</summary>
    public Team FindTeam(Goal goal, bool signMatches)
    {
        foreach (var team in Teams)
            if (SameSign(team.forwardZValue, goal.Owner.Position.Z) == signMatches) return team;
        throw new InvalidOperationException("Could not deduce the correct team!");
    }

    public Stadium.TeamObjectCollection FindTeamObjects(float forwardZValue, bool signMatches)
    {
        foreach (var objects in Stadium.teamObjects)
            if (SameSign(objects.forwardZValue, forwardZValue) == signMatches) return objects;
        throw new InvalidOperationException("Could not deduce the correct team object collection!");
    }

    public Stadium.TeamObjectCollection GetTeamObjects(Team team, bool signMatches, bool initialForwardZ) =>
        FindTeamObjects(initialForwardZ ? team.initialForwardZValue : team.forwardZValue, signMatches);

    int TotalOf(Team team) => team.score + MatchStats.GetShootoutStats(team).Score;

    static bool SameSign(float a, float b) => a >= 0 == b >= 0;
}

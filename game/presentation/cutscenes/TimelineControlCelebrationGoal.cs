namespace ZazovaZido;

/// <summary>
/// A celebration, cast at every playing: the side credited with the last goal acts on the "Home" tracks, and its scorer
/// on the first of them.
/// </summary>
public class TimelineControlCelebrationGoal : TimelineControlBase
{
    readonly HashSet<Player> boundPlayers = [];
    Player? scorer;
    bool awayTeamScored;

    /// <summary>Whether it is the away team that celebrates.</summary>
    protected virtual bool InvertTeamBindings => awayTeamScored;

    public override void Setup(Match match, Timeline? replacement = null)
    {
        TakeOver(match, replacement);
        Listen(match.StateManager.goalKeeping.OnGoalScoredHighPriority, OnGoalScored);
    }

    public override void Play()
    {
        ForgetPlayerTracks();
        boundPlayers.Clear();
        foreach (var output in Outputs)
        {
            Bind(output, null);
            SetupSkips(output);
            SetupUIEvents(output);
            SetupCamera(output);
            SetupPlayer(output, Match.TeamType.Home);
            SetupPlayer(output, Match.TeamType.Away);
        }
        base.Play();
    }

    void OnGoalScored(ScoredGoalInfo goal)
    {
        scorer = goal.ScoringPlayer;
        bool scorerIsVisitor = scorer is not null && scorer.team != Match.HomeTeam;
        awayTeamScored = scorerIsVisitor != goal.OwnGoal;
    }

    /// <summary>The "Home" camera is for scorers who attack towards +y, the "Away" camera for the other end.</summary>
    void SetupCamera(TimelineOutput output)
    {
        bool endsSwapped = Match.HomeTeam.teamAI.TeamHeading.Y != 1;
        var end = InvertTeamBindings != endsSwapped ? Match.TeamType.Away : Match.TeamType.Home;
        if (IsCameraTrack(output) && output.StreamName.Contains(end.ToString())) Bind(output, Camera);
    }

    /// <summary>The scorer or else the next free skater or goalie takes the track; when there is none it stays empty.</summary>
    void SetupPlayer(TimelineOutput output, Match.TeamType role)
    {
        if (!IsPlayerTrack(output, role)) return;
        bool actedByHosts = role == Match.TeamType.Home != InvertTeamBindings;
        bool wantsGoalie = output.StreamName.Contains(nameof(PlayerPosition.Goalie));
        var free = GetActiveRinkPlayers(actedByHosts ? Match.TeamType.Home : Match.TeamType.Away)
            .FindAll(player => player.IsGoalieOrExtra == wantsGoalie && !boundPlayers.Contains(player));
        var actor = free.Find(player => player == scorer) ?? free.FirstOrDefault();
        if (actor is null) return;
        boundPlayers.Add(actor);
        BindPlayer(output, actor);
    }
}

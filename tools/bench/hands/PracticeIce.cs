using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// A match in which one skater is steered, and everybody else stands where a trial wants him or far away. All places are as the
/// player sees them: up is the way he attacks.
/// </summary>
sealed class PracticeIce
{
    /// <summary>Somebody nearer to the puck gives the stick away last.</summary>
    const int FramesToSettle = 15, FramesUntilSteered = 60;
    const float FarAway = 20, Spacing = 4, Appointment = 1000, StickReach = 0.9f, ClockStandsAt = 100;

    readonly Dictionary<Player, (Vector2 Place, float Heading)> posts = [];
    readonly HumanGameControls controls;
    Vector2 puckRests;
    bool heFetches;

    public PracticeIce(int seed)
    {
        var options = HeadlessMatch.Even with { HomeTeamHuman = true };
        Match = new HeadlessMatch(seed, options, Rulebooks.Arcade.WithoutCalls, SetUp).Match;
        controls = Match.Observers.OfType<HumanGameControls>().Single();
        UntilPlay();
    }

    public Match Match { get; }
    public Player Me => Match.HumanTeam!.GetActivePlayer(PlayerPosition.Center)!;

    /// <summary>The other two.</summary>
    public List<Player> Mates => SkatersOf(Match.HumanTeam!).FindAll(player => player != Me);
    public List<Player> Opponents => SkatersOf(Match.AITeam);
    public Player OwnGoalie => Match.HumanTeam!.GetActivePlayer(PlayerPosition.GoalieOrExtra)!;
    public Player? Steered => controls.HumanController.ControlledPlayer;
    public Vector2 Place => PlaceOf(Me);
    public Vector2 Velocity => Me.Motion.CurrentVelocityVector * Up;
    public Vector2 PuckVelocity => Match.Puck.GetRinkVelocity() * Up;
    public bool InPlay => Match.StateManager.timeKeeping.inPlay;

    IEnumerable<Player> Skaters => Mates.Concat(Opponents).Prepend(Me);
    TeamAI AI => Match.HumanTeam!.teamAI;
    float Up => Match.HumanTeam!.forwardZValue;

    public Vector2 PlaceOf(Player player) => player.RinkPosition * Up;

    /// <summary>He stands there with the puck, or it lies far away and he is the one to fetch it.</summary>
    public void Stage(Vector2 place, float heading, bool withPuck, params (Player Who, Vector2 Place, float Heading)[] others)
    {
        UntilPlay();
        posts.Clear();
        foreach (var player in Skaters)
        {
            player.stateManager.Reset();
            player.stateManager.SetBodyCheckChaseState(false);
            player.stateManager.SetPokeCheckChaseState(false);
            if (player == Me) player.stateManager.Animator.Play(BehaviourGraphs.Play);
            else player.stateManager.StartIdle(AvoidanceOption.None);
        }
        foreach (var other in others) posts[other.Who] = (other.Place, other.Heading);
        posts[Me] = (place, heading);
        SendTheOthersAway(from: place);
        heFetches = !withPuck;
        PutAtPosts();
        Match.PuckGoesLoose();
        Match.Puck.ResetPuck(withPuck ? Me.Position + Me.Forward * StickReach : (puckRests * Up).RinkToWorldVector(0.02f));
        if (withPuck) Match.PossessionPlayer = Me;
        for (int frame = 0; frame < FramesToSettle || Steered != Me && frame < FramesUntilSteered; frame++) Step();
        PutAtPosts();
        posts.Remove(Me);
        if (Steered == Me && withPuck == (Match.PossessionPlayer == Me)) return;
        string carrier = Match.PossessionPlayer?.playerData.CallName ?? "nobody";
        throw new InvalidOperationException($"Somebody at {place} can't start: "
            + $"he {(Steered == Me ? "is" : "isn't")} steered, and {carrier} has the puck.");
    }

    /// <summary>He stays where he is, until he is pushed.</summary>
    public void LetStand(Player player) => posts.Remove(player);

    /// <summary>From now on he does what he would do in any match.</summary>
    public void Free(Player player)
    {
        posts.Remove(player);
        player.stateManager.Animator.Play(BehaviourGraphs.Play);
    }

    public void Move(Player player, Vector2 place, float heading)
    {
        posts[player] = (place, heading);
        PutAtPosts();
        Free(player);
    }

    public void PutPuck(Vector2 place) => Match.Puck.ResetPuck((place * Up).RinkToWorldVector(0.02f));

    public void GivePuckTo(Player player)
    {
        Match.PuckGoesLoose();
        Match.Puck.ResetPuck(player.Position + player.Forward * StickReach);
        Match.PossessionPlayer = player;
        Free(player);
    }

    public void Step()
    {
        PutAtPosts();
        if (heFetches && AI.CurrentChaser != Me) AI.AppointChaser(Me, until: Time.Now + Appointment);
        Match.StateManager.timeKeeping.remainingTime = ClockStandsAt;
        World.Current.Step();
    }

    static void SetUp(TeamData[] teams)
    {
        AbilityScripts.Disarm(teams);
        AbilityScripts.Equip(teams[0], ButtonTrials.Power);
    }

    static List<Player> SkatersOf(Team team) => [.. team.ActiveRinkPlayers.Where(player => !player.IsGoalieOrExtra)];

    void UntilPlay()
    {
        var states = Match.StateManager.StateMachine;
        while (states.CurrentPath != StatePaths.InPlay || Match.SpecialAbilityManager.TimeFrozen)
        {
            if (states.CurrentPath is not (StatePaths.InPlay or StatePaths.Faceoff)) states.Skip();
            World.Current.Step();
        }
    }

    /// <summary>In a row at the other end of the rink, with the puck in the corner behind them.</summary>
    void SendTheOthersAway(Vector2 from)
    {
        float end = from.Y > 0 ? -1 : 1;
        puckRests = new Vector2(11, 25) * end;
        var others = Skaters.Where(player => !posts.ContainsKey(player)).ToList();
        foreach (var (index, player) in others.Index())
            posts[player] = (new((index - 2) * Spacing, FarAway * end), player.team.humanControl ? 0 : 180);
    }

    void PutAtPosts()
    {
        foreach (var (player, (place, heading)) in posts)
            player.movementAI.WarpToTarget(place * Up, heading + (Up > 0 ? 0 : 180));
    }
}

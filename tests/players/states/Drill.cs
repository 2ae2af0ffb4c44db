namespace Blueline.Tests;

/// <summary>A running match whose skaters stand like cones until they are given a part. Home attacks along +z.</summary>
public sealed class Drill
{
    public readonly Match Match;
    public readonly HumanController Hand = new();
    public readonly Player Centre, Left, Right, Opponent, Goalie;

    public Drill(int seed = 1, Action<MatchGenerator>? prepare = null)
    {
        Match = Play.InPlay(seed, prepare: prepare ?? Play.WithoutCalls).For(0.6f).Launch(new(12, 0, 0), Vector3.Zero);
        float x = -9;
        foreach (var skater in Match.Players.Where(player => player.IsOutfield))
        {
            skater.stateManager.Reset();
            skater.stateManager.StartPathMovement([], [], [], [], false, 1);
            x += 2.5f;
            Put(skater, x, -20);
        }
        Centre = Home(PlayerPosition.Center);
        Left = Home(PlayerPosition.LeftWing);
        Right = Home(PlayerPosition.RightWing);
        Opponent = Match.AwayTeam.GetActivePlayer(PlayerPosition.Center)!;
        Goalie = Match.AwayTeam.GetActivePlayer(PlayerPosition.Goalie)!;
        Match.For(0.5f);
    }

    public Puck Puck => Match.Puck;

    public static void Put(Player player, float x, float y, float heading = 0) =>
        player.movementAI.WarpToTarget(new(x, y), heading);
    public static string StateOf(Player player) => player.stateManager.Animator.CurrentPath().Split('/')[^1];

    /// <summary>Puts a skater under the human's hand, with the puck on his blade.</summary>
    public PlayerStateManager Carry(Player skater, float x, float y, float heading = 0)
    {
        Put(skater, x, y, heading);
        skater.stateManager.StartHumanControl(Hand);
        Match.Launch(skater.Position + skater.Forward, Vector3.Zero).PossessionPlayer = skater;
        JoinIn(skater);
        Match.For(0.3f);
        return skater.stateManager;
    }

    public static void JoinIn(Player skater) => skater.stateManager.Animator.Play(BehaviourGraphs.Play);

    public void UntilPuckLeaves() => Match.Until(() => Match.PossessionPlayer is null, within: 1);

    Player Home(PlayerPosition position) => Match.HomeTeam.GetActivePlayer(position)!;
}

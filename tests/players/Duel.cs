namespace Blueline.Tests;

/// <summary>A running match in which two centres meet alone: everybody else stands still and far away.</summary>
public sealed class Duel
{
    public readonly Match Match;
    public readonly Player Checker, Carrier;

    /// <summary>
    /// The carrier has the puck on the centre spot and looks along +z; the checker stands 6 m ahead and faces him.
    /// </summary>
    public Duel(int seed = 1)
    {
        Match = Play.InPlay(seed, prepare: Play.WithoutCalls).For(1);
        Checker = Centre(Match.HomeTeam);
        Carrier = Centre(Match.AwayTeam);
        float x = -9;
        foreach (var player in Match.Players)
        {
            Hold(player);
            if (!player.IsOutfield) continue;
            x += 3;
            Put(player, new(x, -20), 0);
        }
        Put(Carrier, Vector2.Zero, 0);
        Put(Checker, new(0, 6), 180);
        Match.Launch(new(0.35f, 0, 0.95f), Vector3.Zero).PossessionPlayer = Carrier;
        Match.For(0.5f);
    }

    public Player Goalie => Match.AwayTeam.GetActivePlayer(PlayerPosition.Goalie)!;

    public static void Put(Player player, Vector2 place, float heading) => player.movementAI.WarpToTarget(place, heading);

    /// <summary>Steps up to the carrier and throws a check, to the frame in which it has been decided.</summary>
    public void BodyCheck(Player? target = null)
    {
        target ??= Carrier;
        Put(Checker, target.RinkPosition + target.RinkForward * 1.1f, target.RinkForwardHeadingAngle + 180);
        Swing(Checker.stateManager.StartBodyCheck, Match.OnBodyCheckHitInRange);
    }

    public void PokeCheck()
    {
        Put(Checker, Match.Puck.RinkPosition + new Vector2(0, 1.4f), 180);
        Swing(Checker.stateManager.StartPokeCheck, Match.OnPokeCheckHitInRange);
    }

    static Player Centre(Team team) => team.GetActivePlayer(PlayerPosition.Center)!;

    /// <summary>A human who touches nothing: the player decides nothing, and still does what he is told.</summary>
    static void Hold(Player player)
    {
        player.stateManager.StartHumanControl(new HumanController());
        player.stateManager.ResetActions();
    }

    void Swing<T>(Action start, Event<Player, T> landing)
    {
        bool landed = false;
        landing.Add(this, (_, _) => landed = true);
        start();
        Match.Until(() => landed, within: 0.5f);
        landing.Remove(this);
    }
}

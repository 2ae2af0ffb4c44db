using System.Diagnostics;

namespace Blueline.Bench;

/// <summary>How fast the bodies of a real match are stepped: eight moving players, the whole rink, and a flying puck.</summary>
static class PhysicsSpeed
{
    const int StepsAShot = 30, WarmUpShots = 2000, Shots = 2000;
    const float ShotSpeed = 48, SkatingSpeed = 8;

    public static void Print()
    {
        var running = new HeadlessMatch(1, HeadlessMatch.Even);
        while (!running.InPlay) running.Step();
        var match = running.Match;
        match.PuckGoesLoose();

        // Only the bodies are measured: without the game's listeners, no goal or catch ends the flight.
        var bodies = World.Running<Body>().ToArray();
        foreach (var part in bodies.SelectMany(body => body.Owner.AllBelow<Component>()).Concat(World.FindAll<Goal>()).ToList())
            if (part is not (Body or Collider)) part.Remove();

        var puck = bodies.Single(body => !body.IsUpright);
        var players = Array.FindAll(bodies, body => body.IsUpright);
        var dice = new Dice(1);
        for (int shot = 0; shot < WarmUpShots; shot++) Play(puck, players, dice);

        long bytes = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        for (int shot = 0; shot < Shots; shot++) Play(puck, players, dice);
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds, steps = Shots * StepsAShot;
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;

        Figure.Print($"physics with {players.Length} players and a flying puck", Math.Round(steps / seconds), "steps a second");
        Figure.Print("allocated by physics", bytes / steps, "bytes a step");
    }

    static void Play(Body puck, Body[] players, Dice dice)
    {
        foreach (var player in players) Launch(player, dice, SkatingSpeed, height: 0);
        Launch(puck, dice, ShotSpeed, height: 0.5f);
        puck.IsKinematic = false;
        for (int step = 0; step < StepsAShot; step++)
        {
            foreach (var player in players) player.Owner.Position += player.Velocity * Time.PhysicsDelta;
            Physics.Simulate(Time.PhysicsDelta);
        }
    }

    /// <summary>From somewhere in one end zone, where it is crowded and the boards are near.</summary>
    static void Launch(Body body, Dice dice, float speed, float height)
    {
        body.Owner.Position = new(dice.Range(-9f, 9f), height, dice.Range(10f, 25f));
        body.Velocity = (dice.Range(0f, 360f).RinkHeadingVector() * speed).RinkToWorldVector();
    }
}

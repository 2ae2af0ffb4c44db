/*
 * Fires ten thousand shots around an empty rink to check that the boards hold them, that the
 * physics repeats exactly and that a step allocates nothing. PuckInAnEmptyStadium loads the scene
 * and yields the puck; Bombard then has Shoot launch each shot, steps the world and gathers an
 * Outcome. The test runs Bombard twice on one puck and once on a fresh one.
 */
using TollmarkPackages.AutoQualitySettings;
using static ZazovaZido.RinkConstants;

namespace Blueline.Tests;

public class BoardsTests
{
    const int Shots = 10_000, StepsAShot = 30;
    const float GlassTop = 3;

    readonly record struct Outcome(Vector3[] Ends, int Escaped, int OverTheGlass, int Hits, long Allocated);

    [Fact]
    public void TenThousandShotsStayInTheRinkEndTheSameEveryTimeAndAllocateNothing()
    {
        var puck = PuckInAnEmptyStadium();
        var first = Bombard(puck);
        // The second run on the same puck is the one measured for allocation, as the first may
        // still pay for one-time set-up.
        var warm = Bombard(puck);

        Assert.Equal((0, 0), (first.Escaped, warm.Allocated));
        Assert.True(first.Hits > Shots / 2, $"Only {first.Hits} hits on boards and goals.");
        Assert.True(first.OverTheGlass < Shots / 100, $"{first.OverTheGlass} shots flew over the glass.");
        Assert.Equal(first.Ends, Bombard(PuckInAnEmptyStadium()).Ends);
    }

    static Outcome Bombard(Puck puck)
    {
        var dice = new Dice(11);
        var ends = new Vector3[Shots];
        var escaped = 0;
        var over = 0;
        var hits = 0;
        foreach (var hit in new[] { puck.OnHitRinkSurround, puck.OnHitFrame, puck.OnHitNet }) hit.Add(puck, (_, _) => hits++);

        // Read after the dice, the array and the handlers exist, so that the difference covers
        // just the shooting and stepping.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int shot = 0; shot < Shots; shot++)
        {
            Shoot(puck, dice, atGoal: shot % 4 == 0);
            for (int step = 0; step < StepsAShot && IsInside(puck.Position) && puck.Position.Y < GlassTop; step++)
                World.Current.Step();

            // No shot is aimed that high, but the crossbar may send it there, and then it may leave.
            ends[shot] = puck.Position;
            // Height is tested first, so a puck over the glass does not also count as escaped.
            if (ends[shot].Y >= GlassTop) over++;
            else if (!IsInside(ends[shot])) escaped++;
        }
        return new(ends, escaped, over, hits, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    static Puck PuckInAnEmptyStadium()
    {
        var template = Play.NewLoader().Generator.PuckPrefab;
        World.Current.Scenes.Load(Stadiums.Names[0]);
        Play.Until(() => World.Find<Stadium>() is not null, within: 1);
        RinkLayers.Reset();

        // Without a window it asks about the graphics every ten minutes, which is no part of a step.
        World.Find<QualitySettingsManager>()!.Enabled = false;
        return template.Copy().Get<Puck>()!;
    }

    static void Shoot(Puck puck, Dice dice, bool atGoal)
    {
        Vector2 from;
        // Draws again until the start lies at least a puck's radius inside the boards;
        // BeyondTheBoards is negative inside.
        do from = new(dice.Range(-kHalfRinkWidth, kHalfRinkWidth), dice.Range(-kHalfRinkLength, kHalfRinkLength));
        while (PuckTests.BeyondTheBoards(from) > -kPuckRadius);

        // This draw is made whether or not the shot is aimed at the goal. An added or dropped draw
        // shifts all the shots after it.
        var goal = new Vector2(dice.Range(-1.1f, 1.1f), Maths.Sign(from.Y) * kGoalLineOffset);
        var direction = atGoal ? (goal - from).Normalized() : dice.Range(0f, 360f).RinkHeadingVector();
        puck.ResetPuck(from.RinkToWorldVector(0));
        puck.SetVelocity((direction * dice.Range(20f, 60f)).RinkToWorldVector(dice.Range(0f, 7f)));
    }

    static bool IsInside(Vector3 place) => PuckTests.BeyondTheBoards(place.WorldToRinkVector()) < 0 && place.Y > -kPuckHeight;
}

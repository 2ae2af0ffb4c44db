/*
 * Shoots the puck at one pane twice, photographs it cracked, bursting and falling, and then turns
 * to a pane in the corner through the playing camera. The order of the shots matters, since the
 * second hit builds on the damage of the first and the falling picture on the second.
 */
namespace Blueline.Pictures;

/// <summary>A pane that is cracked by one puck and broken by the next.</summary>
public sealed class GlassScenario : Scenario
{
    public override string About => "a pane cracks, bursts and falls; the last picture is through the playing camera";

    public override void Play(Studio studio, string[] arguments)
    {
        var match = studio.WatchMatch();
        studio.Until(() => match.StateManager.timeKeeping.inPlay);
        var panes = match.Stadium.glassWobble.GlassMesh!;
        // Looks along +Z from a point 2 above the ice and takes the pane hit within 40.
        var pane = panes.GetGlassFromRaycast(new(new(3.6f, 2, 0), Vector3.UnitZ), 40)!;
        var corner = panes.GetGlassFromRaycast(new(new(-8, 2, 0), Vector3.UnitZ), 40)!;

        studio.Look(pane.Center + new Vector3(-3.2f, 0.4f, -5.5f), pane.Center - Vector3.UnitY * 0.3f, 42);
        var cracked = Shoot(pane, 16, seconds: 0.16f);
        var bursting = Shoot(pane, 12, seconds: 0.24f);
        studio.Seconds(0.42f);
        var falling = studio.Photograph();

        studio.LookAsTheGame();
        studio.Until(() => match.StateManager.timeKeeping.inPlay);
        match.PuckGoesLoose();
        match.Puck.ResetPuck(new(-6, 0, 22));
        studio.Seconds(1.2f);
        panes.DamageSingleQuad(pane, 0.6f, null);
        studio.Save("glass", Picture.Sheet([cracked, bursting, falling, Shoot(corner, 25, seconds: 0.3f)], columns: 2));

        Picture Shoot(GlassMesh.Quad target, float speed, float seconds)
        {
            // Sets the puck one normal's length in front of the pane and sends it straight back
            // against the normal, so the normal must point towards the rink. If that length is 1,
            // a speed of 16 needs about 0.06 seconds to get there, so the picture at 0.16 comes
            // after the hit.
            match.PuckGoesLoose();
            match.Puck.ResetPuck(target.Center + target.Normal);
            match.Puck.SetVelocity(-target.Normal * speed);
            studio.Seconds(seconds);
            return studio.Photograph();
        }
    }
}

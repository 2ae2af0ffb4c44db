/*
 * Checks particle bursts that a player component starts and a ParticleCanvas draws within the UI.
 * OpenBoth puts both on a screen, the canvas with Burst as its template, and each
 * OnShowParticleTrigger then plays one of the canvas's instances. The results are read as particle
 * counts and as drawn corners, six to a particle.
 */
using static Blueline.Engine.UiBuilding;

namespace Blueline.Tests;

public sealed class ParticleTests : UiTest
{
    readonly ParticlePlayer player = new() { Scale = new(2) };

    /// <summary>
    /// Five particles come at once and, having no speed, stay in the middle, so their corners can
    /// be foretold exactly.
    /// </summary>
    static SceneObject Burst() => Box("Burst", new UiParticles(),
        new ParticleSystem { Bursts = [(0, 5)], StartSpeed = (0, 0), StartSize = (10, 10) }).Sized(1, 1);

    /// <summary>The player is made before the canvas that it has to find.</summary>
    ParticleCanvas OpenBoth()
    {
        var canvas = new ParticleCanvas { ParticleTemplate = new(Burst) };
        Open(Box("Button", player).Place(Anchor.BottomLeft, 100, 200, 60, 40), Box("Bursts", canvas));
        return canvas;
    }

    [Fact]
    public void AFourthQuickBurstRestartsTheFirstOfThreeWithoutAllocating()
    {
        var canvas = OpenBoth();
        // Taken before the first trigger, this is the instance that the fourth one must come back
        // to.
        var first = canvas.CurrentInstance.System;
        for (int burst = 0; burst < 3; burst++)
        {
            player.OnShowParticleTrigger();
            Frames(2);
        }
        Assert.Equal(5, first.Count);
        player.OnShowParticleTrigger();
        // The restarted system is empty until the next frame lets its burst out. The other two
        // keep their five particles.
        Assert.Equal([0, 5, 5], canvas.Owner.AllBelow<ParticleSystem>().Select(system => system.Count));
        Frames();
        Assert.Equal(15 * 6, Drawn.Length);

        Action<int> trigger = _ => player.OnShowParticleTrigger();
        Assert.Equal(0, Allocated(10, trigger));
    }

    [Theory]
    [InlineData(false, 5, 10)]
    [InlineData(true, 1, 20)]
    public void ABurstIsDrawnInTheMiddleOfThePlayerWithWhatHeOverrides(bool overrides, int particles, float size)
    {
        OpenBoth();
        player.OverrideScale = player.OverrideMaxParticles = overrides;
        player.MaxParticles = 1;
        player.OnShowParticleTrigger();
        Frames();
        Assert.Equal(particles * 6, Drawn.Length);
        // The player's middle is 100 + 60 / 2 = 130 and 200 + 40 / 2 = 220, and the first corner
        // is the top left one. With the override, the scale of 2 turns the size of 10 into 20.
        Assert.Equal(new Vector2(130 - size / 2, 220 + size / 2), Drawn[0].Position);
        // The system offers a camera no mesh, so the burst is not drawn a second time outside the
        // UI.
        Assert.Null(World.Find<ParticleSystem>()!.MeshFor(new Camera()));
    }

    [Fact]
    public void WithoutACanvasThePlayerSaysSoAndPlaysNothing()
    {
        World.Current.Strict = false;
        player.PlayOnEnable = true;
        Open(player);
        Assert.Equal([Log.Level.Warning, Log.Level.Error, Log.Level.Error], Logged.Select(line => line.Level));
    }

    [Fact]
    public void AnEffectLastsAsLongAsItsLongestSystem()
    {
        ParticleSystem[] systems = [new() { StartLifetime = (0.5f, 0.5f) }, new() { Duration = 2, StartLifetime = (0.2f, 0.2f) }];
        // The second system lasts 2 + 0.2. Adding the longest duration to the longest lifetime,
        // taken from different systems, would wrongly give 2.5.
        Assert.Equal(2.2f, systems.GetTotalDuration());
        Assert.Equal(0, systems[..0].GetTotalDuration());
    }
}

using static Blueline.Content.Particles;

namespace Blueline.Content;

/// <summary>What is let off for a goal and for a won match.</summary>
static class Celebrations
{
    /// <summary>Stands in the net, with z towards centre ice, and waits to be played.</summary>
    public static SceneObject Goal(bool rich)
    {
        // It lies on the ice, since the camera may be on any side: the puck in the net is what everybody wants to see.
        var flash = Flash("bang", 7, 0.35f);
        flash.SharedMaterial.DepthTest = true;
        flash.Flat = true;

        // The camera of a great shot against the player stands right over it, and time is slow there.
        flash.ClearOfLens = 5;

        // The net is white.
        flash.StartColor = (Palette.Gold, Palette.Gold);
        var goal = New("Goal burst",
            New("Net", Sparks(rich ? 36 : 18, 26, Palette.Orange, Palette.Gold)).At(0, 1.1f, -0.9f),
            New("Flash", flash).At(0, 0.03f, 0.6f),
            New("Ice", Wave(rich ? 16 : 10, 0.6f, Palette.Gold, flat: true)).At(0, 0.04f, 0.3f),
            Upwards(Stars(rich ? 16 : 9, 13)).At(0, 0.8f, 0));
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
            goal.With(
                New("Fountain", Fountain(rich)).At(2.6f * side, 0, -1).Turned(-90, 0, 0),
                New("Cannon", Cannon(rich)).At(1.2f * side, 0.8f, 0).Turned(-42, 28 * side, 0));
        foreach (var system in goal.AllBelow<ParticleSystem>()) system.PlayWhenShown = false;
        return goal;
    }

    /// <summary>Hangs on the camera, and rains through its picture.</summary>
    public static SceneObject Victory()
    {
        var rain = Confetti(240, 0.17f, 4.5f, 2.5f);
        rain.Bursts = [];
        rain.Loop = true;
        rain.Local = true;
        rain.Rate = 60;
        rain.Emitter = new(dice => (new(dice.Range(-2.8f, 2.8f), 2.1f, dice.Range(3f, 5f)), -Vector3.UnitY));
        rain.Gravity = 1.4f;
        rain.Drag = 1;
        return New("Celebration", new CelebrateParticles(), New("Confetti", rain));
    }

    static ParticleSystem Cannon(bool rich)
    {
        int each = rich ? 70 : 35;
        var cannon = Confetti(3 * each, 0.34f, 2.8f, 24);
        cannon.AboveGround = true;
        cannon.ClearOfLens = 3;
        cannon.Duration = 1;
        cannon.Bursts = [(0, each), (0.35f, each), (0.7f, each)];
        return cannon;
    }

    static ParticleSystem Fountain(bool rich)
    {
        var fountain = Sparks(rich ? 100 : 50, 13, Palette.Orange, Palette.Gold);
        fountain.Duration = 2.2f;
        fountain.Bursts = [];
        fountain.Rate = fountain.MaxParticles;
        fountain.StartSize = (0.18f, 0.3f);
        fountain.StartSpeed = (8, 13);
        fountain.Emitter = Emitter.Cone(11);
        fountain.StartLifetime = (0.6f, 1);
        fountain.Drag = 1;
        fountain.Gravity = 12;

        // From the end boards it would stand before the scorer.
        fountain.ClearOfLens = 5;
        return fountain;
    }
}

/*
 * Tests effects that draw over or replace the materials of an object, and the trail behind a
 * moving one. The constructor builds a bare world without a match, with one renderer on the
 * default layer and a child on another, and the tests step it at sixty frames a second. Effects
 * come from a common factory that lets each test change single settings.
 */
namespace Blueline.Tests;

public class EffectRendererTests
{
    const string Fill = "_FillValue";

    readonly MeshRenderer body = new(Mesh.Quad, new Material()), onOtherLayer = new(Mesh.Quad, new Material());
    readonly SceneObject thing;

    public EffectRendererTests()
    {
        // The world must exist before anything is spawned into it.
        new World { Strict = true }.Step();
        thing = World.Spawn(Building.New("Thing", body, Building.New("Other", Layer.UI, onOtherLayer)));
    }

    static void For(float seconds)
    {
        for (int frame = 0; frame < seconds * 60; frame++) World.Current.Step();
    }

    FXRenderer Effect(Action<FXRenderer> prepare) => FXRenderer.InstantiateEffect(new(() =>
    {
        var effect = new FXRenderer { EffectMaterial = new("Glow"), Duration = 2, LayerMask = 1 << (int)Layer.Default };
        // The curve gives back the time it is asked for up to 2, so the value shows directly how
        // the effect counts its time.
        effect.ParameterTracks[Fill] = FXParameterTrack.Of(Curve.Linear((0, 0), (2, 2)));
        prepare(effect);
        return Building.New("Effect", effect);
    }), null, thing);

    [Theory]
    [InlineData(FXRenderer.Loop.PingPong, 0.75f)]
    [InlineData(FXRenderer.Loop.Loop, 0.25f)]
    [InlineData(FXRenderer.Loop.NoLoop, 1.25f)]
    public void TracksRunAsTheLoopModeSays(FXRenderer.Loop mode, float expected)
    {
        var effect = Effect(effect => effect.LoopMode = mode);
        // After 2.5 seconds with a duration of 2 the effect is at 1.25 rounds. Loop starts again
        // and gives 0.25, PingPong runs back from 1 to 0.75, and NoLoop goes on to 1.25.
        For(2.5f);
        Assert.Equal(expected, effect.GetCurrentFloatValue(Fill), 0.02f);
    }

    [Fact]
    public void AReplacementGivesTheMaterialsBackAndSparesOtherLayers()
    {
        body.CastsShadow = true;
        var (own, others) = (body.SharedMaterials, onOtherLayer.SharedMaterials);
        var effect = Effect(effect => effect.EffectMode = FXRenderer.Mode.Replacement);
        For(0.1f);
        // Rebuilding while the replacement is on must not take the effect's material for the
        // renderer's own, or disabling could not give the first array back.
        effect.Rebuild();
        Assert.Equal([effect.EffectMaterial], body.SharedMaterials);
        Assert.Same(others, onOtherLayer.SharedMaterials);
        effect.Enabled = false;
        Assert.Same(own, body.SharedMaterials);
    }

    [Theory]
    [InlineData(1, FXRenderer.EndOfLifeAction.Destroy, true, 1)]
    [InlineData(1, FXRenderer.EndOfLifeAction.Disable, false, 1)]
    [InlineData(0, FXRenderer.EndOfLifeAction.Destroy, false, 2)]
    public void AnEffectLivesItsTimeBesideOthers(float seconds, FXRenderer.EndOfLifeAction action, bool destroyed, int draws)
    {
        // This first effect has no time limit set and keeps its draw. After 1.1 seconds an effect
        // limited to 1 has gone and one draw is left, while a limit of 0 means no end and leaves
        // two.
        Effect(_ => { });
        var effect = Effect(effect =>
        {
            effect.TimeToLive = seconds;
            effect.EndLifeAction = action;
        });
        For(0.9f);
        Assert.Equal(2, body.ExtraDraws.Count);
        For(0.2f);
        Assert.Equal((destroyed, draws), (effect.IsDestroyed, body.ExtraDraws.Count));
    }

    [Fact]
    public void AJumpLeavesNoTrail()
    {
        var trail = new Trail { Seconds = 5 };
        thing.With(trail, new StaffParticles());
        // The jump is from 1 to 4. The trail lasts 5 seconds, so age cannot have removed the old
        // points, and a left edge of at least 3.5 shows that the jump did.
        foreach (float x in (float[])[0.5f, 1, 4, 4.5f])
        {
            thing.At(x, 0, 0);
            World.Current.Step();
        }
        Assert.InRange(trail.WorldBounds.Min.X, 3.5f, 4);
    }
}

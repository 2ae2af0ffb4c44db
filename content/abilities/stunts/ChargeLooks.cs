/*
 * Builds the particles, trails and the rag for the charging abilities, which receive these methods
 * as factories. Punch and Trample are short flashes for the casting, Blaze and Stampede accompany
 * the run, and Steam and Rag dress the bull's charge. Rich raises only rates of emission.
 */
using static Blueline.Content.Particles;
using static Blueline.Content.AbilityParticles;

namespace Blueline.Content;

/// <summary>What is seen of the boxer's run and the bull's.</summary>
static class ChargeLooks
{
    const string RagModel = "rag";

    public static SceneObject Punch() => New("Punch", Flash("bang", 0.8f, 0.16f), Sparks(6, 7, Palette.Orange, Palette.Gold));

    public static SceneObject Blaze(bool rich)
    {
        var band = new Trail
        {
            SharedMaterial = Look("fire"), Width = 1.9f, Seconds = 0.45f, WidthOverLife = Curve.Constant(1),
            ColorOverLife = FadesLate,
        };
        var sparks = Sparks(1, 9, Palette.Orange, Palette.Gold).Flowing(rich ? 60 : 30).From(Emitter.Cone(35, 0.5f));
        // The half turn about y sends the sparks out behind the runner, while the band needs no
        // turning.
        return New("Blaze", New("Band", band).At(0, 1, 0.2f), New("Sparks", sparks).At(0, 0.8f, 0).Turned(0, 180, 0));
    }

    public static SceneObject Stampede(bool rich)
    {
        var dust = Smoke(40, 1.2f, 0.8f, 3, Palette.Ice, Color.White).Flowing(6).From(Emitter.Cone(70, 0.4f));
        // Dust comes from distance as well as from the steady flow of 6, so it thickens with speed
        // but does not stop when he stands.
        dust.PerMetre = rich ? 2.4f : 1.4f;
        var band = new Trail
        {
            SharedMaterial = Material.Decal(Look("fire").MainTexture, Color.White),
            Width = 1.6f, Seconds = 0.5f, Flat = true, WidthOverLife = Curve.Constant(1),
        };
        // The flat track lies 0.04 above the ice, so that the two surfaces do not flicker through
        // each other.
        return New("Stampede", Upwards(dust).At(0, 0, -0.6f), New("Track", band).At(0, 0.04f, 0.6f),
            Upwards(Chips(1, 7).Flowing(rich ? 30 : 15)));
    }

    public static SceneObject Trample() => New("Trample",
        Flash("bang", 2.2f, 0.2f), Sparks(10, 16, Palette.Orange, Palette.Gold), Upwards(Stars(4, 9)));

    /// <summary>Out of both ears, whichever way up it is put on.</summary>
    public static SceneObject Steam()
    {
        var steam = Smoke(1, 0.6f, 0.4f, 5, Color.Hex("#AEB9D2"), Color.White).Flowing(30);
        steam.Emitter = new(dice =>
        {
            // The die picks an ear: 0.2 gives -1 and the one side, 0.8 gives +1 and the other.
            var side = Vector3.UnitX * Maths.Sign(dice.Value - 0.5f);
            // A puff starts 0.25 out from the middle and leaves sideways. The jitter of 0.15 tilts
            // it by less than 9 degrees, and normalizing keeps the speed the same for all puffs.
            return (side * 0.25f, (side + dice.OnUnitSphere * 0.15f).Normalized());
        });
        steam.SizeOverLife = Curve.Smooth((0, 0.2f), (0.5f, 1), (1, 0));
        // Negative gravity makes the steam rise after it has shot out sideways.
        steam.Gravity = -14;
        return New("Steam", steam);
    }

    public static SceneObject Rag()
    {
        var look = PropLook.Plain;
        var graph = new StateGraph { ClipFile = PropLook.File(RagModel) };
        graph.Base.State("Taunt").Plays("Taunt").Lasts(0.9f).Loops();
        // The cloth is kept in a variable because it is used twice, as the child that is shown and
        // as the object whose root motion RedRag follows.
        var cloth = look.Model(RagModel).With(new Animator { Graph = graph });
        return New("Red rag", cloth, new RedRag
        {
            RootMotionObject = cloth,
            UberShaderOpaque = look.Opaque, UberShaderAlpha = look.Transparent, Reflect = look.Reflection,
        });
    }
}

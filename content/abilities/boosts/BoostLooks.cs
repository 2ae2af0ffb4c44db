/*
 * Builds the particle objects that BoostAbilities hands to its settings, either once and for all
 * or in a plain and a rich form chosen by a bool. Each method makes its systems, overrides single
 * properties and nests them in named objects whose offsets and turns aim them. Overrides come
 * after the helper calls because a later assignment replaces what the helper had set. Shields is
 * the odd one out: it moves by an Animator with its own small behaviour.
 */
using static Blueline.Content.Particles;
using static Blueline.Content.AbilityParticles;

namespace Blueline.Content;

/// <summary>What is seen of the abilities that change their own user.</summary>
static class BoostLooks
{
    /// <summary>
    /// Public because BoostAbilities tints its auras with the same two colours, which keeps aura
    /// and particles alike.
    /// </summary>
    public static readonly Color Shadow = Color.Hex("#4B2E9E"), Fury = Color.Hex("#FF7A14");

    static readonly Color Exhaust = Color.Hex("#9AA3BD"), Haze = Color.Hex("#A98BF0");

    /// <summary>Hangs on a foot and fires backwards from the heel.</summary>
    public static SceneObject Rocket(bool rich)
    {
        // Quality changes only how much is emitted: 80 tongues a second or 55, and smoke strewn at
        // 1.2 or 0.6. Speed, size and trail stay the same.
        var flames = Tongues(20, 0.6f).From(Emitter.Cone(12)).Flowing(rich ? 80 : 55);
        flames.StartSpeed = (3, 6);
        flames.InheritedVelocity = 0.7f;
        flames.Stretch = 0.02f;
        var smoke = Smoke(12, size: 0.6f, seconds: 0.5f, speed: 1, Exhaust, Color.White).Strewn(rich ? 1.2f : 0.6f);
        var trail = new Trail
        {
            SharedMaterial = Look("fire"), Width = 0.55f, Seconds = 0.4f,
            WidthOverLife = Curve.Constant(1), ColorOverLife = Gradient.White,
        };
        // The half turn about y sits on the nozzle, so flames and smoke both point backwards
        // without turning each emitter.
        return New("Rocket", New("Nozzle", flames, trail, New("Smoke", smoke)).At(0, 0.1f, -0.16f).Turned(0, 180, 0));
    }

    /// <summary>The rockets cough before they catch.</summary>
    public static SceneObject Ignition() => New("Ignition", New("Backwards",
        Smoke(8, size: 0.7f, seconds: 0.5f, speed: 7, Exhaust, Color.White).From(Emitter.Cone(25, 0.25f))
            .Flowing(22, seconds: 0.4f),
        New("Flames", Tongues(12, 0.6f).From(Emitter.Cone(30, 0.25f)).Flowing(50, seconds: 0.45f)),
        New("Sparks", Sparks(10, 10, Palette.Orange, Palette.Gold))).Turned(0, 180, 0));

    /// <summary>
    /// Two clouds of different size and colour rise together, and a flat ring spreads beneath them;
    /// the rich form only adds puffs, 24 in place of 16.
    /// </summary>
    public static SceneObject SmokeBomb(bool rich) => New("Smoke bomb",
        Upwards(Smoke(rich ? 14 : 9, size: 1.6f, seconds: 0.7f, speed: 9, Haze, Palette.Violet).From(Emitter.Cone(28, 0.4f))),
        Upwards(Smoke(rich ? 10 : 7, size: 1.1f, seconds: 0.6f, speed: 8, Shadow, Haze).From(Emitter.Disc(0.4f))),
        New("Ring", Wave(5, 0.4f, Palette.Violet, flat: true)).At(0, -0.15f, 0));

    /// <summary>They tell the human where she has been.</summary>
    public static SceneObject Wisps()
    {
        // At 16 puffs a second that live 0.55 seconds, about nine are seen at once.
        var wisps = Smoke(10, size: 0.45f, seconds: 0.55f, speed: 0.5f, Haze.Faded(0.7f), Palette.Violet.Faded(0.5f));
        return New("Wisps", New("Low", wisps.From(Emitter.Point(0.3f)).Flowing(16)).At(0, 0.3f, 0));
    }

    public static SceneObject Shout()
    {
        // The burst gives one ring at time 0, without waiting for the rate; 7 a second over 0.6
        // seconds then adds about four more.
        var rings = Emblem("howl", size: 5.5f, seconds: 0.4f).Flowing(7, seconds: 0.6f);
        rings.StartColor = (Fury, Palette.Gold);
        rings.SizeOverLife = Swells;
        rings.ColorOverLife = FadesLate;
        rings.Bursts = [(0, 1)];
        return New("Shout", New("Rings", rings).At(0, 0.5f, 0));
    }

    /// <summary>His strength burns away from him.</summary>
    public static SceneObject Embers()
    {
        // Negative gravity makes the sparks rise, and Local ties them to the skater's own space,
        // so they move along with him.
        var embers = Sparks(12, 7, Fury, Palette.Gold).From(Emitter.Cone(8, 0.9f)).Flowing(30);
        embers.Gravity = -10;
        embers.Local = true;
        return New("Embers", Upwards(embers).At(0, 0.9f, 0), New("Stamp", Wave(9, 0.5f, Fury, flat: true)).At(0, 0.05f, 0));
    }

    public static SceneObject Clank() =>
        New("Clank", Flash("twinkle", 1.1f, 0.22f), New("Sparks", Sparks(12, 8, Palette.Sky, Color.White)));

    /// <summary>Three shields that circle him.</summary>
    public static SceneObject Shields()
    {
        const int Count = 3;
        const float Radius = 1.05f, SecondsARound = 1.6f;
        // The Animator sits on the ring and not on the outer object, so only the shields turn and
        // the stamp on the ice stays still.
        var graph = new StateGraph();
        graph.Base.State("Circling").Lasts(SecondsARound).Loops().With(new Circling());
        var ring = New("Ring", new Animator { Graph = graph }).At(0, 1.15f, 0);
        for (int index = 0; index < Count; index++)
        {
            // The shields must last as long as the object, hence the endless life. A size curve
            // would stay at its very start over such a life, so it is taken away.
            var shield = Emblem("armour", size: 0.75f, seconds: float.MaxValue);
            shield.SizeOverLife = null;
            // Spreads the shields evenly: indices 0, 1 and 2 give 0, 120 and 240 degrees, each
            // 1.05 from the middle and level with the ring.
            ring.Add(New("Shield", shield).At(((360f * index / Count).RinkHeadingVector() * Radius).RinkToWorldVector(0)));
        }
        return New("Shields", ring, New("Stamp", Wave(5, 0.4f, Palette.Sky, flat: true)).At(0, 0.05f, 0));
    }

    /// <summary>Turns its object once in the state's length, however the skater turns.</summary>
    sealed class Circling : StateBehaviour
    {
        /// <summary>
        /// Sets the rotation from the time instead of adding to it, so no error builds up: 0.25
        /// gives 90 degrees, and 1.25 would give the same heading.
        /// </summary>
        public override void OnStateUpdate(Animator animator, in StateInfo state, int layer) =>
            animator.Owner.Rotation = Rotations.Yaw(360 * state.NormalizedTime);
    }
}

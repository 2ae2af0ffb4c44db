/*
 * Assembles the objects that abilities put on the rink: jail, eggs, rockets, parrot, heaps of
 * coins and extra pucks. Each method makes the gameplay component first, then hangs models,
 * colliders, sounds and animators around it, since callbacks and references must point at the very
 * instance that goes into the object. Models and materials come from PropLook, bursts from
 * PropParticles. Drop and EggGraph build the state graphs that tell a component when its prop has
 * landed.
 */
using static Blueline.Engine.Condition;

namespace Blueline.Content;

/// <summary>What abilities bring onto the rink, apart from the walls. The models are made in art/abilities.</summary>
static class PropTemplates
{
    /// <summary>Eggs, rockets and heaps come in so many kinds each.</summary>
    const int Kinds = 3;

    /// <summary>
    /// Serves the props that have no picture of their own; Egg makes a look for each kind instead.
    /// </summary>
    static readonly PropLook Plain = PropLook.Plain;

    /// <summary>A template whose copies are of one kind after the other, counted from 1.</summary>
    public static Template InTurn(Func<int, SceneObject> build)
    {
        // The lambda keeps this count between calls, so each template has its own. From 0 it runs
        // 1, 2, 3, and then 3 % 3 + 1 gives 1 again.
        int kind = 0;
        return new(() =>
        {
            kind = kind % Kinds + 1;
            return build(kind);
        });
    }

    /// <summary>Plays a model's clip "Drop" whenever it is shown, and lets the particles go as it lands.</summary>
    public static Animator Drop(string model, float seconds, float landsAfter, Action landed, SceneObject thud)
    {
        // Takes the systems out of automatic play, or the burst would show at the start of the
        // fall. The caller must still put the thud into its object, because only references are
        // kept here.
        var systems = thud.AllBelow<ParticleSystem>();
        foreach (var system in systems) system.PlayWhenShown = false;
        var graph = new StateGraph { ClipFile = PropLook.File(model) };
        // Both callbacks are raised at landsAfter, first the component's own and then the
        // particles.
        graph.Base.State("Drop").Plays("Drop").Lasts(seconds)
            .Raises(landsAfter, landed).Raises(landsAfter, () => systems.ForEach(static system => system.Play()));
        return new() { Graph = graph };
    }

    public static SceneObject Jail()
    {
        // Made before the animator because Drop binds OnJailCellLanded to this instance, which
        // then has to be the one in the object.
        var cell = new JailCell
        {
            UberShaderOpaque = Plain.Opaque, UberShaderAlpha = Plain.Transparent, Reflect = Plain.Reflection,
        };
        // One thud goes to Drop, which starts it at 0.3 seconds of the 0.9, and into the object,
        // where it is drawn.
        var thud = PropParticles.Thud(6);
        return New("Jail", Drop("jail", 0.9f, 0.3f, cell.OnJailCellLanded, thud), cell, Plain.Model("jail"), thud);
    }

    public static SceneObject Egg(int kind)
    {
        // The kinds differ only in their picture, egg_1 to egg_3; they share one model and one
        // graph.
        var look = new PropLook($"egg_{kind}");
        var model = look.Model("egg");
        // The model must have a child called "Interior", which is kept out of the egg's own
        // material handling. The landing particles start inactive, so they don't play when the egg
        // is first shown.
        var egg = new EasterEgg
        {
            UberShaderOpaque = look.Opaque, UberShaderAlpha = look.Transparent, Reflect = look.Reflection,
            FadeWhenPuckObscured = true,
            ExcludeObjects = [model.Child("Interior")!],
            EggShellInteriorMaterial = new("Lit") { Blend = Blend.Alpha },
            EggShellDarkInteriorRGB = Color.Hex("#2A1030"),
            EggShellBrightInteriorRGB = Color.Hex("#FFF6E0"),
            EggLandingParticles = PropParticles.Thud(5.5f).Inactive(),
        };
        // The same source goes to the graph, whose states play the cracks on it, and into the
        // object. Root motion is on because the graph names "Fall" as its root bone, so the clip
        // moves the egg itself.
        var voice = new AudioSource { SpatialBlend = Sounds.OnTheIce };
        return model.With(new Animator { Graph = EggGraph(egg, voice), ApplyRootMotion = true },
            voice, egg, egg.EggLandingParticles);
    }

    public static SceneObject Firework(int kind)
    {
        // The model is kept in a variable because the rocket needs it as RocketModel and the
        // object needs it as a child.
        var model = Plain.Model($"rocket_{kind}").Scaled(0.8f);
        var rocket = new Rocket
        {
            UberShaderOpaque = Plain.Opaque, UberShaderAlpha = Plain.Transparent, Reflect = Plain.Reflection,
            RocketModel = model,
            ExplosionPrefab = AbilityTemplates.ByQuality(rich => PropParticles.Firework(rich).At(0, 0, 0.6f)),
            SmokeTrailPrefab = AbilityTemplates.ByQuality(PropParticles.RocketSmoke),
            SparkTrailPrefab = AbilityTemplates.ByQuality(PropParticles.RocketSparks),
        };
        // A trigger reports hits without pushing anything. It sits at the front and covers z from
        // 0.45 to 1.15, around the explosion's offset of 0.6.
        return New("Rocket", Layer.IgnoreRaycast, rocket, model,
            new SphereCollider { IsTrigger = true, Radius = 0.35f, Center = new(0, 0, 0.8f) });
    }

    public static SceneObject Bird()
    {
        var graph = new StateGraph { ClipFile = PropLook.File("parrot") };
        // State and clip share one constant of Parrot, so the component, the graph and the model's
        // file must agree on these names.
        graph.Base.State(Parrot.FlyState).Plays(Parrot.FlyState).Lasts(0.4f).Loops();
        graph.Base.State(Parrot.TauntState).Plays(Parrot.TauntState).Lasts(2.4f).Loops();
        var parrot = new Parrot
        {
            UberShaderOpaque = Plain.Opaque, UberShaderAlpha = Plain.Transparent, Reflect = Plain.Reflection,
            Animator = new() { Graph = graph }, FlyingSize = 1.35f, PerchedSize = 0.75f,
        };
        var bird = Plain.Model("parrot");

        // The file's name is also that of its first bone, which the clips would take for this object.
        bird.Name = "Polly";
        // The Animator held by the parrot is also added to the object; a second one would leave
        // the component driving an animator that moves nothing.
        return bird.With(parrot.Animator, parrot);
    }

    public static SceneObject Heap()
    {
        var file = Assets.RequireFile<Model>(PropLook.File("coins"));
        // The file must hold meshes called "Heap 1" to "Heap 3". The component gets all of them,
        // while the renderer below begins with the first.
        Mesh[] shapes = [.. Enumerable.Range(1, Kinds).Select(kind => file.MeshOf($"Heap {kind}"))];
        var ring = New("Ring", new CoinHeapHighlighter(),
            new MeshRenderer(Mesh.GroundQuad, Particles.RingOf(Material.Decal(texture: null, Color.White))));
        // The ring is listed in ExcludeObjects so that the heap's materials are not put on it, and
        // its highlighter is handed over directly.
        var heap = new HeapOfCoins
        {
            UberShaderOpaque = Plain.Opaque, UberShaderAlpha = Plain.Transparent, Reflect = Plain.Reflection,
            FullSizeScale = 1.2f, meshes = shapes, ObjectHighlighter = ring.Get<ObjectHighlighter>()!, ExcludeObjects = [ring],
        };
        // Two colliders do different work: the tagged trigger reaches 0.75 and only notices, while
        // the narrower solid one of 0.5 stops things.
        return New("Heap of coins", heap,
            new AudioSource { Variants = Sounds.Takes("coins_drop"), PlayWhenShown = true, SpatialBlend = Sounds.OnTheIce },
            New("Coins", new MeshRenderer(shapes[0], Plain.Opaque) { Outlined = true }), ring.Scaled(2.7f),
            New("Reach", Layer.IgnoreRaycast, new SphereCollider { IsTrigger = true, Radius = 0.75f, Center = new(0, 0.3f, 0) })
                .Tagged(HeapOfCoins.Tag),

            // On the layer of the ice it stops a loose puck, but takes none off a stick: the caster's own team skates through.
            New("Solid", Layer.CollisionIce, new HeapOfCoinsCollision(),
                Surface.GuardedMouth.Of(new CapsuleCollider { Radius = 0.5f, Height = 2, Center = new(0, -0.4f, 0) })));
    }

    /// <summary>A puck without rings or recorder, drawn larger and with a streak, since it is only ever seen in flight.</summary>
    public static SceneObject ExtraPuck()
    {
        const float Enlarged = 2.8f;
        // Puck and shot refer to each other, so the puck is made first and given its shot
        // afterwards.
        var puck = new PuckTommyGun();
        puck.Shot = new PuckShot { Puck = puck };
        var streak = new Trail { SharedMaterial = Particles.Look("fire"), Width = 0.7f, Seconds = 0.14f };
        // Only the rubber is enlarged, by 2.8; the physique from PuckTemplate keeps its own size,
        // so the puck looks bigger than it collides.
        return New("Extra puck", PuckTemplate.Physique(Puck.ExtraPuckTag)).With(puck, puck.Shot,
            New("Rubber", new MeshRenderer(PuckTemplate.Mesh, new Material("Lit") { Blend = Blend.Alpha })).Scaled(Enlarged),
            New("Streak", streak, new PuckFollower()));
    }

    static StateGraph EggGraph(EasterEgg egg, AudioSource voice)
    {
        // Each trigger and the crack level must be declared here, as the states below are entered
        // through them.
        var graph = new StateGraph { ClipFile = PropLook.File("egg"), RootBone = "Fall" }
            .Triggers(EasterEgg.DropTrigger, EasterEgg.ShatterTrigger, EasterEgg.CrackTrigger)
                .Ints(EasterEgg.CrackLevelParameter);
        var cracks = Sounds.Takes("egg_crack");
        var shatter = Sounds.One("egg_shatter");
        // Has no clip, so the egg rests until a trigger comes.
        graph.Base.State("Waiting");
        // Clears the other two triggers on entry, or one still pending could pull a shattered egg
        // back into a drop or a crack.
        graph.Base.State("Shatter").Plays("Shatter").Lasts(1.5f).FromAny(EasterEgg.ShatterTrigger)
            .Clears(EasterEgg.DropTrigger).Clears(EasterEgg.CrackTrigger).Raises(0, () => voice.PlayOnce(shatter));
        // The landing is raised at 0.4, the full length of the state, so the egg counts as landed
        // when the fall is over.
        graph.Base.State("Drop").Plays("Drop").Lasts(0.4f).FromAny(EasterEgg.DropTrigger).Raises(0.4f, egg.OnEasterEggLanded);
        // Makes one state for each level from 0 to CrackLevels - 1; a higher level would match
        // none. The sound's lambda picks a take at each crack and doesn't use level, which by then
        // would hold the loop's last value.
        for (int level = 0; level < EasterEgg.CrackLevels; level++)
            graph.Base.State($"Crack {level}").Plays($"Crack.{level}").Lasts(0.35f)
                .FromAny(EasterEgg.CrackTrigger, Is(EasterEgg.CrackLevelParameter, level)).Again()
                .Raises(0, () => voice.PlayOnce(TakePicker.Pick(cracks)));
        return graph;
    }
}

using static Blueline.Engine.Condition;

namespace Blueline.Content;

/// <summary>The shield walls and the chain, in the measures of art/abilities. Their front is -z.</summary>
static class WallTemplates
{
    const float ShieldWidth = 2, Height = 1.9f, ShieldThickness = 0.5f, ShieldsLandAfter = 0.25f;
    const int GoalShields = 5;
    const float GoalWallRadius = 2.9f, GoalShieldDegrees = 34;

    /// <summary>A wall is felt a little before it is touched.</summary>
    const float Reach = 0.1f;

    static readonly PropLook Shields = new("shields");

    public static SceneObject Line()
    {
        var wall = new WallShield
        {
            UberShaderOpaque = Shields.Opaque, UberShaderAlpha = Shields.Transparent, Reflect = Shields.Reflection,
            FadeWhenPuckObscured = true,
        };
        return Dropping("shield_wall", wall, PropParticles.ThudAcross(RinkConstants.kRinkWidth))
            .With(Solid(RinkConstants.kRinkWidth, behindBoards: ShieldThickness),
                Felt(Box(RinkConstants.kRinkWidth, ShieldThickness + 2 * Reach)));
    }

    public static SceneObject RoundTheGoal()
    {
        var wall = new WallShieldGoal
        {
            UberShaderOpaque = Shields.Opaque, UberShaderAlpha = Shields.Transparent, Reflect = Shields.Reflection,
            FadeWhenPuckObscured = true,
        };
        var root = Dropping("goal_wall", wall, PropParticles.Thud(2.5f * GoalWallRadius));
        for (int shield = 0; shield < GoalShields; shield++)
        {
            float degrees = (shield - GoalShields / 2) * GoalShieldDegrees;
            root.Add(Solid(ShieldWidth).With(Felt(Box(ShieldWidth + 2 * Reach, ShieldThickness + 2 * Reach)))
                .At(GoalWallRadius * Maths.Sin(degrees), 0, -GoalWallRadius * Maths.Cos(degrees)).Turned(0, -degrees, 0));
        }
        return root.At(0, 0, RinkConstants.kGoalLineOffset);
    }

    /// <summary>It has no solid: the puck slides through under it, and those whom it trips fly over it.</summary>
    public static SceneObject Chain()
    {
        const string Hang = "Hang", Wobble = "Wobble";
        var graph = new StateGraph { ClipFile = PropLook.File("chain") }.Triggers(WallChain.WobbleTrigger);
        graph.Base.State("Rise").Plays("Rise").To(Hang, Ended).Blend(0.1f);
        graph.Base.State(Hang).Plays(Hang).Lasts(2).Loops();
        graph.Base.State(Wobble).Plays(Wobble).Lasts(1.1f).FromAny(WallChain.WobbleTrigger).Again().To(Hang, Ended).Blend(0.1f);

        var look = PropLook.Plain;
        SceneObject[] sounds =
            [.. Sounds.Takes("chain_raised").Select(take => New("Sound", new AudioSource { Clip = take, PlayWhenShown = true }))];
        return look.Model("chain").With(new Animator { Graph = graph },
                new WallChain { UberShaderOpaque = look.Opaque, UberShaderAlpha = look.Transparent, Reflect = look.Reflection },
                new WallChainRandomSound { Sounds = sounds },
                Felt(Box(RinkConstants.kRinkWidth, 2 * Reach), WallChain.Tag), PropParticles.ThudAcross(RinkConstants.kRinkWidth))
            .With(sounds);
    }

    static SceneObject Dropping(string model, WallShield wall, SceneObject thud) =>
        Shields.Model(model).With(PropTemplates.Drop(model, 1, ShieldsLandAfter, wall.OnWallLanded, thud), wall, thud);

    static SceneObject Felt(Collider volume, string tag = WallShield.Tag)
    {
        volume.IsTrigger = true;
        return New("Reach", Layer.IgnoreRaycast, volume).Tagged(tag);
    }

    /// <summary>
    /// The puck and the skaters are stopped on different layers. What stops the puck goes on under the ice and behind the boards:
    /// a puck on which a shield lands is pushed out where it is nearest to the air, and must find that in front or behind.
    /// </summary>
    static SceneObject Solid(float width, float behindBoards = 0)
    {
        var forPuck = new BoxCollider { Size = new(width + 2 * behindBoards, 2 * Height, ShieldThickness) };
        SceneObject On(Layer layer, string name, BoxCollider box) =>
            New(name, layer, new WallCollision(), Surface.Boards.Of(box)).Tagged(WallShield.Tag);
        return New("Solid", On(Layer.Default, "For the puck", forPuck),
            On(Layer.CollisionPlayerGoal, "For skaters", Box(width, ShieldThickness)));
    }

    static BoxCollider Box(float width, float thickness) =>
        new() { Size = new(width, Height, thickness), Center = new(0, Height / 2, 0) };
}

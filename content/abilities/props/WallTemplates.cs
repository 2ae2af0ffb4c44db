using static Blueline.Engine.Condition;

namespace Blueline.Content;

/// <summary>The shield walls and the chain, in the measures of art/abilities. Their front is -z.</summary>
static class WallTemplates
{
    const float ShieldWidth = 2, ShieldHeight = 1.9f, ShieldThickness = 0.5f, ShieldsLandAfter = 0.25f;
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
            .With(Solid(RinkConstants.kRinkWidth), Felt(new BoxCollider
            {
                Size = new(RinkConstants.kRinkWidth, ShieldHeight, ShieldThickness + 2 * Reach),
                Center = new(0, ShieldHeight / 2, 0),
            }));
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
            root.Add(Solid(ShieldWidth).At(GoalWallRadius * Maths.Sin(degrees), 0, -GoalWallRadius * Maths.Cos(degrees))
                .Turned(0, -degrees, 0));
        }

        // One volume for all five, so that a skater who meets two of them is hurt once. It ends at the goal line.
        const float SetForward = 0.9f;
        float radius = GoalWallRadius + ShieldThickness / 2 + Reach - SetForward;
        return root.With(Felt(new CapsuleCollider
        {
            Radius = radius, Height = 2 * (radius + SetForward), Axis = Vector3.UnitX, Center = new(0, 0.5f, -SetForward),
        })).At(0, 0, RinkConstants.kGoalLineOffset);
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
        var trip = new BoxCollider { IsTrigger = true, Size = new(RinkConstants.kRinkWidth, 1.2f, 0.2f), Center = new(0, 0.6f, 0) };
        return look.Model("chain").With(new Animator { Graph = graph },
                new WallChain { UberShaderOpaque = look.Opaque, UberShaderAlpha = look.Transparent, Reflect = look.Reflection },
                new WallChainRandomSound { Sounds = sounds },
                New("Trip", Layer.IgnoreRaycast, trip).Tagged(WallChain.Tag), PropParticles.ThudAcross(RinkConstants.kRinkWidth))
            .With(sounds);
    }

    static SceneObject Dropping(string model, WallShield wall, SceneObject thud) =>
        Shields.Model(model).With(PropTemplates.Drop(model, 1, ShieldsLandAfter, wall.OnWallLanded, thud), wall, thud);

    static SceneObject Felt(Collider volume)
    {
        volume.IsTrigger = true;
        return New("Reach", Layer.IgnoreRaycast, volume).Tagged(WallShield.Tag);
    }

    /// <summary>The puck and the skaters are stopped on different layers.</summary>
    static SceneObject Solid(float width)
    {
        SceneObject Box(string name, Layer layer) => New(name, layer, new WallCollision(),
                Surface.Boards.Of(new BoxCollider { Size = new(width, ShieldHeight, ShieldThickness), Center = new(0, ShieldHeight / 2, 0) }))
            .Tagged(WallShield.Tag);
        return New("Solid", Box("For the puck", Layer.Default), Box("For skaters", Layer.CollisionPlayerGoal));
    }
}

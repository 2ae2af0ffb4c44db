using static Blueline.Engine.ClipTree;
using static Blueline.Engine.Condition;
using static ZazovaZido.ModelParameters;

namespace Blueline.Content;

public static partial class ModelGraphs
{
    /// <summary>
    /// None of these states breaks in from any other: an action that code cuts short must pass through its end and say "Ready".
    /// </summary>
    static void AddLocomotion(GraphLayer layer, bool goalie)
    {
        var locomotion = layer.Machine(Locomotion);

        // Skating and stopping can alternate from frame to frame, so they are one state with one unbroken stride.
        var dejected = Blend(Velocity, (0.3f, Clip("Dejected.Idle", 2)), (1.5f, Clip("Dejected.Stride", 1.4f)));
        var skating =
            Blend(Dejected, (0, goalie ? GoalieSkating() : SkatingAndStopping("Skate")), (1, dejected)).Smoothed(0.3f);
        var skate = locomotion.State("Skate").Plays(skating)
            .Loops(Naturalise).EasesIn(Soft).To(Locomotion, Above(State, (int)AnimationState.Stop));
        if (goalie) skate.With(new HockeyGoalieMotionPropertyChange { saveParameters = GoalieStances.Skate });

        locomotion.Once("Turn180", goalie ? "Skate.StrideSlow" : "Turn180", 0.5f, 0.1f).Turns(180)
            .EntryWhen(In(AnimationState.Turn180))
            .With(new HockeyPlayerMotionTurn180 { MinimumDurationToTrigger = 0.3f })
            .To(Locomotion, OutOf(AnimationState.Turn180)).To("Turned", Ended);

        // One frame, in which "State" learns that the turn is over.
        locomotion.State("Turned").Lasts(0).To(Locomotion);

        Stance(AnimationState.Crouch, GoalieStances.Crouch);
        Stance(AnimationState.Butterfly, GoalieStances.Butterfly);

        void Stance(AnimationState stance, GoalieSaveParameters reach) =>
            locomotion.State(stance.ToString(), new HockeyGoalieMotionPropertyChange { saveParameters = reach })
                .Plays(goalie ? Shuffle(stance) : "Skate.Idle").Loops().EasesIn(Soft)
                .EntryWhen(In(stance)).To(Locomotion, OutOf(stance));
    }

    /// <summary>The upper body with the puck on the blade, laid over skating and over nothing else.</summary>
    static void AddCarrying(GraphLayer layer, bool goalie)
    {
        layer.KeepsStepWithBase = true;
        var busy = layer.State("Busy");
        if (goalie) return;

        busy.To("Carry", Below(State, (int)AnimationState.Turn180), Not(Dejected)).To("Wound Up", In(AnimationState.SlapShot));
        layer.State("Carry").Plays(SkatingAndStopping("Carry")).Loops(Naturalise).EasesIn(Soft)
            .To(busy, Above(State, (int)AnimationState.Stop)).To(busy, Dejected);

        // While a slap shot is being taken back, "State" already says skating.
        layer.State("Wound Up").To("Lowering", OutOf(AnimationState.SlapShot));
        layer.State("Lowering").To(busy, After(LoweringSeconds));
    }

    static ClipTree SkatingAndStopping(string family)
    {
        ClipTree Loop(string name, float seconds) => Clip($"{family}.{name}", seconds);
        ClipTree Standing() =>
            Blend(Sidestep, (-2, Loop("SidestepLeft", 0.8f)), (0, Loop("Idle", 2)), (2, Loop("SidestepRight", 0.8f)));

        var striding = Blend(Velocity, (2.5f, Loop("StrideSlow", 0.9f)), (8, Loop("StrideFast", 0.6f)));
        var straight = Blend(Acceleration, (-1.8f, Loop("Glide", 1)), (-0.7f, striding)).Smoothed(0.12f);
        var forwards = Blend(Rotation, (-0.35f, Loop("TurnLeft", 0.8f)), (0, straight), (0.35f, Loop("TurnRight", 0.8f)));
        var moving = Blend(Forward, (0, Loop("Backwards", 0.9f)), (1, forwards)).Smoothed(0.15f);

        // At speed he throws his skates sideways: to the left, unless he is turning right already.
        var sideways = Blend(Rotation, (0.03f, Loop("StopLeft", 0.8f)), (0.09f, Loop("StopRight", 0.8f))).Smoothed(0.12f);
        var braking = Blend(Velocity, (2, Loop("Stop", 0.8f)), (4, sideways));
        var underWay = Blend(State, ((int)AnimationState.Skate, moving), ((int)AnimationState.Stop, braking)).Smoothed(0.13f);
        var along = Blend(Velocity, (0.3f, Standing()), (2, underWay));
        return Blend(Drift, (-1, Drifting("Left")), (0, along), (1, Drifting("Right"))).Smoothed(0.14f);

        ClipTree Drifting(string side) =>
            Blend(Retreating, (0, Loop($"Drift{side}", 0.7f)), (1, Loop($"DriftBack{side}", 0.7f))).Smoothed(0.15f);
    }

    static ClipTree GoalieSkating() => Blend(Velocity,
        (0.3f, Blend(Sidestep,
            (-2, Clip("Skate.SidestepLeft", 0.8f)), (0, Clip("Skate.Idle", 2)), (2, Clip("Skate.SidestepRight", 0.8f)))),
        (2, Blend(Forward, (0, Clip("Skate.Backwards", 0.9f)), (1, Clip("Skate.StrideSlow", 0.9f))).Smoothed(0.15f)));

    static ClipTree Shuffle(AnimationState stance) => Blend(Sidestep,
        (-1.5f, Clip($"{stance}.Left", 0.6f)), (0, Clip($"{stance}.Idle", 1.2f)), (1.5f, Clip($"{stance}.Right", 0.6f)));

    static void AddGoalkeeping(GraphLayer layer, bool goalie)
    {
        string[] sides = ["Left", "Centre", "Right"], heights = ["Low", "Middle", "High"];
        var reach = Grid(SaveX, [-1, 0, 1], SaveY, [-1, 0, 1], (side, height) => $"Save.{heights[height]}{sides[side]}");
        var save = Blend(SaveIntensity, (0, "Butterfly.Idle"), (1, reach)).Smoothed(0.03f);
        layer.Hold(AnimationState.GoalieSave, goalie ? save : "Skate.Idle", 1.2f, ease: 0.1f);
        layer.Hold(AnimationState.GoalieHoldToChest, goalie ? "HoldToChest" : "Skate.Idle", 1.5f, ease: 0.3f);
        layer.Hold(AnimationState.GoalieSmotherPuck, goalie ? "Smother" : "Skate.Idle", 1.5f, ease: 0.25f);
    }
}

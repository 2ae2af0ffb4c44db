using static Blueline.Engine.ClipTree;
using static Blueline.Engine.Condition;
using static ZazovaZido.ModelParameters;

namespace Blueline.Content;

/// <summary>
/// The graphs that pose skaters and goalies. The parameter "State" is the player's <see cref="AnimationState"/>: skating lives
/// in "Locomotion", and every other value breaks in from any state and leads back there.
/// </summary>
public static partial class ModelGraphs
{
    internal const string Locomotion = "Locomotion";

    /// <summary>Where an action goes when it is over: frees the body and tells the behaviour machine "Ready".</summary>
    internal const string End = "End";

    /// <summary>The same without "Ready", for movements that no behaviour waits for.</summary>
    internal const string Release = "Release";

    /// <summary>Seconds in which the picture changes over: into something sudden, and into something calm.</summary>
    const float Snappy = 0.07f, Soft = 0.2f;

    public static StateGraph Skater() => Build(goalie: false);
    public static StateGraph Goalie() => Build(goalie: true);

    static StateGraph Build(bool goalie)
    {
        var graph = new StateGraph(MachineRole.Model)
            {
                ClipFile = goalie ? "Moves/goalie" : "Moves/skater",
                MoreClipFiles = goalie ? [] : ["Moves/manners", "Moves/powers", "Moves/stunts", "Moves/summons"],
                RootBone = "Bip001",
                IkBones = new("Bip001 Head", "Bip001 L Hand", "Bip001 R Hand")
                {
                    Soles = [Steel("Bip001 L Foot"), Steel("Bip001 R Foot")],
                    Tool = goalie ? Blade(0.80f, new(0, 0.327f, 1.094f)) : Blade(1.27f, new(0, 0.269f, 1.539f)),
                },
            }
            .Ints(State, Variant).Float(SpeedMultiplier, 1).Bool(Forward, true)
            .Bools(LeftHanded, KnockedOut, Dejected, Retreating)
            .Floats(Naturalise, Velocity, DesiredVelocity, Rotation, Acceleration, Sidestep, Drift, ActionDirection)
            .Floats(goalie ? [SaveX, SaveY, SaveIntensity] : []);

        AddLocomotion(graph.Base, goalie);
        AddEndings(graph.Base);
        AddStickWork(graph.Base, goalie);
        AddBodyCheck(graph.Base, goalie);
        AddReactions(graph.Base, goalie);
        AddGoalkeeping(graph.Base, goalie);
        AddCeremonies(graph.Base, goalie);
        if (!goalie) AddAbilities(graph.Base);
        AddCarrying(graph.Layer("Carrying", 0, "Bip001 Spine", "PuckBone"), goalie);

        foreach (var state in graph.States) state.AtSpeed(1, SpeedMultiplier);
        if (graph.Clips is { } clips && graph.ClipNames.FirstOrDefault(name => clips.Find(name) is null) is { } missing)
            throw new ContentException($"A {(goalie ? "goalie" : "skater")} plays the clip \"{missing}\", which no file of his has.");
        return graph;
    }

    // The measures of art/characters/skeleton.py.
    static GroundEdge Steel(string foot) => new(foot, new(0, -0.14f, -0.11f), new(0, -0.14f, 0.25f));
    static GroundEdge Blade(float shaft, Vector3 toe) => new("Bip001 Prop2", new(0, 0, shaft), toe);

    static Condition In(AnimationState state) => Is(State, (int)state);
    static Condition OutOf(AnimationState state) => IsNot(State, (int)state);

    /// <summary>The machine of one animation state, which is left as soon as the player is in another.</summary>
    internal static GraphMachine During(this GraphLayer layer, AnimationState state, string afterwards) =>
        layer.Machine(state.ToString()).FromAny(In(state)).To(afterwards, OutOf(state));

    /// <summary>A pose that loops for as long as the animation state lasts.</summary>
    internal static void Hold(this GraphLayer layer, AnimationState state, ClipTree clips, float seconds, float ease = Soft) =>
        layer.During(state, Locomotion).State("Hold").Plays(clips).Lasts(seconds).Loops().EasesIn(ease);

    internal static GraphState Once(this GraphMachine machine, string name, ClipTree clips, float seconds, float ease = Snappy) =>
        machine.State(name).Plays(clips).Lasts(seconds).EasesIn(ease);

    static void AddEndings(GraphLayer layer)
    {
        var ready = new HockeyPlayerMotionSetStateMachineParameter
        {
            ParameterName = PlayerParameters.Ready,
            ParameterFormat = HockeyPlayerMotionSetStateMachineParameter.ParameterType.Trigger,
            TriggerValue = true,
        };
        layer.State(End, ready, new HockeyPlayerMotionEndAction()).Lasts(0).To(Locomotion);
        layer.State(Release, new HockeyPlayerMotionEndAction()).Lasts(0).To(Locomotion);
    }

    static string ClipOf(Taunt taunt) => taunt <= Taunt.Golf ? $"Taunt.{(int)taunt}" : $"{taunt}.Taunt";

    static void AddCeremonies(GraphLayer layer, bool goalie)
    {
        ClipTree AtTheDot(string taker) => goalie ? "Crouch.Idle" : Blend(Variant, (0, taker), (1, "Faceoff.Watch"));
        layer.Hold(AnimationState.Faceoff, AtTheDot("Faceoff.Take"), 1.5f);

        // Only this state's end frees the loser of a faceoff.
        layer.During(AnimationState.FaceoffReady, Locomotion).Once("Draw", AtTheDot("Faceoff.Draw"), 0.35f).To(Release, Ended);

        ClipTree Cheer() => goalie
            ? "Celebrate.0"
            : Blend(Variant, [.. Enumerable.Range(0, 7).Select(i => ((float)i, Clip($"Celebrate.{i}")))]);
        layer.Hold(AnimationState.Celebrate, Cheer(), 2.5f, ease: 0.3f);
        layer.Hold(AnimationState.EndGameCelebrate, Cheer(), 2.5f, ease: 0.3f);

        ClipTree taunt = goalie
            ? "Taunt.0"
            : Blend(Variant, [.. Enum.GetValues<Taunt>().Select(kind => ((float)kind, Clip(ClipOf(kind))))]);
        layer.During(AnimationState.Taunt, Locomotion).Once("Show", taunt, 2.5f, Soft).To(Release, Ended);
        layer.Hold(AnimationState.GoalieWarmUp, goalie ? "WarmUp" : "Skate.Idle", 2);
        layer.Hold(AnimationState.MenuSpotAnims, "Portrait", 4);
    }

    static void AddAbilities(GraphLayer layer)
    {
        const int First = (int)AnimationStateExtensions.FirstAbility, Last = (int)AnimationStateExtensions.LastAbility;
        var all = layer.Machine("Ability").FromAny(Above(State, First - 1), Below(State, Last + 1))
            .To(Locomotion, Below(State, First));
        foreach (var ability in Abilities.Definitions)
        {
            ability.Move?.Invoke(all.Machine(ability.Name).EntryWhen(In(ability.Animation)));
            ability.MoreMoves?.Invoke(layer);
        }
    }
}

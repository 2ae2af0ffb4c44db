using static Blueline.Engine.Condition;
using static ZazovaZido.PlayerParameters;
using static ZazovaZido.PlayerStateBlank;
using States = ZazovaZido.PlayerStateNames;

namespace Blueline.Content;

/// <summary>
/// What skaters and goalies do, as state graphs. Requests lead from anywhere to their states; when none is being carried out
/// the player is in "Play", where the possession flags choose his role. This file holds the rows that both kinds share.
/// </summary>
public static partial class BehaviourGraphs
{
    public const string Play = "Play";

    /// <summary>An action whose clip was cut short never reports back; after so many seconds he plays on anyway.</summary>
    const float LongestAction = 2;

    static StateGraph NewGraph() => new StateGraph(MachineRole.Behaviour)
        .Bools(HasPossession, TeamHasPossession, OpposingTeamHasPossession, HumanControl, Chaser, Shootout, HasEnteredShootout,
            ActionBlocked, PokeCheckChase, BodyCheckChase, SmashChecked, SmashCheckedAnimationsPlaying,
            SpecialAbilityInProgress, SpecialAbilityAffectedInProgress)
        .Int(MovementMode, -1)
        .Float(SpeedMultiplier, 1)
        .Triggers(Ready, Idle, GoToSetup, WarpToSetup, GoToBench, StopGoToBench, WarpToBench, GoToGate, DumbCoast,
            Faceoff, FaceoffReady, PathMovement, CircleMovement, Celebrate, GameCelebrate, JoinCelebration, Deject,
            Pass, PrepareReceivePass, PrepareReceiveOneTimerShot, TriggerOneTimerShot, WristShot, SlapShot, SlapShotRelease,
            SlapShotCancel, FloatClearance, HardClearance, PokeCheck, BodyCheck, BodyCheckBounce, Depossess,
            SpecialAbilityAffectedJailed, SpecialAbilityAffectedSeduced, SpecialAbilityAffectedEgged,
            SpecialAbilityThreeSixtySpinDodgeAway, SpecialAbilityTheBigHitBodyCheck);

    /// <summary>A check comes before all else, and spoils whatever the player meant to do in the same frame.</summary>
    static void Checked(GraphMachine all) =>
        all.State("Depossess", new PlayerStateDepossess(), new PlayerStateActionBlock())
            .On(Depossess).UntilReady().SpoilsRequests();

    internal static GraphState SpoilsRequests(this GraphState state)
    {
        string[] spoiled =
        [
            Pass, PrepareReceivePass, PrepareReceiveOneTimerShot, TriggerOneTimerShot, WristShot, SlapShot,
            FloatClearance, HardClearance, PokeCheck, BodyCheck, BodyCheckBounce,
        ];
        foreach (string request in spoiled) state.Clears(request);
        return state;
    }

    /// <summary>What the match and the cut-scenes ask for between plays. Returns the way to the set-up point.</summary>
    static GraphState Scripted(GraphMachine all, PlayerStateDeject deject)
    {
        all.State(States.Idle, new PlayerStateIdle()).EntryWhen().On(Idle).UntilPlayResumes();
        var toSetup = all.State(States.GoToSetup, new PlayerStateGoToSetupPosition { normalIntensity = 1 }).On(GoToSetup);
        all.State("Warp To Setup", new PlayerStateWarpToSetupPosition()).On(WarpToSetup).UntilPlayResumes();
        all.State("Go To Bench", new PlayerStateGoToBench().EvenForHumans()).On(GoToBench)
            .Clears(StopGoToBench).To(Play, StopGoToBench);
        all.State("Warp To Bench", new PlayerStateWarpToBench()).On(WarpToBench).Clears(StopGoToBench).To("Bench");
        all.State("Bench", new PlayerStateBench()).To(Play, StopGoToBench);
        all.State("Go To Gate", new PlayerStateGoToGate().EvenForHumans()).On(GoToGate);
        all.State("Path", new PlayerStatePathMovement().EvenForHumans()).On(PathMovement);
        all.State("Circle", new PlayerStateCircleMovement().EvenForHumans()).On(CircleMovement);
        all.State("Dumb Coast", new PlayerStateDumbCoast()).On(DumbCoast).UntilReady();
        all.State("Celebrate", new PlayerStateCelebrate()).On(Celebrate);
        all.State("Game Celebrate", new PlayerStateCelebrate { GoalCelebrate = false }).On(GameCelebrate);
        all.State(States.JoinCelebration, new PlayerStateJoinCelebration()).On(JoinCelebration);
        all.State(States.Deject, deject).On(Deject);
        return toSetup;
    }

    /// <summary>Passing, receiving, clearing and poking.</summary>
    static void CommonActions(GraphMachine all)
    {
        all.Action(States.Pass, PuckOnBlade(true), new PlayerStatePass()).On(Pass);
        all.State("Receive Pass", new PlayerStatePrepareReceivePass(), SureHands()).On(PrepareReceivePass).UntilPassEnds();
        all.Action(States.FloatClearance, PuckOnBlade(true), new PlayerStateFloatClearance()).On(FloatClearance);
        all.Action(States.HardClearance, PuckOnBlade(true), new PlayerStateHardClearance()).On(HardClearance);
        all.Action("Poke Check", Chase(aimForPuck: true), new PlayerStatePokeCheck().EvenForHumans())
            .On(PokeCheck).To(Play, HasPossession);
    }

    internal static GraphState Action(this GraphMachine all, string name, params StateBehaviour[] behaviours) =>
        all.State(name, behaviours).With(new PlayerStateActionBlock()).UntilReady().To(Play, After(LongestAction));

    /// <summary>A repeated request starts the state anew, so that no trigger stays set to strike later.</summary>
    internal static GraphState On(this GraphState state, string trigger) => state.FromAny(trigger).Again();

    internal static GraphState UntilReady(this GraphState state) => state.Clears(Ready).To(Play, Ready);

    static GraphState UntilPassEnds(this GraphState state) =>
        state.UntilReady().To(Play, HasPossession).To(Play, Not(TeamHasPossession));

    static GraphState UntilPlayResumes(this GraphState state) =>
        state.To(Play, HasPossession).To(Play, TeamHasPossession).To(Play, OpposingTeamHasPossession);

    /// <summary>The role of a player whose team-mate has the puck, or whose team's pass is on its way.</summary>
    static GraphMachine TeamPossession(GraphMachine play, params StateBehaviour[] behaviours) =>
        play.Machine("Team Possession", [PuckOnBlade(false), .. behaviours])
            .EntryWhen(TeamHasPossession).To(Play, HasPossession).To(Play, Not(TeamHasPossession));

    static GraphMachine WithoutPossession(GraphMachine play, params StateBehaviour[] behaviours) =>
        play.Machine("Without Possession", [PuckOnBlade(false), .. behaviours])
            .EntryWhen().To(Play, HasPossession).To(Play, TeamHasPossession);

    static GraphMachine PlayerPossession(GraphMachine play, params StateBehaviour[] behaviours) =>
        play.Machine("Player Possession", [PuckOnBlade(true), .. behaviours])
            .EntryWhen(HasPossession).To(Play, Not(HasPossession));

    /// <summary>One of the states to which a deciding state leads, and from which it is asked again after a while.</summary>
    static GraphState Choice<TMode>(this GraphState decision, TMode mode, GraphState state, float seconds) where TMode : Enum
    {
        decision.To(state, Is(MovementMode, Convert.ToInt32(mode)));
        return state.To(decision, After(seconds));
    }

    static PlayerStatePossessionChange PuckOnBlade(bool has) => new() { hasPossession = has };

    /// <summary>Takes the puck at any speed; only he for whom a pass is meant can.</summary>
    static PlayerStateStealPuck SureHands() => new();

    internal static PlayerStateChasePlayer Chase(bool aimForPuck) =>
        new PlayerStateChasePlayer { AimForPuck = aimForPuck }.Steerable();

    /// <summary>The human's stick takes the place of this behaviour's steering.</summary>
    static T Steerable<T>(this T behaviour) where T : PlayerStateBlank
    {
        behaviour.humanMode = HumanMode.HumanWithDrive;
        return behaviour;
    }

    static T EvenForHumans<T>(this T behaviour) where T : PlayerStateBlank
    {
        behaviour.humanMode = HumanMode.AI;
        return behaviour;
    }

    /// <summary>Each decision draws its chances anew, so the times between them are the computer's wits.</summary>
    static T Thinks<T>(this T behaviour, float shortest, float longest) where T : PlayerStateBlank
    {
        behaviour.thinkMode = AIThinkMode.Delayed;
        behaviour.initialMinimumThinkTime = behaviour.minimumThinkTime = shortest;
        behaviour.initialMaximumThinkTime = behaviour.maximumThinkTime = longest;
        return behaviour;
    }
}

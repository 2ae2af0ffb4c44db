using static Blueline.Engine.Condition;
using static ZazovaZido.PlayerParameters;
using Carrying = ZazovaZido.PlayerStateDecideMovementWithPossession.Decision;
using Defending = ZazovaZido.PlayerStateWithoutPossession.MovementDecision;
using Supporting = ZazovaZido.PlayerStateDecideMovementTeamPossession.Decision;
using States = ZazovaZido.PlayerStateNames;

namespace Blueline.Content;

public static partial class BehaviourGraphs
{
    const float CarrierLooksUpEvery = 0.4f, LongestCheckChase = 1.5f, WatchesHisShotFor = 1;

    public static StateGraph Skater()
    {
        var graph = NewGraph();
        var all = graph.Base;
        Checked(all);
        var lineUp = Scripted(all, new PlayerStateDeject());
        all.State("Faceoff", new PlayerStateFaceoff()).On(Faceoff).UntilPlayResumes();
        all.State("Faceoff Ready", new PlayerStateFaceoffReady()).On(FaceoffReady).UntilPlayResumes();
        AddAbilities(graph);
        CommonActions(all);
        Shots(all);
        all.Action("Body Check", Chase(aimForPuck: false), new PlayerStateBodyCheck()).On(BodyCheck);
        all.Action("Body Check Bounce", new PlayerStateBodyCheckBounce()).On(BodyCheckBounce);

        var play = all.Machine(Play);
        TakeTurns(play, lineUp);
        Carry(PlayerPossession(play, new PlayerStatePlayerPossession().Thinks(0.2f, 0.5f)));
        Support(TeamPossession(play, new PlayerStateTeamPossession(),
            new PlayerStateDecideMovementTeamPossession().Thinks(0.2f, 0.5f).EvenForHumans(), Intercept()));
        Defend(WithoutPossession(play, new PlayerStateWithoutPossession(),
            new PlayerStateDecideMovementWithoutPossession().Thinks(0.2f, 0.3f).EvenForHumans(), Intercept()));
        return graph;
    }

    static void Shots(GraphMachine all)
    {
        all.State("Receive One-Timer", new PlayerStatePrepareReceiveOneTimer { shotSetupTime = 0.3f }, SureHands())
            .On(PrepareReceiveOneTimerShot).UntilPassEnds();
        all.Action(States.WristShot, PuckOnBlade(true), new PlayerStateWristShot()).On(WristShot).On(TriggerOneTimerShot);
        all.State(States.SlapShot,
                PuckOnBlade(true), new PlayerStateSlapShot().Thinks(0.2f, 0.25f), new PlayerStateActionBlock())
            .On(SlapShot).To("Slap Shot Cancel", SlapShotCancel).To("Slap Shot Cancel", Not(HasPossession))
            .To(States.SlapShotRelease, SlapShotRelease);
        all.Action(States.SlapShotRelease, new PlayerStateSlapShotRelease());
        all.Action("Slap Shot Cancel", new PlayerStateSlapShotCancel());
    }

    /// <summary>Who has once been called to shoot plays no other role again: between his turns he waits in the line-up.</summary>
    static void TakeTurns(GraphMachine play, GraphState lineUp)
    {
        var role = play.Machine("Shootout Taker").EntryWhen(HasEnteredShootout);
        var end = role.State("End Shootout", PuckOnBlade(false), new PlayerStateEndShootout(), new PlayerStateIdle());
        var prepare = role.State("Prepare Shootout", new PlayerStateShootoutPrepare { MaximumSpeed = 5 }.EvenForHumans());
        var dribble = role.Machine("Dribble", PuckOnBlade(true),
            new PlayerStateShootoutDribble { DribbleSpeed = 7, ForceShotDistance = 4, AllowShotDistance = 9 }
                .Thinks(0.15f, 0.3f).Steerable());
        dribble.State("Lane");

        lineUp.To(prepare, Shootout);
        prepare.To(dribble, HasPossession);
        dribble.EntryWhen(HasPossession).To(end, Not(HasPossession));
        end.To(lineUp, After(WatchesHisShotFor));
    }

    static void Carry(GraphMachine role)
    {
        var decide = role.State("Decide", new PlayerStateDecideMovementWithPossession().Steerable());
        void Way(Carrying mode, string name, PlayerStateBase way) =>
            decide.Choice(mode, role.State(name, way.Steerable()), CarrierLooksUpEvery);

        Way(Carrying.MoveUp, "Move Up", new PlayerStateMoveUp());
        Way(Carrying.AvoidOffsideToCenter, "Avoid Offside To Center", new PlayerStateAvoidOffsideToCenter());
        Way(Carrying.AvoidOffsideToSide, "Avoid Offside To Side", new PlayerStateAvoidOffsideToSide());
        Way(Carrying.WaitForFormation, "Wait For Formation", new PlayerStateWaitForFormation());
        Way(Carrying.QuickBreak, "Quick Break", new PlayerStatePossessionQuickBreak());
        Way(Carrying.MoveRoundGoal, "Move Round Goal", new PlayerStateMoveRoundGoal());
        Way(Carrying.MoveTowardsGoal, "Move Towards Goal", new PlayerStateMoveTowardsGoal());
        decide.To(decide, Is(MovementMode, (int)Carrying.None));
    }

    static void Support(GraphMachine role)
    {
        var ways = role.Machine("Support");
        ways.While((int)Supporting.None, "Undecided");
        ways.While((int)Supporting.FollowFormation, "Follow Formation", new PlayerStateFollowFormation().Steerable());
        ways.While((int)Supporting.FindSpace, "Find Space", new PlayerStateFindSpace { StayOnSide = true }.Steerable());
        ways.While((int)Supporting.QuickBreak, "Quick Break", new PlayerStateQuickBreak().Steerable());
    }

    static void Defend(GraphMachine role)
    {
        var ways = role.Machine("Defend");
        ways.While((int)Defending.None, "Undecided");
        ways.While((int)Defending.Mark, "Mark", new PlayerStateMark().Steerable());
        ways.While((int)Defending.ChasePuck, "Chase Puck", new PlayerStateChasePuck { chaseRange = 0.1f }.Steerable());

        // The chaser waits out his reaction time, and from then on steers in every frame.
        ways.While((int)Defending.ChasePlayer, "Chase Player",
                Chase(aimForPuck: true).Thinks(0, 0), new PlayerStateChasePlayerDecideAction().Thinks(0.2f, 0.5f))
            .To("Chase Body", BodyCheckChase).To("Chase Poke", PokeCheckChase);

        // The computer gives a check up after a while; the human's lasts while he holds the button. Entering anew forgets it.
        void CheckChase(string name, string flag, params StateBehaviour[] behaviours) => ways.State(name, behaviours)
            .To(Play, IsNot(MovementMode, (int)Defending.ChasePlayer)).To(Play, Not(HumanControl), After(LongestCheckChase))
            .To("Chase Player", Not(flag));

        // Each check starts as long before contact as its clip needs to land.
        CheckChase("Chase Body", BodyCheckChase,
            Chase(aimForPuck: false), new PlayerStateChaseBodyCheck { BodyCheckTime = 0.25f });
        CheckChase("Chase Poke", PokeCheckChase,
            Chase(aimForPuck: true), new PlayerStateChasePokeCheck { PokeCheckTime = 0.1f });
    }

    /// <summary>A state that plays for as long as the movement mode has one value.</summary>
    static GraphState While(this GraphMachine ways, int mode, string name, params StateBehaviour[] behaviours) =>
        ways.State(name, behaviours).EntryWhen(Is(MovementMode, mode)).To(ways, IsNot(MovementMode, mode));

    /// <summary>Picks up any loose puck in reach, the less often the faster it is: a hard pass or a shot goes by.</summary>
    static PlayerStateStealPuckAndPossession Intercept() => new() { stealDelay = 0.1f };
}

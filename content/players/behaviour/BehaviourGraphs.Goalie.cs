using static Blueline.Engine.Condition;
using static ZazovaZido.PlayerParameters;
using Defending = ZazovaZido.PlayerStateWithoutPossession.MovementDecision;
using States = ZazovaZido.PlayerStateNames;

namespace Blueline.Content;

public static partial class BehaviourGraphs
{
    const float GoalieLooksUpEvery = 0.3f, LongerThanATurn = 10, StopsWithinAMetre = 15;

    public static StateGraph Goalie()
    {
        var graph = NewGraph().Triggers(Save).Bools(HoldToChest, Smother);
        var all = graph.Base;
        Checked(all);
        Scripted(all, new GoalieStateDeject());
        CommonActions(all);
        all.State("Save", new GoalieStateSave()).On(Save).Clears(Ready).To("End Save", Ready);
        all.State("End Save", new GoalieStateEndSave())
            .To("Glove Save", HoldToChest, Shootout).To(States.HoldToChest, HoldToChest).UntilReady();
        all.State(States.HoldToChest, PuckOnBlade(true), new GoalieStateHeldPlayerPossession().Thinks(0.2f, 0.5f))
            .To("Drop Puck", Not(HoldToChest));

        // In a shootout a pass would call a skater out of the line-up, so he keeps it until it is fetched for the next turn.
        all.State("Glove Save",
            PuckOnBlade(true), new GoalieStateHeldPlayerPossession().Thinks(LongerThanATurn, LongerThanATurn))
            .To("Drop Puck", Not(HasPossession));
        all.State("Drop Puck", new GoalieStateDropPuck()).To(Play);
        LieOnThePuck(all);

        var play = all.Machine(Play);

        // Unsteered, the human's goalie would keep his last speed and carry the puck off to the boards.
        var possession = PlayerPossession(play).To(States.Smother, Smother);
        possession.State("Possession", new GoalieStatePlayerPossession().Thinks(0.2f, 0.5f), new GoalieStateIdle().Steerable());
        possession.State("Keep Puck", new GoalieStateIdle { Deceleration = StopsWithinAMetre }).EntryWhen(Shootout);
        Watch(TeamPossession(play, new GoalieStateTeamPossession().EvenForHumans()),
            new GoalieStateDecideMovementTeamPossession());
        Watch(WithoutPossession(play, new GoalieStateWithoutPossession().EvenForHumans()),
            new GoalieStateDecideMovementWithoutPossession());
        return graph;
    }

    static void Watch(GraphMachine role, GoalieStateBase decideMovement)
    {
        role.With(new GoalieStateLooseSave { SaveInterceptTime = 0.4f }.EvenForHumans()).To(States.Smother, Smother);
        var watch = role.State("Watch", decideMovement, new GoalieStateDecideStance());
        watch.Choice(Defending.Mark,
            role.State("Follow Formation", new PlayerStateFollowFormation().EvenForHumans()), GoalieLooksUpEvery);

        // Without the poke a shootout's taker could simply walk the puck past him.
        var coverGoal = role.State("Cover Goal",
            new GoalieStateCoverGoal().EvenForHumans(), new PlayerStateChasePokeCheck { PokeCheckTime = 0.1f });
        watch.Choice(Defending.CoverGoal, coverGoal, GoalieLooksUpEvery);
        watch.Choice(Defending.None, role.State("Rest", new GoalieStateIdle { Deceleration = StopsWithinAMetre }), GoalieLooksUpEvery);
    }

    /// <summary>Both states bear the name by which the rules know a goalie who lies on the puck.</summary>
    static void LieOnThePuck(GraphMachine all)
    {
        var reaching =
            all.State(States.Smother, new GoalieStateSmother { smotherStealPuckTime = 0.3f }.Thinks(0.2f, 0.2f).EvenForHumans());
        var lying = all.Machine("On The Puck")
            .State(States.Smother, PuckOnBlade(true), new GoalieStateSmotherPlayerPossession().Thinks(0.2f, 0.5f).EvenForHumans());
        reaching.To(Play, Not(Smother)).To(lying, HasPossession);
        lying.To(Play, Not(Smother)).To(Play, Not(HasPossession));
    }
}

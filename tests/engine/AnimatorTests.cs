using static Blueline.Engine.Condition;

namespace Blueline.Tests;

public sealed class AnimatorTests : WorldTest
{
    readonly List<string> told = [];
    readonly StateGraph graph = new StateGraph(MachineRole.Behaviour).Triggers("Go", "Ready").Bools("On").Float("Pace", 1);

    [Fact]
    public void OuterMachinesAreToldFirstAndTheOldStateLeavesBeforeTheNewEnters()
    {
        graph.Base.State("A", Spy("a")).To("Outer", "Go");
        graph.Base.Machine("Outer", Spy("outer")).State("B", Spy("b1"), Spy("b2")).To("B", "Go");
        var animator = Spawn();

        Assert.Equal("a.enter", Frame());
        Assert.Equal("a.update", Frame());
        animator.SetTrigger("Go");
        Assert.Equal("a.exit outer.machine outer.enter b1.enter b2.enter", Frame());
        Assert.Equal("outer.update b1.update b2.update", Frame());
        animator.SetTrigger("Go");
        Assert.Equal("outer.exit b1.exit b2.exit outer.enter b1.enter b2.enter", Frame());
    }

    [Fact]
    public void InABlendBothStatesPlayAndTheOldOneCountsAsCurrent()
    {
        graph.Base.State("A", Spy("a")).To("B", "Go").Blend(2 / 60f);
        graph.Base.State("B", Spy("b"));
        var animator = Spawn();
        Frame();

        animator.SetTrigger("Go");
        Assert.Equal("a.update b.enter", Frame());
        Assert.Equal(("a.update b.update", "A"), (Frame(), animator.CurrentPath()));
        Assert.Equal(("a.exit b.update", "B"), (Frame(), animator.CurrentPath()));
    }

    [Fact]
    public void AnyStateComesFirstNeverRestartsItsTargetAndLeavesUnusedTriggersSet()
    {
        graph.Base.State("Start").To("Other", "Go");
        var action = graph.Base.Machine("Action").FromAny("On").To("Other", "Go", Not("On"));
        action.State("First").Lasts(0).Clears("Ready").To("Second", Ended);
        action.State("Second").To("Start", "Ready");
        graph.Base.State("Other");
        var animator = Spawn();

        animator.SetTrigger("Go");
        animator.SetTrigger("Ready");
        animator.SetBool("On", true);
        animator.Evaluate(0);
        Assert.Equal("Action/First", animator.CurrentPath());
        Frames(5);
        Assert.Equal(("Action/Second", true), (animator.CurrentPath(), animator.GetBool("Go")));
        animator.SetBool("On", false);
        Frames();
        Assert.Equal(("Other", false), (animator.CurrentPath(), animator.GetBool("Go")));
    }

    [Fact]
    public void BehaviourMachinesRunBeforeModelsAndOnlyUnscaledOnesInAPause()
    {
        foreach (var role in new[] { MachineRole.Prop, MachineRole.Model, MachineRole.Behaviour })
        {
            var own = new StateGraph(role);
            own.Base.State("Only", Spy($"{role}"));
            var mode = role == MachineRole.Prop ? AnimatorUpdateMode.Unscaled : AnimatorUpdateMode.Normal;
            World.Spawn(New("Thing", new Animator { Graph = own, UpdateMode = mode }));
        }

        Assert.Equal("Behaviour.enter Model.enter Prop.enter", Frame());
        Time.Scale = 0;
        Assert.Equal("Prop.update", Frame());
    }

    [Fact]
    public void AFrozenStateIsStillUpdatedAndAnExitTimeIsMetToTheFrame()
    {
        graph.Base.State("A", Spy("a")).Lasts(0.1f).AtSpeed(1, "Pace").To("B", Ended);
        graph.Base.State("B");
        var animator = Spawn();
        animator.SetFloat("Pace", 0);
        Seconds(1);
        Assert.Equal("a.update", Frame());

        animator.SetFloat("Pace", 1);
        Frames(5);
        Assert.Equal("a.exit", Frame());
    }

    [Fact]
    public void ADisabledMachineHoldsItsStateAndADeactivatedOneStartsAnew()
    {
        graph.Base.State("A", Spy("a")).To("B", "On");
        graph.Base.State("B", Spy("b"));
        var animator = Spawn();
        animator.SetBool("On", true);
        Frames();

        animator.Enabled = false;
        Assert.Equal("", Frame());
        animator.Enabled = true;
        Assert.Equal("b.update", Frame());

        animator.Enabled = false;
        animator.Owner.SetActive(false);
        animator.Owner.SetActive(true);
        animator.Enabled = true;
        Assert.Equal(("a.enter", false), (Frame(), animator.GetBool("On")));
    }

    [Fact]
    public void ClipEventsFireOncePerPassAlsoInLongFramesAndNotFromClipsWithoutWeight()
    {
        graph.Base.State("Loop").Plays(ClipTree.Blend("Pace", (0, "Walk"), (1, "Run"))).Loops()
            .Calls(0, nameof(Bell.Ring), 1).Calls(0.5f, nameof(Bell.Ring), 10).Calls(0.5f, nameof(Bell.Ring), 100, inClip: "Walk")
            .Calls(0.1f, "Missing");
        var animator = Spawn();
        var bell = animator.Owner.Add(new Bell());
        animator.SetFloat("Pace", float.MaxValue);

        animator.Evaluate(0);
        animator.Evaluate(0.5f);
        Assert.Equal(11, bell.Sum);
        animator.Evaluate(2.1f);
        Assert.Equal(33, bell.Sum);
        Assert.Single(Logged, line => line.Text.Contains("Missing"));
    }

    [Fact]
    public void AWrongNameInAGraphIsAnErrorAtLoad()
    {
        graph.Base.State("A").To("Nowhere", "Go");
        Assert.Contains("Nowhere", Assert.Throws<ContentException>(Spawn).Message);
    }

    [Fact]
    public void AskingForANameThatTheGraphLacksIsAnErrorThatSaysIt()
    {
        graph.Base.State("A");
        var animator = Spawn();
        foreach (var (name, ask) in ((string, Action<int>)[])
            [("Paec", hash => animator.SetFloat(hash, 1)), ("Gone", hash => animator.GetBool(hash)), ("Aa", hash => animator.Play(hash))])
            Assert.Contains($"\"{name}\"", Assert.ThrowsAny<Exception>(() => ask(Animator.Hash(name))).Message);
    }

    Animator Spawn() => World.Spawn(New("Thing", new Animator { Graph = graph })).Get<Animator>()!;
    Teller Spy(string name) => new(name, told);

    string Frame()
    {
        told.Clear();
        Frames();
        return string.Join(' ', told);
    }

    sealed class Bell : Component
    {
        public int Sum;

        public void Ring(int amount) => Sum += amount;
    }

    sealed class Teller(string name, List<string> told) : StateBehaviour
    {
        public override void OnStateMachineEnter(Animator animator) => told.Add($"{name}.machine");
        public override void OnStateEnter(Animator animator, in StateInfo state, int layer) => told.Add($"{name}.enter");
        public override void OnStateUpdate(Animator animator, in StateInfo state, int layer) => told.Add($"{name}.update");
        public override void OnStateExit(Animator animator, in StateInfo state, int layer) => told.Add($"{name}.exit");
    }
}

using Blueline.Tools;
using SharpGLTF.Schema2;

namespace Blueline.Tests;

public sealed class PoseTests : WorldTest, IDisposable
{
    readonly TemporaryFolder folder = new();
    readonly SceneObject character =
        New("Character", New("Root", New("Leg"), New("Arm", New("Forearm", New("Hand").At(0, -0.3f, 0.1f)).At(0, -0.3f, 0))));
    readonly StateGraph graph;

    public PoseTests()
    {
        var model = ModelRoot.CreateModel();
        var root = model.UseScene(0).CreateNode("Root");
        Node leg = root.CreateNode("Leg"), arm = root.CreateNode("Arm");
        static Dictionary<float, T> Keys<T>(T first, T last) => new() { [0] = first, [2] = last };
        foreach (var (name, x) in new[] { ("Near", 1f), ("Far", 3f) })
        {
            var clip = model.CreateAnimation(name);
            clip.CreateTranslationChannel(leg, Keys(Vector3.Zero, new(x, 0, 0)));
            clip.CreateTranslationChannel(root, Keys(Vector3.Zero, new(0, 0, x)));
            clip.CreateRotationChannel(arm, Keys(Rotations.Yaw(10 * x), Rotations.Yaw(10 * x)));
        }
        model.SaveGLB(Path.Combine(folder.Path, "clips.glb"));
        graph = new StateGraph(MachineRole.Model)
        {
            ClipFile = Path.Combine(folder.Path, "clips"), RootBone = "Root", IkBones = new("Head", "Hand", "Other Hand"),
        }.Floats("Mix").Triggers("Go");
    }

    float LegX => character.Named("Leg")!.LocalPosition.X;
    float ArmYaw => character.Named("Arm")!.Forward.RinkHeadingAngle();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void ClipsAreMirroredStretchedBlendedAndMasked()
    {
        graph.Base.State("Move").Plays(ClipTree.Blend("Mix", (0, "Near"), (1, "Far"))).Lasts(1);
        graph.Layer("Upper", 0, "Arm").State("Wave").Plays("Far");
        var animator = Start();

        animator.SetFloat("Mix", 0.5f);
        animator.Evaluate(0.5f);
        Assert.Equal(-1, LegX, 0.001);
        Assert.Equal(-20, ArmYaw, 0.1);

        animator.SetLayerWeight(1, 1);
        animator.Evaluate(0);
        Assert.Equal(-1, LegX, 0.001);
        Assert.Equal(-30, ArmYaw, 0.1);
    }

    [Fact]
    public void AnEasedStateBeginsAtTheShownPoseAndAMissingClipKeepsTheTiming()
    {
        graph.Base.State("A").Plays("Near").To("B", "Go");
        graph.Base.State("B").Plays("Far").EasesIn(0.5f).To("Unmade", Condition.Ended);
        graph.Base.State("Unmade").Plays("No such clip").Lasts(0.5f).To("A", Condition.Ended);
        var animator = Start();

        animator.SetTrigger("Go");
        Frames();
        Assert.Equal(-10, ArmYaw, 0.2);
        Seconds(1.4f);
        Assert.Equal("Unmade", animator.CurrentPath());
        Assert.Equal(-30, ArmYaw, 0.1);
        Seconds(0.1f);
        Assert.Equal("A", animator.CurrentPath());
    }

    [Fact]
    public void RootMotionMovesTheObjectAcrossLoopsAndNothingIsAllocated()
    {
        graph.Base.State("Walk").Plays("Far").Loops().Lasts(0.4f);
        Start().ApplyRootMotion = true;
        Seconds(1);
        Assert.Equal(7.5, character.Position.Z, 0.01);
        Assert.Equal(Vector3.Zero, character.Named("Root")!.LocalPosition);

        long before = GC.GetAllocatedBytesForCurrentThread();
        Seconds(1);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Theory]
    [InlineData(0.3f, 0.2f, 0.3f, 0)]
    [InlineData(0, 2, 0, 1.384f)]
    public void AHandReachesItsGoalOrStretchesTowardsIt(float x, float y, float z, float shortBy)
    {
        graph.Base.State("Stand").Plays("Near");
        var animator = Start();
        animator.OnIKPass.Add(this, () => animator.Ik.LeftHand = new(new Vector3(x, y, z), null, 1));
        Frames();
        Assert.Equal(shortBy, Vector3.Distance(character.Named("Hand")!.Position, new(x, y, z)), 0.005);
    }

    [Fact]
    public void SpringBonesTrailBehindAndComeToRest()
    {
        World.Spawn(character).Add(new SpringBones { Root = character.Named("Arm")! });
        var hand = character.Named("Hand")!;
        var rest = hand.Position;

        character.Position = new(0.2f, 0, 0);
        Frames();
        Assert.InRange(hand.Position.X, -0.05f, 0.1f);
        Seconds(3);
        Assert.Equal(0, Vector3.Distance(hand.Position, rest + character.Position), 0.005);
    }

    Animator Start()
    {
        var animator = World.Spawn(character).Add(new Animator { Graph = graph });
        animator.Evaluate(0);
        return animator;
    }
}

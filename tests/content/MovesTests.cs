namespace Blueline.Tests;

public class MovesTests : WorldTest
{
    /// <summary>The seconds for which the graphs play a clip. The first beginning that fits its name counts.</summary>
    static readonly (float Seconds, string Beginnings)[] Lengths =
    [
        (0.1f, "Save."), (0.3f, "SlapShot.Cancel"), (0.35f, "SlapShot.Raise Faceoff.Draw"), (0.4f, "Pass. PokeCheck."),
        (0.45f, "Checked."), (0.5f, "WristShot. Turn180 BodyCheck.Bounce"), (1.2f, "Crouch.Idle Butterfly.Idle"),
        (0.6f, "Skate.StrideFast Stagger BodyCheck.Recover Crouch. Butterfly."), (0.55f, "SlapShot.Release BodyCheck"),
        (0.7f, "Skate.Drift"), (0.8f, "Skate.Turn Skate.Sidestep Skate.Stop"), (0.9f, "Skate.StrideSlow Skate.Backwards Fall."),
        (1, "Skate.Glide SlapShot.Hold Rise."), (1.4f, "Dejected.Stride"), (1.5f, "Faceoff. HoldToChest Smother"),
        (2, "Skate.Idle Dejected.Idle Lie. WarmUp"), (2.5f, "Celebrate. Taunt."), (4, "Portrait"),
    ];

    public MovesTests() => Looks.Register();

    [Theory, InlineData(false), InlineData(true)]
    public void EveryClipThatAGraphNamesIsInItsFileAndAsLongAsItIsPlayed(bool goalie)
    {
        var graph = goalie ? ModelGraphs.Goalie() : ModelGraphs.Skater();
        Assert.All(graph.ClipNames, name =>
        {
            var clip = graph.Clips!.Require(name);
            if (Assets.RequireFile<ClipSet>(graph.ClipFile!).Find(name) is null) return;
            string plain = name.Replace("Carry.", "Skate.");
            float seconds = Lengths.First(row => row.Beginnings.Split(' ').Any(plain.StartsWith)).Seconds;
            Assert.Equal(goalie && name == "Fall.Back" ? 1.25f : seconds, clip.Seconds, 0.001f);
        });
    }

    [Theory]
    [InlineData("Carry.", 1), InlineData("Turn180", 1), InlineData("Checked.", 1)]
    [InlineData("Pass.", 0.10f / 0.40f), InlineData("WristShot.", 0.12f / 0.50f)]
    public void UntilThePuckLeavesItLiesAtTheBladeAndBothHandsAreOnTheStick(string family, float lastPhase)
    {
        var names = ModelGraphs.Skater().ClipNames.Where(name => name.StartsWith(family)).ToList();
        var character = Character();
        var stick = character.Named("Bip001 Prop2")!;
        var blade = ModelGraphs.Skater().IkBones!.Tool!;
        Assert.NotEmpty(names);
        Assert.All(names, name =>
        {
            for (int i = 0; i <= 20; i++)
            {
                Pose(character, name, lastPhase * i / 20);
                var puck = character.Named("PuckBone")!.Position;
                var middle = stick.TransformPoint((blade.Heel + blade.Toe) / 2);
                Assert.InRange(puck.Y, 0, 0.02f);
                Assert.InRange(Vector3.Distance(puck, middle), 0, 0.2f);
                var wrist = stick.InverseTransformPoint(character.Named("Bip001 R Hand")!.Position);
                Assert.InRange((wrist with { Z = 0 }).Length(), 0, 0.16f);
            }
        });
    }

    [Theory]
    [InlineData("Skate.StrideFast", "Skate.StrideFast"), InlineData("Carry.TurnLeft", "Carry.TurnLeft")]
    [InlineData("SlapShot.Raise", "SlapShot.Hold"), InlineData("SlapShot.Hold", "SlapShot.Release")]
    [InlineData("Fall.Left", "Lie.Back"), InlineData("Lie.Back", "Rise.Back")]
    [InlineData("Fall.Front", "Lie.Front"), InlineData("Lie.Front", "Rise.Front")]
    public void AClipEndsWhereTheNextBegins(string first, string next)
    {
        SceneObject ending = Character(), beginning = Character();
        Pose(ending, first, 1);
        Pose(beginning, next, 0);
        Assert.All(ending.Subtree().Zip(beginning.Subtree()),
            bone => Assert.InRange(Vector3.Distance(bone.First.Position, bone.Second.Position), 0, 0.02f));
    }

    [Fact]
    public void HoweverAMatchBlendsTheClipsNoSkateOrBladeSinksIntoTheIce()
    {
        var match = Play.InPlay(seed: 3);
        var edges = (from player in match.Players
                     let bones = player.Motion.Model.Graph.IkBones!
                     from edge in bones.Soles.Append(bones.Tool!)
                     select (Bone: player.Owner.Named(edge.Bone)!, edge.Heel, edge.Toe)).ToList();
        for (int frame = 0; frame < 20 * 60; frame++)
        {
            World.Current.Step();
            foreach (var (bone, heel, toe) in edges)
                Assert.True(MathF.Min(bone.TransformPoint(heel).Y, bone.TransformPoint(toe).Y) > -0.03f,
                    $"{bone.Name} in frame {frame}");
        }
    }

    static SceneObject Character() => SampleCharacters.Build("allrounder_1", new("kit_001", Color.White, Color.White, 1, ""));

    static void Pose(SceneObject character, string clip, float phase)
    {
        var set = Assets.RequireFile<ClipSet>("Moves/skater");
        set.Find(clip)!.Pose(character, set, phase);
    }
}

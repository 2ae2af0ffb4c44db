/*
 * Builds small characters out of source models and checks the skeleton, merged meshes, attachments
 * and spring bones that result. Source and AddPiece make a five-bone model with one-vertex pieces,
 * a CharacterDefinition names what to take from it, and Build turns that into objects under the
 * target. Tests that need living components spawn the target afterwards. All bones sit at the
 * origin, so any offset in a result comes from the test itself.
 */
using static ZazovaZido.CharacterAttachmentBone;

namespace Blueline.Tests;

public class CharacterBuildingTests : WorldTest
{
    readonly SceneObject target = New("Target", new LodGroup());

    [Fact]
    public void PiecesOfSeveralModelsFollowOneSkeletonMergedByName()
    {
        SceneObject body = Source(), hat = Source();
        AddPiece(body, "Chest", "Spine");
        AddPiece(body, "Face", "Head", "Spine");
        // Not named in the definition below; it has to be found by its suffix as the coarser level
        // of Chest.
        AddPiece(body, "Chest_LOD1", "Spine");
        AddPiece(hat, "Brim", "Head");
        var definition = new CharacterDefinition();
        // One extra hangs on a bone that a mesh uses, the other on a bone that nothing needs.
        definition.ExtraObjects.AddRange(hat.Named("Head")!.Add(New("Feather")), hat.Named("Hand")!.Add(New("Ring")));
        definition.AddSubDefinition("Skin", body, ["Chest", "Face"], [new()], null);
        definition.AddSubDefinition("Hat", hat, ["Brim"], [new(), null], null);
        // Two levels, which become Skin and Skin_LOD1.
        Build(definition, [0.5f, 0]);

        // No mesh uses the hips, but they lie between; nothing needs the hand.
        var head = target.Child("Top/Hips/Spine/Head")!;
        Assert.Null(target.Named("Hand"));
        // With the hand left out, the ring falls back to the target itself.
        Assert.Equal((head, target), (target.Named("Feather")!.Parent, target.Named("Ring")!.Parent));

        SkinnedMeshRenderer skin = Part("Skin"), coarse = Part("Skin_LOD1");
        // Both pieces use the spine, yet it is listed once. Face, which had the head first, needs
        // its bone indices rewritten.
        Assert.Equal([head.Parent!, head], skin.Bones);
        Assert.Equal([head], Part("Hat").Bones);
        Assert.Empty(Part("Hat").SharedMaterials);
        // The levels must meet without a gap, and the coarsest has no far limit.
        Assert.Equal((skin.MaxDistance, float.PositiveInfinity), (coarse.MinDistance, coarse.MaxDistance));

        head.LocalPosition = Vector3.UnitY * 5;
        // Chest's vertex stays with the spine at 0 and Face's follows the head to 5. Had Face kept
        // its old index 0, it would hang on the spine and give 0 as well.
        Assert.Equal([0, 5], skin.Bake().Vertices.ToArray().Select(vertex => vertex.Position.Y));
    }

    [Fact]
    public void ABoneThatTheTargetBringsIsUsedAndARigidPartIsCopied()
    {
        var source = Source().With(New("Board", new MeshRenderer(Mesh.Quad, new Material())));
        AddPiece(source, "Face", "Head");
        // Lies directly under the target at first; building must move it to its place below the
        // hips and not make a second spine.
        var own = target.Add(New("Spine"));
        var definition = new CharacterDefinition();
        definition.AddSubDefinition("Skin", source, ["Face"], [new()], null);
        definition.AddSubDefinition("Shield", source, ["Board"], [new()], null);
        Build(definition, [0], targetBones: ["Spine"]);

        Assert.Same(own, target.Child("Top/Hips/Spine"));
        Assert.Same(Mesh.Quad, target.Child("Shield")!.Get<MeshRenderer>()!.Mesh);
    }

    [Fact]
    public void AttachmentsTakeTurnsOnTheirBonesAndKeepOutOfTheBody()
    {
        var source = Source().With(new CharacterAttachmentRoot());
        AddPiece(source, "Face", "Head");
        // The two bones that accept the tag are counted in order: 0 is the head, 1 the hand.
        source.Named("Head")!.With(new CharacterAttachmentBone { TagFilter = "Toy" }, new SpringBoneCollider());
        source.Named("Hand")!.Add(new CharacterAttachmentBone { TagFilter = "Toy" });
        var tassel = New("Tassel", new CharacterAttachment { ColliderBoneNames = ["Head"] }, New("Tip")).Tagged("Toy");
        // The chain's root is the tassel itself, so a copy's root must point to the copy, which is
        // checked below.
        tassel.Add(new SpringBones { Root = tassel });
        Assets.Add("Tassel", () => tassel);
        var definition = new CharacterDefinition();
        definition.AddSubDefinition("Skin", source, ["Face"], [new()], null);
        definition.AddAttachmentDefinition("First", "Tassel", boneVariantIndex: 1);
        // Face needs the head alone; the hand is built because the attachment asks for it.
        Build(definition, [0]);
        var root = World.Spawn(target).Get<CharacterAttachmentRoot>()!;

        var first = root.GetAttachment<CharacterAttachment>("Toy", 1)!;
        var chain = first.Owner.Get<SpringBones>()!;
        Assert.Equal(("First", "Hand", first.Owner), (first.Owner.Name, first.Owner.Parent!.Name, chain.Root));
        // The collider is found by bone name on the built head, not on the source model.
        Assert.Same(target.Named("Head"), Assert.Single(chain.Colliders).Owner);
        // There are two matching bones, so index 2 does not exist.
        Assert.Equal(AttachAvailability.NotValid, root.GetAttachAvailability(first, 2));

        // The hand is taken, so the newcomer replaces the first tassel, which is destroyed and
        // gives up its colliders.
        var second = root.Attach("Tassel", 1)!;
        Assert.True(first.Owner.IsDestroyed);
        Assert.Empty(chain.Colliders);

        // Moves this very object and makes no copy, which frees the hand.
        root.Attach(second.Get<CharacterAttachment>(), 0, instantiate: false);
        Assert.Equal(("Head", true), (second.Parent!.Name, second.ActiveInHierarchy));
        Assert.Equal(AttachAvailability.Empty, root.GetAttachAvailability(second.Get<CharacterAttachment>(), 1));

        root.DetachAll();
        // An object that was handed over is let go, inactive and without a parent, but not
        // destroyed.
        Assert.Equal((false, false, null), (second.IsDestroyed, second.ActiveSelf, second.Parent));
    }

    [Fact]
    public void AChainOfTheBodyTakesTheFirstColliderOfEachName()
    {
        var source = Source();
        AddPiece(source, "Face", "Head", "Hand");
        // Two colliders on one bone; the radius tells which was taken.
        source.Named("Head")!.With(new SpringBoneCollider { Radius = 1 }, new SpringBoneCollider { Radius = 2 });
        var spine = source.Named("Spine")!;
        spine.With(new SpringBones { Root = spine },
            new CharacterSpringBoneRoot { RootBoneName = "Top", ColliderBoneNames = ["Head", "Tail"] });
        var definition = new CharacterDefinition();
        definition.AddSubDefinition("Skin", source, ["Face"], [new()], null);
        Build(definition, [0]);
        World.Spawn(target);
        // The chain's colliders are looked at only after the spawned target has run.
        Frames();

        var ball = Assert.Single(target.Below<SpringBones>()!.Colliders);
        Assert.Equal((target.Named("Head"), 1), (ball.Owner, ball.Radius));
    }

    [Fact]
    public void ATemplateBringsItsDependenciesInOrderAndServesForWhatIsMissing()
    {
        // Hides the Part method of the class within this test. The key's value is the length of
        // the name, which shows whose value wins.
        static PlayerMeshTemplate Part(string name, params PlayerMeshTemplate[] others) => new()
        {
            TemplateType = name, PrefabName = "Nothing", TemplateDependencies = others,
            ExtraKeyValues = { ["Key"] = name.Length },
        };
        var top = Part("Skin", Part("Kit", Part("Belt")), Part("Pad"));
        var master = new PlayerMeshTemplateMaster();
        master.Collection[ClassType.Trickster] = new() { ["Elf"] = new(() => new(top)) };
        // Neither this type nor this sex is in the collection, so its one template has to serve.
        var stranger = new PlayerData { Appearance = { PlayerType = "Troll", PlayerSex = PlayerAppearance.Sex.Female } };

        Assert.Same(top, master.GetMeshTemplate(stranger));
        // Depth first, a template before its dependencies: Belt comes with Kit, ahead of Pad.
        Assert.Equal(["Skin", "Kit", "Belt", "Pad"], top.GenerateCharacterDefinition().SubDefinitions.Select(part => part.Name));
        // 4 is the length of Skin, the top template's own value; Kit and Pad hold 3.
        Assert.Equal((true, 4), (top.TryGetKeyValue("Key", out float value), value));
    }

    static SceneObject Source() => New("Model", New("Top", New("Hips", New("Spine", New("Head"), New("Hand")))));

    /// <summary>One vertex, which follows the first of its bones.</summary>
    static void AddPiece(SceneObject source, string name, params string[] bones)
    {
        // The full share of 255 goes to bone 0. Identity bind poses fit because the bones rest at
        // the origin.
        var mesh = new Mesh { Weights = [new(Bones: 0, Shares: 255)], BindPoses = [.. bones.Select(_ => Matrix4x4.Identity)] };
        mesh.Add(new(Vector3.Zero, Vector2.Zero, Color.White));
        source.Add(New(name, new SkinnedMeshRenderer { Mesh = mesh, Bones = [.. bones.Select(bone => source.Named(bone)!)] }));
    }

    SkinnedMeshRenderer Part(string name) => target.Child(name)!.Get<SkinnedMeshRenderer>()!;

    void Build(CharacterDefinition definition, float[] levels, string[]? targetBones = null)
    {
        // Bones for attachments must be collected before the skeleton is built, since bones that
        // no mesh uses are left out. The skeleton then goes to BuildCharacter, which needs the
        // same definition and levels.
        List<string> forced = [];
        CharacterBuilding.GetAttachmentRequiredBones(definition, forced);
        var skeleton = CharacterBuilding.BuildBones(target, definition, levels, forced, targetBones ?? [], useLODNames: false);
        CharacterBuilding.BuildCharacter(target, definition, levels, skeleton, [], useMeshPool: true, useLODNames: false);
    }
}

using System.Text.Json.Nodes;

namespace Blueline.Tests;

public class CharacterTests : WorldTest
{
    static readonly CharacterDress Blue = new("kit_001", Color.Hex("#1E6BFF"), Color.Hex("#FFC72C"), 17, "Lindqvist");

    public CharacterTests() => Content.Looks.Register();

    public static TheoryData<string> Looks =>
        [.. from body in new[] { "allrounder", "bruiser", "trickster", "goalie" }
            from n in Enumerable.Range(1, 4)
            select $"{body}_{n}",
            .. CastNames];

    public static TheoryData<string> Cast => [.. CastNames];

    static IEnumerable<string> CastNames =>
        JsonNode.Parse(File.ReadAllText(Path.Combine(Assets.ContentFolder, "tables", "Cast.json")))!.AsArray()
            .Select(character => (string)character!["uniqueName"]!);

    [Theory, MemberData(nameof(Looks))]
    public void EveryCharacterHasTheBonesAndMaterialsThatCodeAsksFor(string look)
    {
        var character = SampleCharacters.Build(look, Blue);
        void Check(bool holds, string what) => Assert.True(holds, $"Models/Characters/{look}.glb lacks {what}.");
        static string Path(string bones) => "Bip001/" + string.Join('/', bones.Split(',').Select(bone => "Bip001 " + bone));
        const string Chest = "Pelvis,Spine,Spine1,Spine2";
        static string Hand(char s) => Path($"{Chest},{s} Clavicle,{s} UpperArm,{s} Forearm,{s} Hand");
        static string Foot(char s) => Path($"Pelvis,{s} Thigh,{s} Calf,{s} Foot");

        string stick = Hand(Content.Looks.IsGoalie(look) ? 'R' : 'L') + "/Bip001 Prop2/Stick";
        foreach (string path in new[] { Path(Chest + ",Neck,Head"), Hand('L'), Hand('R'), Foot('L'), Foot('R'), stick })
            Check(character.Child(path) is not null, path);
        Check(character.Children[0] is { Name: "Bip001", Children: [{ Name: "Bip001 Pelvis" }, { Name: "PuckBone" }] },
            "Bip001 as first child, with the pelvis and then PuckBone below it");
        Check(character.Child(Hand('L'))!.Position.X < 0, "its left hand on the left");
        foreach (var (part, material) in new[] { ("Skin", "Skin_" + look), ("Kit", "Kit"), ("Pad", "Pad"), ("Stick", "Pad") })
            Check(character.Named(part)?.Get<Renderer>()?.SharedMaterial.Name.Split(':')[0] == material,
                $"{part} with the material {material}");

        // One clip library serves all, so all must stand on the same joints.
        foreach (var bone in SampleCharacters.Build("allrounder_1", Blue).Child("Bip001")!.Subtree())
            if (bone.Name is not ("Bip001 Prop2" or "Stick" or "Stick_LOD1"))
                Check(character.Named(bone.Name)?.Matrix == bone.Matrix, $"the common rest pose of {bone.Name}");
    }

    [Theory, MemberData(nameof(Looks))]
    public void NearAndFarTheWholeCharacterIsDrawnWithinItsTriangles(string look)
    {
        var renderers = SampleCharacters.Build(look, Blue).AllBelow<MeshRenderer>(includeInactive: true)
            .FindAll(renderer => renderer.Mesh!.Indices.Length > 0);
        var (nearest, farthest) = Content.Looks.IsOfTheCast(look) ? (10500, 850) : (9000, 600);
        foreach (var (distance, parts, most) in new[] { (3, 4, nearest), (45, 4, 2400), (90, 2, farthest) })
        {
            var drawn = renderers.FindAll(renderer => renderer.MinDistance <= distance && distance < renderer.MaxDistance);
            Assert.Equal(parts, drawn.Count(renderer => renderer.SharedMaterial.Blend == Blend.Opaque));
            Assert.InRange(drawn.Sum(renderer => renderer.Mesh!.Indices.Length / 3), 1, most);
        }
    }

    [Theory, MemberData(nameof(Cast))]
    public void EveryCharacterOfTheCastHasAGoldSkinAndAllPortraits(string name)
    {
        string portrait = "Sprites/" + PlayerCollectionController.PortraitName(name);
        string[] pictures = [$"Textures/Characters/{name}_Gold", portrait, portrait + "_Gold", portrait + "_Kit"];
        Assert.All(pictures, picture => Assert.NotNull(Assets.LoadFile<Texture>(picture)));
    }

    [Fact]
    public void EveryPlayerOfAMatchWearsHisTeamsCrest() => Assert.All(Play.InPlay().Players, player =>
        Assert.EndsWith(player.team.teamData.Abbreviation,
            player.Owner.Named("Kit")!.Get<Renderer>()!.SharedMaterial.GetTexture("_CrestTex")!.Name));
}

/*
 * Turns a look's file into a scene object. Read instantiates the file, scales its root bone, then
 * goes through the notes and gives each bone named there a spring chain, a ball collider or an
 * attachment tag. AddChain and Ball read the JSON of the first two.
 */
using System.Text.Json.Nodes;

namespace Blueline.Content;

/// <summary>Reads a look's file as the model that characters are cut from, with the components that its bones ask for.</summary>
static class SourceModels
{
    public static SceneObject Read(string look, float size)
    {
        var file = Looks.FileOf(look);
        var source = file.Instantiate().With(new CharacterAttachmentRoot());
        source.Child(PlayerBones.Root)!.Scaled(size);
        // The three checks are independent, so one bone may get several components. Each name must
        // match a bone in the instantiated file.
        foreach (var (name, notes) in file.Notes)
        {
            var bone = source.Named(name)!;
            if (notes["spring"] is { } spring) AddChain(bone, spring);
            if (notes["ball"] is { } ball) bone.Add(Ball(ball));
            if (notes["attach"] is { } tag) bone.Add(new CharacterAttachmentBone { TagFilter = (string)tag! });
        }
        return source;
    }

    static void AddChain(SceneObject bone, JsonNode spring)
    {
        var chain = bone.Add(new SpringBones { Root = bone });
        // A number the note leaves out keeps the component's own default.
        chain.Damping = (float?)spring["damping"] ?? chain.Damping;
        chain.Elasticity = (float?)spring["elasticity"] ?? chain.Elasticity;
        if (spring["colliders"] is JsonArray names)
            bone.Add(new CharacterSpringBoneRoot
            {
                RootBoneName = PlayerBones.Root, ColliderBoneNames = [.. names.GetValues<string>()],
            });
    }

    static SpringBoneCollider Ball(JsonNode ball)
    {
        // The centre is taken only from an array of exactly three values, none null.
        var collider = new SpringBoneCollider();
        collider.Radius = (float?)ball["radius"] ?? collider.Radius;

        // The file's x runs the other way.
        if (ball["centre"] is JsonArray and [{ } x, { } y, { } z]) collider.Center = new(-(float)x, (float)y, (float)z);
        return collider;
    }
}

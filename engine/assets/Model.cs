/*
 * Loads a .glb file once into plain records and builds any number of scene trees from them. Read
 * goes through the constructor, where ReadNode takes over each node's pose, children, bones and
 * mesh; Instantiate later makes scene objects of these, and MeshOf and Notes look things up in the
 * same list. Nodes refer to each other by their index in the file, so the order of the list must
 * not change. Mirroring touches positions, normals, rotations, bind poses and the order of
 * triangle corners, and these have to stay in step.
 */
using System.Text.Json.Nodes;
using Gltf = SharpGLTF.Schema2;

namespace Blueline.Engine;

/// <summary>
/// The node tree and meshes of a .glb file. The file is right-handed and the world is not, so x is mirrored on reading.
/// </summary>
public sealed class Model : IFileAsset<Model>
{
    /// <summary>
    /// Children and Bones are indices into nodes. Bones is empty for a node without a skin.
    /// </summary>
    sealed record Node(string Name, Vector3 Position, Quaternion Rotation, Vector3 Scale, int[] Children, Shape? Shape,
        int[] Bones, JsonObject? Extras);

    /// <summary>
    /// Materials has one name for each part of the mesh, in the same order.
    /// </summary>
    sealed record Shape(Mesh Mesh, string[] Materials);

    readonly Node[] nodes;
    readonly int[] roots;

    Model(string name, Gltf.ModelRoot file)
    {
        Name = name;
        // LogicalNodes comes in the order of LogicalIndex, which is why the indices kept in
        // children, bones and roots fit this array.
        nodes = [.. file.LogicalNodes.Select(ReadNode)];
        roots = [.. file.DefaultScene.VisualChildren.Select(node => node.LogicalIndex)];
    }

    public static string[] Extensions => [".glb"];

    public string Name { get; }

    /// <summary>What the file's maker has noted on its nodes, beside what the format knows.</summary>
    public IEnumerable<(string Node, JsonObject Extras)> Notes =>
        nodes.Where(node => node.Extras is not null).Select(node => (node.Name, node.Extras!));

    public static Model Read(string name, string path) =>
        new(name, Gltf.ModelRoot.Load(path, SharpGLTF.Validation.ValidationMode.Skip));

    /// <summary>The mesh of the node of that name.</summary>
    public Mesh MeshOf(string node) =>
        Array.Find(nodes, candidate => candidate.Name == node)?.Shape?.Mesh
        ?? throw new ContentException($"The file content/assets/{Name}.glb has no mesh \"{node}\".");

    /// <summary>
    /// A dormant copy of the tree, with a renderer on each node that has a mesh. The file only names its materials:
    /// <paramref name="materialNamed"/> gives them, else they are plain. Several roots get a common one.
    /// </summary>
    public SceneObject Instantiate(Func<string, Material>? materialNamed = null)
    {
        materialNamed ??= name => new() { Name = name };
        // The copies must all exist before any is linked, since a child or a bone may stand later
        // in the list than the node that names it.
        var copies = Array.ConvertAll(nodes, node =>
            new SceneObject(node.Name) { LocalPosition = node.Position, LocalRotation = node.Rotation, LocalScale = node.Scale });
        foreach (var (node, copy) in nodes.Zip(copies))
        {
            foreach (int child in node.Children) copy.Add(copies[child]);
            if (node.Shape is not { } shape) continue;
            var renderer = node.Bones is []
                ? new MeshRenderer()
                : new SkinnedMeshRenderer { Bones = Array.ConvertAll(node.Bones, bone => copies[bone]) };
            // Copies share the mesh, so a change to it shows in every tree made from this model.
            renderer.Mesh = shape.Mesh;
            renderer.SharedMaterials = [.. shape.Materials.Select(materialNamed)];
            copy.Add(renderer);
        }
        // The common root is named after the last part of the path: "props/crate" gives "crate".
        return roots is [var only] ? copies[only] : Building.New(Path.GetFileName(Name), [.. roots.Select(root => copies[root])]);
    }

    static Node ReadNode(Gltf.Node node)
    {
        var pose = node.LocalTransform.GetDecomposed();
        var turn = pose.Rotation;
        // A part without a material gets an empty name, so that the names still line up with the
        // parts.
        var shape = node.Mesh is null ? null : new Shape(
            ReadMesh(node.Mesh, node.Skin), [.. node.Mesh.Primitives.Select(part => part.Material?.Name ?? "")]);
        // Mirroring x keeps turns about the x axis and reverses those about y and z, hence the two
        // signs; scale is not affected. Extras that are no JSON object become null and don't
        // appear in Notes.
        return new(node.Name ?? "", Mirrored(pose.Translation), new(turn.X, -turn.Y, -turn.Z, turn.W), pose.Scale,
            [.. node.VisualChildren.Select(child => child.LogicalIndex)], shape,
            [.. node.Skin?.Joints.Select(joint => joint.LogicalIndex) ?? []], node.Extras as JsonObject);
    }

    static Mesh ReadMesh(Gltf.Mesh source, Gltf.Skin? skin)
    {
        var mesh = new Mesh(source.Name ?? "");
        foreach (var part in source.Primitives)
        {
            if (part.LogicalIndex > 0) mesh.BeginPart();
            ReadPart(part, mesh);
        }
        if (skin is null) return mesh;
        var mirror = Matrix4x4.CreateScale(-1, 1, 1);
        // Mirroring on both sides takes a point back to the file's space, applies the file's
        // matrix and returns it to the world's. The order is that of the skin's joints, which
        // Bones shares.
        mesh.BindPoses = [.. skin.InverseBindMatrices.Select(unbind => mirror * unbind * mirror)];
        // Weights are matched to vertices by position only, so the parts must be read in the same
        // order as above.
        mesh.Weights = [.. source.Primitives.SelectMany(ReadWeights)];
        return mesh;
    }

    static void ReadPart(Gltf.MeshPrimitive part, Mesh mesh)
    {
        var positions = part.GetVertexAccessor("POSITION").AsVector3Array();
        var normals = part.GetVertexAccessor("NORMAL")?.AsVector3Array();
        var uvs = part.GetVertexAccessor("TEXCOORD_0")?.AsVector2Array();
        var colors = part.GetVertexAccessor("COLOR_0")?.AsColorArray();
        // Indices in the file start at 0 for each part, but the parts share one list of vertices.
        // After a part with 24 vertices, the triangle 0, 1, 2 becomes 24, 26, 25.
        int first = mesh.Vertices.Length;
        for (int i = 0; i < positions.Count; i++)
            mesh.Add(new(Mirrored(positions[i]), Mirrored(normals?[i] ?? Vector3.UnitY), uvs?[i] ?? default,
                Color.From(colors?[i] ?? Vector4.One)));
        // Mirroring turns a triangle's winding round, so two corners are swapped to keep its front
        // in front.
        foreach (var (a, b, c) in part.GetTriangleIndices()) mesh.AddTriangle(first + a, first + c, first + b);
    }

    /// <summary>
    /// Bone numbers are divided by 255 to lie between 0 and 1 like the shares, as both go through
    /// the same Pack: bone 51 becomes 0.2.
    /// </summary>
    static IEnumerable<BoneWeights> ReadWeights(Gltf.MeshPrimitive part) =>
        part.GetVertexAccessor("JOINTS_0").AsVector4Array().Zip(part.GetVertexAccessor("WEIGHTS_0").AsVector4Array(),
            (bones, shares) => new BoneWeights(Vertex.Pack(bones / 255), Vertex.Pack(shares)));

    static Vector3 Mirrored(Vector3 v) => v with { X = -v.X };
}

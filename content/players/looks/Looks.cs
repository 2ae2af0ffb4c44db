namespace Blueline.Content;

/// <summary>
/// Every file that art/characters makes is a look, under the file's name: its source model, its materials and its templates.
/// </summary>
public static class Looks
{
    public const string Visor = "Visor";

    const string Folder = "Models/Characters", Goalie = "goalie";

    /// <summary>The cast, whose names begin with a capital, and the club players.</summary>
    public static string[] All => Assets.Require<string[]>("Looks");

    public static PlayerMeshTemplateMaster Skaters => Assets.Require<PlayerMeshTemplateMaster>("SkaterLooks");
    public static PlayerMeshTemplateMaster Goalies => Assets.Require<PlayerMeshTemplateMaster>("GoalieLooks");

    public static bool IsOfTheCast(string look) => char.IsUpper(look[0]);
    public static bool IsGoalie(string look) => look.StartsWith(Goalie, StringComparison.OrdinalIgnoreCase);

    public static void Register()
    {
        Assets.Add("Looks", ListFiles);
        Assets.Add("SkaterLooks", () => Master([.. All.Where(look => !IsGoalie(look))], Enum.GetValues<ClassType>()));
        Assets.Add("GoalieLooks", () => Master([.. All.Where(IsGoalie)], [ClassType.AllRounder]));
        CharacterMaterials.Register();
    }

    /// <summary>Reads these looks' files on another thread, so that building them later holds up no frame.</summary>
    public static void ReadAhead(string[] looks) => Task.Run(() =>
    {
        // A file's fault is kept with its name, and reported when the character is built.
        foreach (string look in looks) Assets.LoadFile<Model>($"{Folder}/{look}");
    });

    internal static Model FileOf(string look) => Assets.RequireFile<Model>($"{Folder}/{look}");

    /// <summary>A club player comes first: he stands in for a look that is unknown.</summary>
    static string[] ListFiles() =>
    [
        .. Directory.GetFiles(Path.Combine(Assets.ContentFolder, "assets", Folder), "*.glb")
            .Select(file => Path.GetFileNameWithoutExtension(file))
            .OrderBy(IsOfTheCast).ThenBy(look => look, StringComparer.Ordinal),
    ];

    static PlayerMeshTemplateMaster Master(string[] looks, ClassType[] classes)
    {
        var master = new PlayerMeshTemplateMaster();
        foreach (var build in classes)
        {
            master.Collection[build] = [];

            // A look is a man's or a woman's by itself, so its one template serves for both.
            foreach (string look in looks) master.Collection[build][look] = new(() => new(Template(look, build)));
        }
        return master;
    }

    static PlayerMeshTemplate Template(string look, ClassType build)
    {
        string prefab = $"Characters/{build}/{look}";
        var source = SourceModels.Read(look, SizeOf(build));
        Assets.Add(prefab, () => source);

        var skin = Part(CharacterSubDefinition.Skin, CharacterMaterials.RegisterSkin(look));
        skin.Name = look;
        skin.RequiredExtraObjects = [PlayerGenerator.StickName];
        skin.TemplateDependencies =
        [
            .. ((string[])[CharacterSubDefinition.Kit, CharacterSubDefinition.Pad, Visor])
                .Select(part => Part(part, part)).Where(part => part.RequiredMeshes is not []),
        ];
        return skin;

        // A mesh belongs to the part whose material it names.
        PlayerMeshTemplate Part(string part, string material) => new()
        {
            TemplateType = part,
            PrefabName = prefab,
            RequiredMaterialNames = [PlayerGenerator.MaterialsFolder + material],
            RequiredMeshes =
            [
                .. source.AllBelow<SkinnedMeshRenderer>()
                    .Where(mesh => mesh.SharedMaterial.Name.StartsWith(part, StringComparison.Ordinal))
                    .Select(mesh => mesh.Owner.Name).Where(name => !name.Contains("_LOD")),
            ],
        };
    }

    static float SizeOf(ClassType build) => build switch { ClassType.Bruiser => 1.06f, ClassType.Trickster => 0.95f, _ => 1 };
}

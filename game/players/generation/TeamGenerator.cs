namespace ZazovaZido;

/// <summary>Makes the team object of one side, still without players, and the materials that they will all wear.</summary>
public sealed class TeamGenerator : Component
{
    public const string CrestTexture = "_CrestTex", HasCrest = "_HasCrest";

    const float Saturation = 2;

    public required Template TeamPrefab;

    /// <summary>Each kit material has the pad material of its index.</summary>
    public Material[] NonColourisedKitBaseMaterials = [], NonColourisedPadBaseMaterials = [];
    public Material[] ColourisedKitBaseMaterials = [], ColourisedPadBaseMaterials = [];
    public bool ForceColourisedKits;

    /// <summary>Without a font the shirts bear no numbers and no names.</summary>
    public Font? OverlayFont;
    public int OverlayTextureSize = KitOverlay.kReferenceSize, OverlayNamePadding = 4;

    /// <summary>Builds those who only sit on the team's bench, in its kit material.</summary>
    public Func<Material, SceneObject>? BuildSubstitutes;

    readonly List<Material> materials = [];

    /// <summary>What it holds in the store.</summary>
    readonly List<string> overlays = [];

    /// <summary>It lies dormant and inactive until a match has given it its players.</summary>
    public Team? GeneratedTeam { get; private set; }
    public Material[] GeneratedKitMaterials { get; private set; } = [];
    public Material[] GeneratedPadMaterials { get; private set; } = [];

    public IEnumerator<Wait> GenerateTeam(
        TeamData teamData, TeamDifficultySettings? teamDifficultySettings, bool isHuman, int score, KitData kitData)
    {
        var team = TeamPrefab.Build().Get<Team>()!;
        team.Owner.Name = teamData.TeamName;

        // Both sides may have chosen the same team or difficulty: each needs its own, or they would wear one kit.
        team.teamData = teamData.Copy();
        team.teamData.ActiveKit = kitData;
        if (teamDifficultySettings is not null) team.teamDifficultySettings = teamDifficultySettings.Copy();
        team.humanControl = isHuman;
        team.score = score;
        GeneratedTeam = team;

        GenerateKitMaterials(team.teamData, kitData);
        if (BuildSubstitutes is not null) team.Owner.Add(BuildSubstitutes(GeneratedKitMaterials[0]));
        yield return Wait.NextFrame;
    }

    /// <summary>The materials alone, at once.</summary>
    public void GenerateKitMaterials(TeamData teamData, KitData kit)
    {
        bool colourise = (kit.TextureIsColourised || ForceColourisedKits) && ColourisedKitBaseMaterials is not [];
        var kitBases = colourise ? ColourisedKitBaseMaterials : NonColourisedKitBaseMaterials;
        var padBases = colourise ? ColourisedPadBaseMaterials : NonColourisedPadBaseMaterials;
        GeneratedKitMaterials = [.. kitBases.Select(material => TeamCopy(material, "Kit"))];
        GeneratedPadMaterials = [.. padBases.Select(material => TeamCopy(material, "Pad"))];
        foreach (var shirt in GeneratedKitMaterials) Pattern(shirt, kit);
        GenerateOverlayTexture(teamData, kit);

        Material TeamCopy(Material original, string use)
        {
            var copy = original.Copy();
            copy.Name = $"{original.Name}:{teamData.TeamName} ({use})";
            if (colourise) Colourise(copy, kit);
            materials.Add(copy);
            return copy;
        }
    }

    /// <summary>Materials in place of all former ones. An overlay that the new team bears too is not painted again.</summary>
    public void Redress(TeamData team, KitData kit)
    {
        string[] former = [.. overlays];
        overlays.Clear();
        DestroyObjects();
        GenerateKitMaterials(team, kit);
        foreach (string overlay in former) KitOverlayStore.Current.LetGo(overlay);
    }

    /// <summary>Lets go of the materials and overlays of all teams that were made so far.</summary>
    public void DestroyObjects()
    {
        foreach (var material in materials) material.Clear();
        foreach (string overlay in overlays) KitOverlayStore.Current.LetGo(overlay);
        materials.Clear();
        overlays.Clear();
        GeneratedTeam = null;
    }

    protected override void Destroyed() => DestroyObjects();

    internal static void Colourise(Material material, Color first, Color second) =>
        material.With("_ColorSwapG", first).With("_ColorSwapR", second).With("_SecondaryColor", first).With("_MainColor", second);

    static void Colourise(Material material, KitData kit) =>
        Colourise(material, kit.BaseColour.GetSaturatedColor(Saturation), kit.SecondColour.GetSaturatedColor(Saturation));

    static void Pattern(Material shirt, KitData kit)
    {
        if (kit.KitTextureName != "") shirt.MainTexture = Assets.RequireFile<Texture>("Kits/" + kit.KitTextureName);
        if (kit.CrestName != "") shirt.With(CrestTexture, Assets.RequireFile<Texture>(kit.CrestName)).With(HasCrest, 1);
    }

    void GenerateOverlayTexture(TeamData teamData, KitData kit)
    {
        if (OverlayFont is null) return;
        var overlay = new KitOverlay(OverlayTextureSize, OverlayNamePadding, OverlayFont, [.. teamData.PlayerData]);
        var ink = kit.GetNumberColour();
        string letters = string.Join('|', teamData.PlayerData.Select(player => $"{player?.ShirtNumber} {player?.LastName}"));
        string content = $"{OverlayTextureSize} {OverlayNamePadding} {ink} {letters}";
        overlays.Add(content);
        var texture = KitOverlayStore.Current.Take(content, () => overlay.ToTexture($"{teamData.Name}:Overlay", ink));
        foreach (var shirt in GeneratedKitMaterials)
            shirt.With(KitData.kOverlayTexture, texture).With(KitOverlay.GridProperty, overlay.Grid);
    }
}

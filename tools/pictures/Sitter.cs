namespace Blueline.Pictures;

/// <summary>One of the cast, who stands at the origin and holds still for a picture until he is disposed of.</summary>
public sealed class Sitter : IDisposable
{
    /// <summary>Their numbers and names give way to the sitter's own.</summary>
    public static readonly CharacterDress
        Home = new("kit_001", Palette.Blue, Palette.Gold, 0, "", "Sprites/Crests/PBN"),
        Away = new("kit_002", Palette.Red, Palette.Night, 0, "", "Sprites/Crests/EMB"),
        Plain = new("kit_002", Palette.Blue, Palette.Navy, 0, "");

    readonly SceneObject model;
    readonly StateGraph moves;

    public Sitter(HockeyPlayerData character, CharacterDress? kit = null, bool gold = false)
    {
        var dress = (kit ?? Home) with { Number = character.ShirtNumber, Name = character.LastName };
        IsGoalie = Looks.IsGoalie(character.UniqueName);
        model = World.Spawn(SampleCharacters.Build(character.UniqueName, dress, gold));
        moves = IsGoalie ? ModelGraphs.Goalie() : ModelGraphs.Skater();
        foreach (var chain in model.AllBelow<SpringBones>()) chain.Enabled = false;
    }

    public bool IsGoalie { get; }
    public Vector3 Head => model.Named("Bip001 Head")!.Position;

    /// <summary>Low and from the front, so that it reaches a face under a brim.</summary>
    public static SceneObject FrontLight()
    {
        var light = new Light { Intensity = 0.6f, AmbientAbove = Color.Hex("#A09CB0"), AmbientBelow = Color.Hex("#988C98") };
        return New("Key light", light).Turned(12, 212, 0);
    }

    /// <summary>Takes the pose that a clip has after this share of its length.</summary>
    public void Pose(string clipName, float moment = 0)
    {
        var clips = moves.Clips!;
        var clip = clips.Find(clipName) ?? throw new ContentException($"There is no clip \"{clipName}\".");
        clip.Pose(model, clips, moment);
    }

    public void PutStickAway() => model.Named(PlayerGenerator.StickName)!.SetActive(false);
    public void Dispose() => model.DestroyNow();
}

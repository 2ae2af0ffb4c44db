using Blueline.Content;
using ZazovaZido;

namespace Blueline.Pictures;

/// <summary>One of the cast, who stands at the origin and holds still for a picture until he is disposed of.</summary>
public sealed class Sitter : IDisposable
{
    readonly SceneObject model;
    readonly StateGraph moves;

    public Sitter(HockeyPlayerData character, bool home = true, bool gold = false)
    {
        int number = character.ShirtNumber;
        CharacterDress dress = home
            ? new("kit_001", Palette.Blue, Palette.Gold, number, character.LastName, "Sprites/Crests/PBN")
            : new("kit_002", Palette.Red, Palette.Night, number, character.LastName, "Sprites/Crests/EMB");
        IsGoalie = Looks.IsGoalie(character.UniqueName);
        model = World.Spawn(SampleCharacters.Build(character.UniqueName, dress, gold));
        moves = IsGoalie ? ModelGraphs.Goalie() : ModelGraphs.Skater();
        foreach (var chain in model.AllBelow<SpringBones>()) chain.Enabled = false;
    }

    public bool IsGoalie { get; }
    public Vector3 Head => model.Named("Bip001 Head")!.Position;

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

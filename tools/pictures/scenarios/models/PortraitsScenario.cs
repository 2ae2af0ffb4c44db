namespace Blueline.Pictures;

/// <summary>Heads and shoulders, before black and before white, from which art/portraits cuts them out.</summary>
public sealed class PortraitsScenario : Scenario
{
    public override string About => "[name]...: the cast before black and white; use --size 768x768";

    public override void Play(Studio studio, string[] arguments) =>
        Cast(studio, arguments is [] ? CollectionContent.Cast.Players : arguments.Select(CollectionContent.Character));

    /// <summary>With room for the tallest hat; the picture's lower edge runs across the chest.</summary>
    static void Cast(Studio studio, IEnumerable<HockeyPlayerData> cast)
    {
        World.Spawn(Sitter.FrontLight());
        foreach (var character in cast)
            foreach (bool gold in (bool[])[false, true])
            {
                using var sitter = new Sitter(character, Sitter.Plain, gold);
                sitter.Pose("Portrait");
                sitter.PutStickAway();
                studio.Look(sitter.Head + new Vector3(1.2f, 0.4f, 4), sitter.Head + new Vector3(0, 0.5f, 0), 14.2f);
                Save(studio, PlayerCollectionController.PortraitName(character.UniqueName) + (gold ? "_Gold" : ""));
            }
    }

    static void Save(Studio studio, string name) =>
        studio.Save(name, Picture.Sheet([Before(studio, Color.Black), Before(studio, Color.White)], columns: 2));

    static Picture Before(Studio studio, Color background)
    {
        Camera.Main!.Background = background;
        return studio.Photograph();
    }
}

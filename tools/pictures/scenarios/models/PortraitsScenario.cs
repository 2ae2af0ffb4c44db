namespace Blueline.Pictures;

/// <summary>
/// Heads and shoulders, before black and before white, from which art/portraits cuts them out. Three more pictures tell what of
/// them has a team's colours: in a black kit, and with the one and the other colour lit up.
/// </summary>
public sealed class PortraitsScenario : Scenario
{
    static readonly Color[] Backgrounds = [Color.Black, Color.White], Black = [Color.Black];
    static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    static readonly CharacterDress[] Kits =
    [
        Sitter.Plain with { Base = Color.Black, Second = Color.Black },
        Sitter.Plain with { Base = Grey, Second = Color.Black },
        Sitter.Plain with { Base = Color.Black, Second = Grey },
    ];

    public override string About => "[name]...: the cast before black and white; use --size 768x768";

    public override void Play(Studio studio, string[] arguments)
    {
        World.Spawn(Sitter.FrontLight());
        var cast = arguments is [] ? CollectionContent.Cast.Players : arguments.Select(CollectionContent.Character);
        foreach (var character in cast)
        {
            string name = PlayerCollectionController.PortraitName(character.UniqueName);
            Save(name, [.. Sit(Sitter.Plain, Backgrounds), .. Kits.SelectMany(kit => Sit(kit, Black))]);
            Save(name + "_Gold", Sit(Sitter.Plain, Backgrounds, gold: true));

            Picture[] Sit(CharacterDress kit, Color[] backgrounds, bool gold = false) =>
                Photograph(studio, new(character, kit, gold), backgrounds);
        }

        void Save(string name, Picture[] pictures) => studio.Save(name, Picture.Sheet(pictures, pictures.Length));
    }

    /// <summary>With room for the tallest hat; the picture's lower edge runs across the chest.</summary>
    static Picture[] Photograph(Studio studio, Sitter sitter, Color[] backgrounds)
    {
        using var _ = sitter;
        sitter.Pose("Portrait");
        sitter.PutStickAway();
        studio.Look(sitter.Head + new Vector3(1.2f, 0.4f, 4), sitter.Head + new Vector3(0, 0.5f, 0), 14.2f);
        return [.. backgrounds.Select(Before)];

        Picture Before(Color background)
        {
            Camera.Main!.Background = background;
            return studio.Photograph();
        }
    }
}

namespace Blueline.Pictures;

/// <summary>The characters by themselves: the eight of a match, every body type from four sides, and all faces.</summary>
public sealed class CharactersScenario : Scenario
{
    static readonly CharacterDress Home = new("kit_001", Palette.Blue, Palette.Gold, 17, "Lindqvist", "Sprites/Crests/PBN");
    static readonly CharacterDress Away = new("kit_002", Palette.Red, Palette.Night, 4, "Okafor", "Sprites/Crests/EMB");
    static readonly string[] Bodies = ["allrounder", "bruiser", "trickster", "goalie"];

    static readonly (string Look, int Number, float X, float Z, float Yaw, bool Cheers)[] Eight =
    [
        ("goalie_1", 31, 4.15f, -1.2f, -16, false), ("trickster_2", 9, 2.65f, -0.8f, -14, true),
        ("bruiser_1", 44, 1.55f, -0.2f, -24, false), ("allrounder_1", 17, 0.45f, 0.4f, -18, false),
        ("allrounder_2", 8, -0.75f, 0.3f, 6, false), ("bruiser_2", 55, -1.85f, -0.9f, 10, true),
        ("trickster_1", 13, -2.85f, -0.2f, 14, false), ("goalie_3", 1, -4.25f, -1.2f, 14, false),
    ];

    public override string About => "eight players side by side, each body type from four sides, all faces";

    public override void Play(Studio studio, string[] arguments)
    {
        var ice = new Material("Ice") { MainTexture = Assets.RequireFile<Texture>("Textures/Stadium/ice"), Tiled = true }
            .With("_AlbedoTint", Palette.Ice);
        World.Spawn(New("Ice", new MeshRenderer(Mesh.GroundQuad, ice)).Scaled(40));
        World.Spawn(Backdrop());
        studio.Save("players", LineUp(studio));
        studio.Save("bodies", Picture.Sheet([.. Bodies.SelectMany((body, i) => FourSides(studio, body + "_3", i))], 8));
        studio.Save("faces", Picture.Sheet([.. Bodies.SelectMany(body => Faces(studio, body))], 8));
    }

    /// <summary>A bowl in which the ice fades into a blue stadium, so that no edge of the floor shows.</summary>
    static SceneObject Backdrop()
    {
        const int Sides = 48;
        (float Radius, float Height, Color Colour)[] rings =
        [
            (3.5f, 0.01f, Palette.Sky with { A = 0 }), (9, 0.01f, Palette.Blue with { A = 0.7f }),
            (17, 0.01f, Color.Lerp(Palette.Blue, Palette.Navy, 0.45f)), (17, 2.5f, Palette.Navy), (17, 9, Palette.Night),
        ];
        var bowl = new Mesh();
        foreach (var (radius, height, colour) in rings)
            for (int side = 0; side <= Sides; side++)
            {
                var point = new Vector3(0, height, radius).Rotated(Rotations.Yaw(side * 360f / Sides));
                int at = bowl.Add(new(point, default, colour));
                if (side == 0 || at <= Sides) continue;
                bowl.AddTriangle(at, at - 1, at - Sides - 1);
                bowl.AddTriangle(at - 1, at - Sides - 2, at - Sides - 1);
            }
        return New("Backdrop", new MeshRenderer(bowl, Material.Decal(null, Color.White)));
    }

    static Picture LineUp(Studio studio)
    {
        var characters = Eight.Select((player, i) =>
        {
            var dress = (i < 4 ? Home : Away) with { Number = player.Number };
            var character = Spawn(player.Look, dress, player.Cheers ? Stances.ArmsUp : Stances.Ready);
            character.SetLocalPose(new(player.X, 0, player.Z), Rotations.Yaw(player.Yaw));
            return character;
        }).ToList();

        // The row fills the picture's width, whatever its shape.
        var screen = World.Current.ScreenSize;
        studio.Look(new(0, 1.8f, 10.5f), new(0, 1.02f, 0), 51 * screen.Y / screen.X);
        return Photograph(studio, characters);
    }

    static IEnumerable<Picture> FourSides(Studio studio, string look, int row) => new[] { 20, 90, 180, 330 }.Select(yaw =>
    {
        var character = Spawn(look, row is 0 or 3 ? Home : Away, yaw == 330 ? Stances.ArmsUp : Stances.Ready);
        studio.Look(new Vector3(0, 2.6f, 7).Rotated(Rotations.Yaw(yaw)), new(0, 1.08f, 0), 22.5f);
        return Photograph(studio, [character]).Narrowed((int)World.Current.ScreenSize.Y * 5 / 8);
    });

    static IEnumerable<Picture> Faces(Studio studio, string body) => Enumerable.Range(1, 4).Select(n =>
    {
        var character = Spawn($"{body}_{n}", n % 2 == 1 ? Home : Away, _ => { });
        studio.Look(new(n % 2 - 0.5f, 1.9f, 2), new(0, 1.72f, 0), 25);
        return Photograph(studio, [character]).Narrowed((int)World.Current.ScreenSize.Y * 5 / 8);
    });

    static SceneObject Spawn(string look, CharacterDress dress, Action<SceneObject> pose)
    {
        var character = World.Spawn(SampleCharacters.Build(look, dress));
        pose(character);
        return character;
    }

    static Picture Photograph(Studio studio, List<SceneObject> characters)
    {
        var picture = studio.Photograph();
        characters.ForEach(character => character.DestroyNow());
        return picture;
    }
}

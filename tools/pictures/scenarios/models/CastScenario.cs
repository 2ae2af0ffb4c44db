namespace Blueline.Pictures;

/// <summary>The whole cast in colour and in outline, as the playing camera sees it; or some of it, close and moving.</summary>
public sealed class CastScenario : Scenario
{
    const int Columns = 9, CaptionSize = 66;
    const float CellShape = 0.74f;

    static readonly Color Wall = Color.Hex("#1A2A66");

    /// <summary>The playing camera's distance and height, at which the meshes of a match are drawn.</summary>
    static readonly View FromTheStands = new(Yaw: 180, Distance: 13, Height: 7.5f, LookAt: 1.18f, Covers: 2.8f);
    static readonly View Whole = new(Yaw: -20, Distance: 5, Height: 1.9f, LookAt: 1.2f, Covers: 3.2f);
    static readonly View Face = new(Yaw: -20, Distance: 3, Height: 2, LookAt: 1.9f, Covers: 1.1f);

    static readonly (string Skater, string Goalie, float Moment, View View)[] Trials =
    [
        ("Portrait", "Portrait", 0, Face),
        ("Carry.StrideFast", "Portrait", 0.2f, Whole with { Yaw = 80, Covers = 2.9f }),
        ("SlapShot.Hold", "Portrait", 0.5f, Whole with { Yaw = 150, Covers = 2.9f }),
        ("Celebrate.0", "Celebrate.0", 0.5f, Whole),
        ("Skate.StrideFast", "Portrait", 0.2f, FromTheStands),
    ];

    readonly record struct View(float Yaw, float Distance, float Height, float LookAt, float Covers);

    public override string About => "[names]: the cast and its outlines, or those named in five trying poses; use --size 800x600";

    public override void Play(Studio studio, string[] arguments)
    {
        World.Spawn(Sitter.FrontLight());
        if (arguments is [])
        {
            var cast = CollectionContent.Cast.Players;
            studio.Save("cast", Picture.Sheet([.. InColour(studio, cast), .. cast.Select(one => Outline(studio, one))], Columns));
        }
        foreach (var character in arguments.Select(CollectionContent.Character))
            studio.Save($"cast-{character.UniqueName}", Picture.Sheet([.. Tried(studio, character)], Trials.Length));
    }

    static List<Picture> InColour(Studio studio, List<HockeyPlayerData> cast)
    {
        var caption = Style.Label("", CaptionSize, Color.White, new(0.5f, 0.025f));
        var screen = World.Spawn(UiBuilding.Screen("Caption", 0, caption));
        var pictures = new List<Picture>();
        foreach (var character in cast)
        {
            caption.Get<Text>()!.Set(character.FullName);
            using var sitter = new Sitter(character, pictures.Count % 2 == 0 ? Sitter.Home : Sitter.Away);
            sitter.Pose(sitter.IsGoalie ? "Portrait" : $"{character.UniqueName}.Idle");
            studio.Frames(1);
            pictures.Add(Photograph(studio, Whole, Wall).Halved());
        }
        screen.DestroyNow();
        return pictures;
    }

    static Picture Outline(Studio studio, HockeyPlayerData character)
    {
        using var sitter = new Sitter(character);
        sitter.Pose(sitter.IsGoalie ? "Portrait" : "Skate.StrideSlow");
        var onBlack = Photograph(studio, FromTheStands, Color.Black);
        return onBlack.Outline(onWhite: Photograph(studio, FromTheStands, Color.White)).Halved();
    }

    static IEnumerable<Picture> Tried(Studio studio, HockeyPlayerData character)
    {
        using var sitter = new Sitter(character);
        foreach (var (skater, goalie, moment, view) in Trials)
        {
            sitter.Pose(sitter.IsGoalie ? goalie : skater, moment);
            yield return Photograph(studio, view, Palette.Steel);
        }
    }

    static Picture Photograph(Studio studio, View view, Color background)
    {
        var eye = new Vector3(0, view.Height, view.Distance).Rotated(Rotations.Yaw(view.Yaw));
        var target = Vector3.UnitY * view.LookAt;
        studio.Look(eye, target, float.RadiansToDegrees(view.Covers / Vector3.Distance(eye, target)));
        Camera.Main!.Background = background;
        return studio.Photograph().Narrowed((int)(World.Current.ScreenSize.Y * CellShape));
    }
}

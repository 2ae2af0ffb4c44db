namespace Blueline.Pictures;

/// <summary>A stadium from where the game's cameras stand.</summary>
public sealed class StadiumScenario : Scenario
{
    static readonly (string Name, Vector3 From, Vector3 At, float FieldOfView)[] Views =
    [
        ("follow", new(0, 8.6f, 10), new(0, 0, 24), 42),
        ("centre", new(-3, 9, -13), new(-5, 0, 1), 44),
        ("home", new(3, 13.5f, -33), new(3, 0, -23), 52),
        ("north", new(-3, 2.5f, 4), new(2, 7, 40), 55),
        ("south", new(6, 1.4f, -12), new(-6, 5, -40), 55),
        ("gate", new(2, 2.5f, -4), new(13, 3, 0), 55),
        ("benches", new(-4, 2.5f, 1), new(-13, 3, 4), 55),
        ("wide", new(-9, 10, -30), new(3, 5, 10), 58),
        ("across", new(10, 8, 26), new(-10, 7, -6), 58),
    ];

    public override string About => "[1-6] [view…]: a stadium from where the game's cameras stand; all views come on one sheet";

    public override void Play(Studio studio, string[] arguments)
    {
        var look = StadiumLook.All[arguments is [var number, ..] ? int.Parse(number) - 1 : 0];
        World.Spawn(StadiumScenery.Backdrop(look));
        studio.Seconds(8.3f);
        List<Picture> pictures = [];
        foreach (var view in Views.Where(view => arguments.Length < 2 || arguments.Contains(view.Name)))
        {
            studio.Look(view.From, view.At, view.FieldOfView);
            pictures.Add(studio.Photograph());
        }
        studio.Save(look.Folder, Picture.Sheet(pictures, columns: (int)Math.Ceiling(Math.Sqrt(pictures.Count))));
    }
}

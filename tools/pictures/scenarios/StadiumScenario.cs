using Blueline.Content;

namespace Blueline.Pictures;

/// <summary>A stadium from where the game's cameras stand.</summary>
public sealed class StadiumScenario : Scenario
{
    static readonly (string Name, Vector3 From, Vector3 At, float FieldOfView)[] Views =
    [
        ("follow", new(0, 8.5f, 6), new(0, 0, 20), 48),
        ("centre", new(0, 8.5f, -12), new(0, 0, 3), 48),
        ("home", new(-3, 8.5f, -40), new(-3, 0, -24), 48),
        ("low", new(2, 5, 6), new(1, 0, 19), 45),
        ("ice", new(-1.5f, 1.2f, 18.5f), new(0.5f, 1.4f, 25), 55),
        ("faceoff", new(5, 2, -3), new(0, 1.6f, 0), 55),
        ("stands", new(-24, 12, -36), new(0, 5.5f, 0), 58),
        ("gate", new(2, 2.5f, -4), new(13, 2, 0), 55),
    ];

    public override string About => "[1-3] [view…]: a stadium from where the game's cameras stand";

    public override void Play(Studio studio, string[] arguments)
    {
        World.Spawn(StadiumScenery.Backdrop(StadiumLook.All[arguments is [var number, ..] ? int.Parse(number) - 1 : 0]));
        foreach (var view in Views.Where(view => arguments.Length < 2 || arguments.Contains(view.Name)))
        {
            studio.Look(view.From, view.At, view.FieldOfView);
            studio.Save(view.Name);
        }
    }
}

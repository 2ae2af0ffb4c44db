namespace Blueline.Pictures;

/// <summary>All screens and popups on contact sheets.</summary>
public sealed class ScreensScenario : Scenario
{
    const int Columns = 3, Rows = 3;

    public override string About => "every screen at half its size, nine to a sheet";

    public override void Play(Studio studio, string[] arguments)
    {
        foreach (var (sheet, names) in ScreenStage.Names.Chunk(Columns * Rows).Index())
        {
            var cells = names.Select(name => ScreenStage.Photograph(studio, name).Halved()).ToList();
            Console.WriteLine(string.Join(", ", names));
            studio.Save($"screens-{sheet + 1}", Picture.Sheet(cells, Columns));
        }
    }
}

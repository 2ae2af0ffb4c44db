/*
 * Photographs screens in groups and lays each group out as one numbered sheet.
 */
namespace Blueline.Pictures;

/// <summary>The screens outside the front end on contact sheets.</summary>
public sealed class ScreensScenario : Scenario
{
    const int Columns = 3, Rows = 3;

    public override string About => "every screen outside the front end at half its size, nine to a sheet";

    public static void SaveSheets(Studio studio, string title, IEnumerable<string> screens)
    {
        // Twenty screens make sheets of 9, 9 and 2, numbered from 1.
        foreach (var (sheet, names) in screens.Chunk(Columns * Rows).Index())
        {
            var cells = names.Select(name => ScreenStage.Photograph(studio, name).Halved()).ToList();
            Console.WriteLine(string.Join(", ", names));
            studio.Save($"{title}-{sheet + 1}", Picture.Sheet(cells, Columns));
        }
    }

    /// <summary>
    /// The names come from Samples alone, so those of MenuSamples are left out.
    /// </summary>
    public override void Play(Studio studio, string[] arguments) =>
        SaveSheets(studio, "screens", ScreenStage.NamesIn(typeof(Samples)));
}

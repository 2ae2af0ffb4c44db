/*
 * Photographs the screens named in the arguments, one after another, and saves each under its own
 * name.
 */
namespace Blueline.Pictures;

/// <summary>Screens and popups by name, each alone and with sample data.</summary>
public sealed class ScreenScenario : Scenario
{
    public override string About => $"NAME...: a screen alone, with sample data: {string.Join(", ", ScreenStage.Names)}";

    public override void Play(Studio studio, string[] arguments)
    {
        // The check comes before the first picture, so one unknown name among good ones means that
        // nothing is saved.
        if (arguments is [] || arguments.Except(ScreenStage.Names).Any())
        {
            Log.Error($"Name some of these screens: {string.Join(", ", ScreenStage.Names)}.");
            return;
        }
        foreach (string name in arguments) studio.Save($"screen-{name}", ScreenStage.Photograph(studio, name));
    }
}
